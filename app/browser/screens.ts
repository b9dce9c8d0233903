import type { Screens } from 'app/navigation/routeTypes';
import type { Bookmark } from 'app/store/slices/bookmarks';
import type { BrowserParams } from './tabs/TabbedBrowser';

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    SimpleWebview: { url: string; title?: string };
    BrowserView: BrowserParams | undefined;
    DappView: BrowserParams | undefined;
    ModalBrowserView: BrowserParams | undefined;
    BuyPopBrowserView: BrowserParams | undefined;
    NFTBrowserView: BrowserParams | undefined;
    TradeBrowserView: BrowserParams | undefined;
    BrowserUrlModal: { url?: string; onUrlInputSubmit(text: string): void };
    AddBookmark: { title?: string; url?: string; onAddBookmark(bookmark: Bookmark): void };
  }
}

const views = () => import('./browserViews');

export const browserScreens = {
  SimpleWebview: () => import('./SimpleWebview').then(m => m.SimpleWebview),
  BrowserView: () => views().then(m => m.BrowserView),
  ModalBrowserView: () => views().then(m => m.ModalBrowserView),
  BuyPopBrowserView: () => views().then(m => m.BuyPopBrowserView),
  NFTBrowserView: () => views().then(m => m.NFTBrowserView),
  TradeBrowserView: () => views().then(m => m.TradeBrowserView),
  BrowserUrlModal: () => import('./address/BrowserUrlModal').then(m => m.BrowserUrlModal),
  AddBookmark: () => import('./AddBookmark').then(m => m.AddBookmark),
} satisfies Screens;
