// As texts: the browser knows nothing of the helpers that the compiler would put into functions.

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
