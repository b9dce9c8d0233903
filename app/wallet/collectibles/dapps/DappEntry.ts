import { label, record, text, type Read } from 'kit/shape/shapes';

/** One dapp of the menu, of its copy on the phone, or of the history. */
export const dappEntry = record({
  name: text(200),
  chainId: label(20),
  img: text(2000),
  url: text(2000),
  description_en: text(),
  description_cn: text(),
  description_jp: text(),
});

export type DappEntry = Read<typeof dappEntry>;
