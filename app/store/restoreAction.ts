import type { RootState } from './RootState';

/** What was saved at the last run, as it comes back at start. */
export type SavedState = Partial<RootState>;

/** A slice that returns a new state for this action keeps it; all other slices get their saved state. */
export const restore = (state: SavedState) => ({ type: 'RESTORE', state }) as const;

export type RestoreAction = ReturnType<typeof restore>;
