import type { RootState } from './RootState';

/** What was saved at the last run, as it comes back at start. */
export type SavedState = Partial<RootState>;

/** A slice that answers this action with a value of its own starts afresh; all others take what was saved. */
export const restore = (state: SavedState) => ({ type: 'RESTORE', state }) as const;

export type RestoreAction = ReturnType<typeof restore>;
