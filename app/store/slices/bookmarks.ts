export interface Bookmark {
  url: string;
  name: string;
}

export type BookmarksState = Bookmark[];

export const addBookmark = (bookmark: Bookmark) => ({ type: 'ADD_BOOKMARK', bookmark }) as const;
/** Removes every bookmark of that address. */
export const removeBookmark = (bookmark: { url: string }) => ({ type: 'REMOVE_BOOKMARK', bookmark }) as const;

type BookmarksAction = ReturnType<typeof addBookmark | typeof removeBookmark>;

export function bookmarksReducer(state: BookmarksState = [], action: BookmarksAction): BookmarksState {
  switch (action.type) {
    case 'ADD_BOOKMARK':
      return [...state, action.bookmark];
    case 'REMOVE_BOOKMARK':
      return state.filter(bookmark => bookmark.url !== action.bookmark.url);
    default:
      return state;
  }
}
