import { showActionSheet } from './ActionSheet';

/** True when the user chooses `remove`. */
export const askToRemove = async (title: string, remove: string, cancel: string): Promise<boolean> =>
  (await showActionSheet({ title, options: [remove, cancel], destructiveIndex: 0, cancelIndex: 1 })) === 0;
