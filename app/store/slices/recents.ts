/** The last three recipients, newest first. Slots without one are null. */
export type RecentsState = (string | null)[];

export const addRecent = (recent: string) => ({ type: 'ADD_RECENT', recent }) as const;

export function recentsReducer(state: RecentsState = [], action: ReturnType<typeof addRecent>): RecentsState {
  if (action.type !== 'ADD_RECENT' || !action.recent || state.includes(action.recent)) return state;
  const [second = null, third = null] = state;
  return [action.recent, second, third];
}
