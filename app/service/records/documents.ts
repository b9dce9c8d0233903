import { flag, record, required, text, webAddress, type Read } from 'kit/shape/shapes';

export const appUpdateInfo = record({
  isUpdate: flag,
  title: text(),
  updateContent: text(10_000),
  // An update without a URL is ignored, since a forced one would lock everybody out.
  updateUrl: required(webAddress),
  forceUpdate: flag,
});

export const nodeEntry = record({ name: text(), url: required(webAddress) });

export type AppUpdateInfo = Read<typeof appUpdateInfo>;
export type NodeEntry = Read<typeof nodeEntry>;
