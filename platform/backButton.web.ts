const handlers: (() => boolean)[] = [];

function press({ key, repeat }: KeyboardEvent): void {
  // As on the phone, a layer above the screens takes the press for itself.
  if (key !== 'Escape' || repeat || document.querySelector('[aria-modal="true"]')) return;
  [...handlers].reverse().some(handler => handler());
}

/** A page has no back button of its own: Escape stands in for it. */
export function onBackButton(handler: () => boolean): () => void {
  const own = () => handler();
  handlers.push(own);
  // Fields keep their keys from going further up.
  document.addEventListener('keydown', press, true);
  return () => {
    if (handlers.includes(own)) handlers.splice(handlers.indexOf(own), 1);
  };
}

export const sendToBackground = (): void => {};
