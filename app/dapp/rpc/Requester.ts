import type { Bookmark } from 'app/store/slices/bookmarks';
import type { SiteApproval } from './SiteApproval';

/** The requester's details, as an approval sheet shows them. */
export interface PageMeta {
  url: string;
  title: string;
  icon?: string;
}

/** What a tab lets the browser's home page do. */
export interface HomePage {
  /** Whether the page that asks is the home page. */
  isHomepage(): boolean;
  toggleUrlModal(): void;
  injectHomePageScripts(bookmarks?: Bookmark[]): void;
  /** Set once the tour has brought the page back to its top. A new tour does that again. */
  wizardScrollAdjusted?: { current: boolean };
}

/** One page or one WalletConnect peer, as its bridge knows it. */
export interface Requester {
  /** A page's host name; for a peer "wc::" and its host name. */
  hostname: string;
  isWalletConnect: boolean;
  /** A peer has none: its session is its approval. */
  approval?: SiteApproval;
  isActive(): boolean;
  getPageMeta(): PageMeta;
  homePage?: HomePage;
}
