/** Pauses polling while the gate is closed. Polls that became due in the meantime run when it opens again. */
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

  /** Calls `run` now, or as soon as the gate opens. Returns a function that cancels the call. */
  pass(run: () => void): () => void {
    if (this.#isOpen) run();
    else this.#due.add(run);
    return () => void this.#due.delete(run);
  }
}
