const LONGEST_ADDRESS = 2048;
/**
 * Enough for images that contracts generate on chain. It is limited because they are saved in the same file as the
 * vault.
 */
const LONGEST_DATA = 48_000;

/** A web or IPFS address that is short enough to keep. Any other scheme could reach the phone's own files. */
export const isRemoteSource = (text: string): boolean =>
  text.length <= LONGEST_ADDRESS && /^(https?|ipfs):\/\//i.test(text);

/** Whether an image URL from an untrusted source may be loaded. */
export const isPictureSource = (text: string): boolean =>
  isRemoteSource(text) || (text.length <= LONGEST_DATA && /^data:image\//i.test(text));
