/** Lets regular requests rest while nobody looks at their answers. What fell due meanwhile runs when it opens again. */
export class PollGate {
  #isOpen = true;
  #due = new Set<() => void>();

  setOpen(isOpen: boolean): void {
    this.#isOpen = isOpen;
    if (!isOpen) return;
    const due = [...this.#due];
    this.#due.clear();
    for (const run of due) run();
  }

  /** Runs it now, or as soon as the gate opens. Returns the way to call it off. */
  pass(run: () => void): () => void {
    if (this.#isOpen) run();
    else this.#due.add(run);
    return () => void this.#due.delete(run);
  }
}
