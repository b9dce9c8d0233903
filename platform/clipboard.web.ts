/** Only the page in front may write: one that has lost the focus waits for it. */
async function inFront() {
  if (!document.hasFocus()) {
    await new Promise(resolve => window.addEventListener('focus', resolve, { once: true }));
  }
}

/** The fallback for pages outside a secure context, which have no Clipboard API. */
function copySelection(text: string) {
  const field = document.createElement('textarea');
  // Nothing can be selected in an empty field.
  field.value = text || ' ';
  field.style.cssText = 'position: fixed; opacity: 0';
  document.body.append(field);
  field.select();
  const copied = document.execCommand('copy');
  field.remove();
  if (!copied) throw new Error('The browser did not copy the text');
}

export async function copyText(text: string): Promise<void> {
  await inFront();
  try {
    await navigator.clipboard.writeText(text);
  } catch {
    copySelection(text);
  }
}

/** A browser cannot mark a text as sensitive. */
export const copySecret = copyText;

/** The browser may ask its user first. */
export const readText = async (): Promise<string> => {
  try {
    return await navigator.clipboard.readText();
  } catch {
    return '';
  }
};
