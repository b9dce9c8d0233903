import { EventTracking } from 'app/analytics/EventTracking';
import { AppLogger } from 'app/engine/AppLogger';
import { getUrlObj, isWebAddress, resolveBrowserInput } from 'app/engine/browserInput';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import type { Bookmark } from 'app/store/slices/bookmarks';
import { addToHistory, addToWhitelist } from 'app/store/slices/browser';
import { store } from 'app/store/store';
import { isRecord } from 'kit/rpc/engine/Middleware';
import { alert } from 'platform/alert';
import type { PageError, PageMessage, PageState, WebPageHandle } from 'platform/webView';
import { needsEnsResolution, resolveEnsContent, type EnsContent } from '../address/ensContent';
import { asciiHost, isHostAllowed } from '../address/isHostAllowed';
import { isBelow, NamedContent } from '../address/NamedContent';
import { homePageGlobals } from '../home/homePageGlobals';
import { PageMessageHandler } from '../home/PageMessageHandler';
import { fetchAndShareFile, isDownload } from './fetchAndShareFile';
import { NO_ORIGIN, PageBridges } from './PageBridges';
import { JS_BLUR_AUTOCOMPLETE, JS_DESELECT_TEXT, JS_WEBVIEW_URL, setHomePageGlobals } from './pageScripts';
import type { TabKind } from './tabKinds';

export interface TabState {
  /** The first address that was let through. The web view exists from then on. */
  sourceUrl?: string;
  /** Changes when the web view must make way for a new one, which begins at `sourceUrl`. */
  viewKey: number;
  /** The top page's address as the platform reports it; empty while that is no web address. */
  url: string;
  /** The same as the user knows it: content that was found by a name stands under that name. */
  displayUrl: string;
  title: string;
  icon?: string;
  canGoBack: boolean;
  canGoForward: boolean;
  progress: number;
  loadError?: Partial<PageError>;
  /** The address about which the phishing warning is shown. */
  blockedPageUrl?: string;
}

/** What a tab needs of the screen that shows it. */
export interface TabHost {
  navigation: Navigation;
  /** Whether the user has this tab before them. */
  isActive(): boolean;
  updateTabInfo(displayUrl: string): void;
}

/** Pages choose these themselves, and they are saved. */
const LONGEST_TITLE = 200;
const LONGEST_SAVED_URL = 4000;

