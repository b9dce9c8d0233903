const handlers: (() => boolean)[] = [];

function press({ key, repeat }: KeyboardEvent): void {
  // As on the phone, an open modal handles the key itself.
  if (key !== 'Escape' || repeat || document.querySelector('[aria-modal="true"]')) return;
  [...handlers].reverse().some(handler => handler());
}

/** A page has no back button of its own: Escape stands in for it. */
export function onBackButton(handler: () => boolean): () => void {
  const own = () => handler();
  handlers.push(own);
  // Listens in the capture phase, because text fields stop key events from bubbling.
  document.addEventListener('keydown', press, true);
  return () => {
    if (handlers.includes(own)) handlers.splice(handlers.indexOf(own), 1);
  };
}

export const sendToBackground = (): void => {};
