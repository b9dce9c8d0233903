/** Waits until `look` finds something, and gives it. */
export async function until<Value>(look: () => Value, milliseconds = 20_000): Promise<NonNullable<Value>> {
  const deadline = Date.now() + milliseconds;
  for (;;) {
    const value = look();
    if (value) return value;
    if (Date.now() > deadline) throw new Error(`Waited in vain for ${look}`);
    await new Promise(resolve => setTimeout(resolve, 5));
  }
}
