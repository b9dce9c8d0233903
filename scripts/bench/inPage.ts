// Written as strings, because compiled functions would refer to compiler helpers that the page does not have.

export const frame = 'new Promise(requestAnimationFrame)';

/** Milliseconds for one frame while `element` moves as after a brisk swipe. */
export const scroll = (element: string, frames = 240) => `(async () => {
  const element = ${element};
  const start = performance.now();
  for (let count = 0; count < ${frames}; count++) {
    element.scrollTop += 60;
    await ${frame};
  }
  return (performance.now() - start) / ${frames};
})()`;

export const byTestId = (id: string) => `document.querySelector('[data-testid="${id}"]')`;

/** For a page that is about to load: `firstSeen[name]` becomes the moment at which `condition` first holds. */
export const noteFirst = (name: string, condition: string) => `new MutationObserver((_, observer) => {
  if (!(${condition})) return;
  observer.disconnect();
  (globalThis.firstSeen ??= {}).${name} = performance.now();
}).observe(document, { childList: true, subtree: true })`;

/** The tab goes to the back or comes to the front. */
export const setVisibility = (state: 'visible' | 'hidden') => `
  Object.defineProperty(document, 'visibilityState', { configurable: true, get: () => '${state}' });
  document.dispatchEvent(new Event('visibilitychange'))`;

/** From now on `saves` counts the writes to the browser's disk. */
export const COUNT_SAVES = `{
  globalThis.saves = 0;
  const { put } = IDBObjectStore.prototype;
  IDBObjectStore.prototype.put = function (...given) {
    saves++;
    return put.apply(this, given);
  };
}`;