const originOf = (url: string) => (isWebAddress(url) ? getUrlObj(url).origin : NO_ORIGIN);
const isAllowed = (url: string) => isHostAllowed(getUrlObj(url).hostname);
const complete = (url: string) => (/^[a-z][a-z\d+.-]*:\/\//i.test(url) ? url : `https://${url}`);

/** One tab without its drawing: what it opens, which site it is on, and whose messages reach the wallet. */
export class TabSession {
  state: TabState = {
    viewKey: 0,
    url: '',
    displayUrl: '',
    title: '',
    canGoBack: false,
    canGoForward: false,
    progress: 0,
  };
  #view: WebPageHandle | null = null;
  #listeners = new Set<() => void>();
  /** Counts the wishes to open something, so that a slow name does not overtake a later wish. */
  #openings = 0;
  #bridges: PageBridges;
  #names = new NamedContent();
  /** Of the top page. Kept apart, since every message is held against it and reading an address is slow on the phone. */
  #site = { origin: NO_ORIGIN, hostname: '' };
  /** The page that has loaded is itself a blocked one. Only another site's arrival uncovers the web view then. */
  #isPageBlocked = false;
  /** The page has been put back to its top for the present tour. The home page clears this when it starts another. */
  #wizardScrollAdjusted = { current: false };

  constructor(
    readonly kind: TabKind,
    private readonly host: TabHost,
  ) {
    this.#bridges = new PageBridges({
      post: (message, origin) => this.#view?.post(message, origin),
      getPageMeta: () => this.state,
      isActive: () => this.#isInSight(),
      homePage: {
        isHomepage: () => this.isHomepage(),
        toggleUrlModal: () => this.showUrlModal(!kind.isStandard),
        injectHomePageScripts: favorites => this.#injectHomePageScripts(favorites),
        wizardScrollAdjusted: this.#wizardScrollAdjusted,
      },
    });
  }

  attach = (view: WebPageHandle | null): void => {
    this.#view = view;
  };

  subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  };

  close(): void {
    this.#openings++;
    this.#bridges.disconnect();
  }

  /** The scheme and the port count too: anybody on the network can answer for the same host over plain http. */
  isHomepage = (): boolean =>
    this.kind.hasHomePage && !!this.state.url && this.#site.origin === originOf(this.kind.startUrl());

  /** Completes, tests, resolves and loads an address. Never fails. */
  openUrl = async (wanted: string): Promise<void> => {
    const url = this.kind.isPinned ? this.kind.startUrl() : complete(wanted.trim());
    const opening = ++this.#openings;
    if (!isWebAddress(url)) return this.#giveUp(strings('webview_error.message'));
    if (!isAllowed(url)) return this.#update({ blockedPageUrl: url, progress: 1 });
    if (!needsEnsResolution(url)) return this.#load(url);

    this.#view?.stop();
    this.#update({ progress: 0.1 });
    try {
      const content = await resolveEnsContent(url);
      if (opening !== this.#openings) return;
      if (content) this.#loadNamed(getUrlObj(url).hostname, content);
      else this.#giveUp(strings('webview_error.message'));
    } catch (error) {
      if (opening !== this.#openings) return;
      this.#giveUp(strings('browser.failed_to_resolve_ens_name'), (error as Error).message);
      // The phone does not wait long for the gate's answer, and may have gone to the name by itself.
      if (needsEnsResolution(this.state.url)) this.goBack();
    }
  };

  goHome = (): void => void this.openUrl(this.kind.startUrl());
  goBack = (): void => void (this.state.canGoBack && this.#leave()?.goBack());
  goForward = (): void => void (this.state.canGoForward && this.#leave()?.goForward());
  reloadPage = (): void => this.#view?.reload();
  deselectPageText = (): void => this.#view?.inject(JS_DESELECT_TEXT);

  /** The tour points at the search at the top of the page, so a page that may have been scrolled is loaded again. */
  prepareForTour(): void {
    if (this.#wizardScrollAdjusted.current || !this.#isInSight()) return;
    this.#wizardScrollAdjusted.current = true;
    this.reloadPage();
  }

  showUrlModal = (clearText = false): void => {
    if (this.isHomepage()) this.#view?.inject(JS_BLUR_AUTOCOMPLETE);
    this.host.navigation.navigate('BrowserUrlModal', {
      url: clearText ? '' : this.state.displayUrl,
      onUrlInputSubmit: typed => {
        const { BROWSER_SEARCH_USED } = EventTracking.ANALYTICS_EVENTS;
        EventTracking.trackEvent(BROWSER_SEARCH_USED, { option_chosen: 'Search on URL' });
        const text = typed.trim();
        if (text) void this.openUrl(resolveBrowserInput(text, store.getState().settings.searchEngine));
      },
    });
  };

  continueToPhishingSite = (): void => {
    const { blockedPageUrl, url } = this.state;
    if (!blockedPageUrl) return;
    store.dispatch(addToWhitelist(asciiHost(getUrlObj(blockedPageUrl).hostname)));
    // A page that loaded behind the warning had no answers from the wallet, so it begins again.
    if (blockedPageUrl === url) return this.reloadPage();
    if (!this.#isPageBlocked) this.#update({ blockedPageUrl: undefined });
    void this.openUrl(blockedPageUrl);
  };

  /** A blocked page that has loaded stays covered until another one is there. */
  goBackToSafety = (): void => {
    const { canGoBack, sourceUrl } = this.state;
    if (sourceUrl && !this.#isPageBlocked) this.#update({ blockedPageUrl: undefined });
    else if (canGoBack) this.goBack();
    else this.goHome();
  };

  handleNavigationRequest = ({ url }: { url: string }): boolean => {
    if (!isWebAddress(url)) return url === 'about:blank';
    if (!isAllowed(url)) this.#update({ blockedPageUrl: url });
    else if (needsEnsResolution(url)) void this.openUrl(url.replace(/^http:/i, 'https:'));
    else if (!this.kind.isStandard && isDownload(url)) void this.#handleFileDownload(url);
    else return true;
    return false;
  };

  /** Also comes when a page changes its address without loading, so the bridge of the same origin stays. */
  handlePageLoadStart = (page: PageState): void => {
    this.#update({ loadError: undefined });
    if (this.#arrive(page)) this.#injectHomePageScripts();
  };

  handlePageLoadEnd = (page: Partial<PageState> & { url: string }): void => {
    // The end of a load that was given up, or that failed, may come when another page is there.
    if (page.loading || this.state.loadError || originOf(page.url) !== this.#site.origin) return;
    if (!this.#arrive(page)) return;
    this.#rememberPage(page.title);
    this.#view?.inject(JS_WEBVIEW_URL);
    // At the start of the load the phone may still have run it in the page before.
    this.#injectHomePageScripts();
  };

  handleLoadProgress = (progress: number): void => this.#update({ progress });

  handleLoadError = (loadError: PageError): void => {
    void AppLogger.log('Browser: a page could not be loaded', loadError.code, loadError.description);
    this.#update({ loadError, progress: 1 });
  };

  /** Who speaks is what the platform reports. Inner frames can post too: only the top page's origin is heard. */
  handlePageMessage = ({ data, url }: PageMessage): void => {
    const origin = url === this.#site.origin ? url : originOf(url);
    if (origin !== NO_ORIGIN && origin !== this.#site.origin) return;
    const message = readMessage(data);
    if (!message || !this.#passesGate()) return;
    if (message.name) return this.#bridges.deliver(origin, message);
    if (origin === NO_ORIGIN) return;

    const payload = isRecord(message.payload) ? message.payload : {};
    if (message.type === 'GET_WEBVIEW_URL') {
      if (payload.url === this.state.url)
        this.#update({ icon: isWebAddress(payload.icon) ? payload.icon : undefined });
    } else if (message.type === 'NAV_CHANGE') {
      if (payload.url === this.state.url) this.#rememberPage(payload.title);
    } else if (this.kind.isStandard && this.isHomepage() && this.#isInSight()) {
      PageMessageHandler.onMessage({ type: message.type, payload }, this.host.navigation).catch(error =>
        AppLogger.error(error, `Browser::onMessage on ${origin}`),
      );
    }
  };

  #update(change: Partial<TabState>): void {
    const keys = Object.keys(change) as (keyof TabState)[];
    if (keys.every(key => change[key] === this.state[key])) return;
    this.state = { ...this.state, ...change };
    for (const listener of this.#listeners) listener();
  }

  #isInSight = () => this.host.isActive() && !this.state.blockedPageUrl;

  /** The user wants another page: a name that is still being looked up and a warning about a link are dropped. */
  #leave(): WebPageHandle | null {
    this.#openings++;
    if (!this.#isPageBlocked) this.#update({ blockedPageUrl: undefined });
    return this.#view;
  }

  #load(url: string): void {
    this.#update({ progress: 0.1, loadError: undefined, ...(!this.#view && { sourceUrl: url }) });
    this.#leave()?.open(url);
  }

  #loadNamed(name: string, { url, root }: EnsContent): void {
    if (!root) return this.#load(url);
    // Other content of the same gateway could call the move off, and take the new address without loading it.
    if (this.#site.origin === originOf(url) && !isBelow(root, this.state.url)) {
      this.#view = null;
      this.#bridges.disconnect();
      this.#update({ viewKey: this.state.viewKey + 1, sourceUrl: url });
    }
    this.#names.add(root, name);
    this.#load(url);
  }

  /** A tab that has no page to stay on shows the reason in its place. */
  #giveUp(title: string, description?: string): void {
    this.#update({ progress: 1, ...(!this.state.sourceUrl && { loadError: { description } }) });
    if (this.host.isActive() && (description || this.state.sourceUrl)) alert(title, description);
  }

  /** Follows the top page to its address. False when that is blocked. */
  #arrive({ url: reported, canGoBack = false, canGoForward = false }: Partial<PageState>): boolean {
    const url = isWebAddress(reported) ? reported : '';
    const before = this.state;
    const origin = originOf(url);
    const isOtherSite = origin !== this.#site.origin;
    this.#site = { origin, hostname: getUrlObj(url).hostname };
    // A page without a known address may be the same site still, whose answers reach nobody else.
    if (url) this.#bridges.disconnect(origin);
    this.#names.noteArrival(url);
    const displayUrl = this.#names.toDisplayUrl(url);
    this.#update({
      url,
      displayUrl,
      canGoBack,
      canGoForward,
      ...(isOtherSite && { title: '', icon: undefined }),
    });
    this.#bridges.onPageMoved();
    if (this.#isPageBlocked && url && isAllowed(url)) {
      this.#isPageBlocked = false;
      this.#update({ blockedPageUrl: undefined });
    }
    if (!this.#passesGate()) return false;
    if (url && url !== before.url && url.length <= LONGEST_SAVED_URL) this.host.updateTabInfo(displayUrl);
    return true;
  }

  /** Asked again whenever the page speaks, since the list may have come or changed after the page. */
  #passesGate(): boolean {
    if (this.#isPageBlocked && !this.state.url) return false;
    if (isHostAllowed(this.#site.hostname)) return true;
    this.#isPageBlocked = true;
    this.#bridges.disconnect();
    this.#update({ blockedPageUrl: this.state.url });
    return false;
  }

  #rememberPage(title: unknown): void {
    const { url, displayUrl } = this.state;
    if (typeof title === 'string' && title) this.#update({ title: title.slice(0, LONGEST_TITLE) });
    if (url && url.length <= LONGEST_SAVED_URL)
      store.dispatch(addToHistory({ url: displayUrl, name: this.state.title }));
  }

  #injectHomePageScripts(favorites?: Bookmark[]): void {
    if (!this.isHomepage()) return;
    const { origin } = this.#site;
    homePageGlobals(favorites)
      .then(globals => this.isHomepage() && this.#view?.inject(setHomePageGlobals(origin, globals)))
      .catch(AppLogger.error);
  }

  async #handleFileDownload(url: string): Promise<void> {
    if (!this.#isInSight()) return;
    const { success } = await fetchAndShareFile(url).catch(() => ({ success: false }));
    if (!success) alert(strings('download_files.error'));
    this.reloadPage();
  }
}

/** Pages post all kinds of things that are not meant for the app, so what cannot be read is no failure. */
function readMessage(data: string): Record<string, unknown> | undefined {
  try {
    const message: unknown = JSON.parse(data);
    return isRecord(message) ? message : undefined;
  } catch {
    return undefined;
  }
}
