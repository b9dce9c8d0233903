import { AppDefaults } from 'app/engine/AppDefaults';

export interface BrowserTab {
  /** The time at which the tab was opened, in milliseconds, increased if another tab already has that id. */
  id: number;
  url: string;
  /** Address of the tab's small picture. */
  image?: string;
}

export interface BrowserState {
  /** The pages visited last, oldest first. */
  history: { url: string; name: string }[];
  /** Hosts that the user opened despite the phishing warning. */
  whitelist: string[];
  tabs: BrowserTab[];
  activeTab: number | null;
}

const HISTORY_LIMIT = 50;

export const emptyBrowser: BrowserState = { history: [], whitelist: [], tabs: [], activeTab: null };

let lastTabId = 0;
const nextTabId = () => (lastTabId = Math.max(Date.now(), lastTabId + 1));

export const addToHistory = ({ url, name }: { url: string; name: string }) =>
  ({ type: 'ADD_TO_BROWSER_HISTORY', url, name }) as const;
export const clearHistory = () => ({ type: 'CLEAR_BROWSER_HISTORY', id: nextTabId() }) as const;
export const addToWhitelist = (url: string) => ({ type: 'ADD_TO_BROWSER_WHITELIST', url }) as const;
export const closeAllTabs = () => ({ type: 'CLOSE_ALL_TABS' }) as const;
export const createNewTab = (url: string) => ({ type: 'CREATE_NEW_TAB', url, id: nextTabId() }) as const;
export const closeTab = (id: number) => ({ type: 'CLOSE_TAB', id }) as const;
export const setActiveTab = (id: number) => ({ type: 'SET_ACTIVE_TAB', id }) as const;
export const updateTab = (id: number, data: Partial<BrowserTab>) =>
  ({ type: 'UPDATE_TAB', id, data }) as const;

type BrowserAction = ReturnType<
  | typeof addToHistory
  | typeof clearHistory
  | typeof addToWhitelist
  | typeof closeAllTabs
  | typeof createNewTab
  | typeof closeTab
  | typeof setActiveTab
  | typeof updateTab
>;

/** Behind "#/" stand pages of their own, behind any other "#" the places of one page. */
const pageOf = (url?: string) => url?.split(/#(?!\/)/)[0];

export function browserReducer(state = emptyBrowser, action: BrowserAction): BrowserState {
  switch (action.type) {
    case 'ADD_TO_BROWSER_HISTORY': {
      const { url, name } = action;
      const last = state.history.at(-1);
      if (last?.url === url && last.name === name) return state;
      // A page that is loaded again stays one entry, and so does a map that keeps changing the place in its address: the
      // phone tells of each change as of a load.
      const earlier = pageOf(last?.url) === pageOf(url) ? state.history.slice(0, -1) : state.history;
      return { ...state, history: [...earlier, { url, name }].slice(-HISTORY_LIMIT) };
    }
    case 'CLEAR_BROWSER_HISTORY':
      return {
        ...state,
        history: [],
        tabs: [{ url: AppDefaults.HOMEPAGE_URL, id: action.id }],
        activeTab: action.id,
      };
    case 'ADD_TO_BROWSER_WHITELIST':
      return { ...state, whitelist: [...state.whitelist, action.url] };
    case 'CLOSE_ALL_TABS':
      return { ...state, tabs: [] };
    case 'CREATE_NEW_TAB':
      return { ...state, tabs: [...state.tabs, { url: action.url, id: action.id }] };
    case 'CLOSE_TAB':
      return { ...state, tabs: state.tabs.filter(tab => tab.id !== action.id) };
    case 'SET_ACTIVE_TAB':
      return { ...state, activeTab: action.id };
    case 'UPDATE_TAB':
      return {
        ...state,
        tabs: state.tabs.map(tab => (tab.id === action.id ? { ...tab, ...action.data } : tab)),
      };
    default:
      return state;
  }
}
