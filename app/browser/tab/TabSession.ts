import { holdsPhrase } from 'app/access/phrases';
import { track } from 'app/analytics/track';
import { AppLogger } from 'app/engine/AppLogger';
import { getUrlObj, isWebAddress, resolveBrowserInput } from 'app/engine/browserInput';
import { strings } from 'app/i18n/strings';
import { openLink } from 'app/navigation/openLink';
import type { Navigation } from 'app/navigation/routeTypes';
import type { Bookmark } from 'app/store/slices/bookmarks';
import { addToHistory, addToWhitelist } from 'app/store/slices/browser';
import { store } from 'app/store/store';
import { Signal } from 'kit/controllers/Signal';
import { Budget } from 'kit/rpc/Budget';
import { isRecord } from 'kit/rpc/engine/Middleware';
import { alert } from 'platform/alert';
import type { PageError, PageMessage, PageState, WebPageHandle } from 'platform/webView';
import { needsEnsResolution, resolveEnsContent, type EnsContent } from '../address/ensContent';
import { asciiHost, isHostAllowed } from '../address/isHostAllowed';
import { isBelow, NamedContent } from '../address/NamedContent';
import { homePageGlobals } from '../home/homePageGlobals';
import { PageMessageHandler } from '../home/PageMessageHandler';
import { openContactLink } from '../openContactLink';
import { fetchAndShareFile, isDownload } from './fetchAndShareFile';
import { NO_ORIGIN, PageBridges } from './PageBridges';
import { JS_BLUR_AUTOCOMPLETE, JS_DESELECT_TEXT, JS_WEBVIEW_URL, setHomePageGlobals } from './pageScripts';
import type { TabKind } from './tabKinds';

export interface TabState {
  /** The first URL that passed the checks. The web view is mounted once this is set. */
  sourceUrl?: string;
  /** Changes when the web view must make way for a new one, which begins at `sourceUrl`. */
  viewKey: number;
  /** The top page's address as the platform reports it; empty while that is no web address. */
  url: string;
  /** The URL to display: gateway content that was opened by an ENS name is shown under that name. */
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

/** Titles and URLs come from pages and are persisted, so their length is limited. */
const LONGEST_TITLE = 200;
const LONGEST_SAVED_URL = 4000;

const originOf = (url: string) => (isWebAddress(url) ? getUrlObj(url).origin : NO_ORIGIN);
const isAllowed = (url: string) => isHostAllowed(getUrlObj(url).hostname);
const complete = (url: string) => (/^[a-z][a-z\d+.-]*:\/\//i.test(url) ? url : `https://${url}`);

/** The logic of one tab, without its UI: what it opens, which site it is on, and whose messages reach the wallet. */
export class TabSession {
  #state = new Signal<TabState>({
    viewKey: 0,
    url: '',
    displayUrl: '',
    title: '',
    canGoBack: false,
    canGoForward: false,
    progress: 0,
  });
  #view: WebPageHandle | null = null;
  /** Counts navigation requests, so that a slow ENS lookup cannot override a later request. */
  #openings = 0;
  #bridges: PageBridges;
  #names = new NamedContent();
  /**
   * The top page's origin and host. Cached, because every message is checked against them and URL parsing is slow on
   * the phone.
   */
  #site = { origin: NO_ORIGIN, hostname: '' };
  /** True if the loaded page itself is blocked. The warning then stays until another site has loaded. */
  #isPageBlocked = false;
  /** What the page has told of itself since the screen was last drawn. */
  #told = new Map<'GET_WEBVIEW_URL' | 'NAV_CHANGE', Record<string, unknown>>();
  #budget = new Budget();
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

  get state(): TabState {
    return this.#state.get();
  }

  subscribe = this.#state.subscribe;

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
      // The phone's web view waits only briefly for `onShouldStart`, so it may have navigated to the ENS host anyway.
      if (needsEnsResolution(this.state.url)) this.goBack();
    }
  };

  goHome = (): void => void this.openUrl(this.kind.startUrl());
  goBack = (): void => void (this.state.canGoBack && this.#leave()?.goBack());
  goForward = (): void => void (this.state.canGoForward && this.#leave()?.goForward());
  /** One that was stopped is opened anew. */
  reloadPage = (): void => {
    if (this.#view) this.#view.reload();
    else if (this.state.url) this.#load(this.state.url);
  };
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
        track('BROWSER_SEARCH_USED', { option_chosen: 'Search on URL' });
        this.#takeInput(typed.trim());
      },
    });
  };

  /** What is no address goes to a search engine and into the history, which neither a secret nor a link may. */
  #takeInput(text: string): void {
    if (!text) return;
    if (holdsPhrase(text) || /^(0x)?[\da-f]{64}$/i.test(text))
      return alert(strings('browser.secret_title'), strings('browser.secret_not_searched'));
    const isLink = /^(?!https?:)[a-z]+:\S+$/i.test(text);
    const isTaken = isLink && openLink(text, { browserCallBack: url => void this.openUrl(url) });
    if (isTaken === undefined) alert(strings('deeplink.invalid'));
    if (isTaken === false)
      void this.openUrl(resolveBrowserInput(text, store.getState().settings.searchEngine));
  }

  continueToPhishingSite = (): void => {
    const { blockedPageUrl, url } = this.state;
    if (!blockedPageUrl) return;
    store.dispatch(addToWhitelist(asciiHost(getUrlObj(blockedPageUrl).hostname)));
    // A page that loaded behind the warning got no answers from the wallet, so it is reloaded.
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
    if (!isWebAddress(url)) {
      if (this.#isInSight()) openContactLink(url);
      return url === 'about:blank';
    }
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
    // The load-end event of an abandoned or failed load may arrive when another page is already shown.
    if (page.loading || this.state.loadError || originOf(page.url) !== this.#site.origin) return;
    if (!this.#arrive(page)) return;
    this.#takeTitle(page.title);
    this.#rememberPage();
    this.#view?.inject(JS_WEBVIEW_URL);
    // Injected again, because the injection at load start may have run in the previous page.
    this.#injectHomePageScripts();
  };

  handleLoadProgress = (progress: number): void => this.#update({ progress });

  handleLoadError = (loadError: PageError): void => {
    void AppLogger.log('Browser: a page could not be loaded', loadError.code, loadError.description);
    this.#update({ loadError, progress: 1 });
  };

  /**
   * The sender is the origin that the platform reports. Inner frames can post too, but only the top page's origin is
   * accepted.
   */
  handlePageMessage = ({ data, url }: PageMessage): void => {
    if (!this.state.sourceUrl) return;
    if (!this.#budget.allows(data)) return this.#stopPage();
    const origin = url === this.#site.origin ? url : originOf(url);
    if (origin !== NO_ORIGIN && origin !== this.#site.origin) return;
    const message = readMessage(data);
    if (!message || !this.#passesGate()) return;
    if (message.name) return this.#bridges.deliver(origin, message);
    if (origin === NO_ORIGIN) return;

    const payload = isRecord(message.payload) ? message.payload : {};
    if (message.type === 'GET_WEBVIEW_URL' || message.type === 'NAV_CHANGE')
      this.#noteTold(message.type, payload);
    else if (this.kind.isStandard && this.isHomepage() && this.#isInSight())
      PageMessageHandler.onMessage({ type: message.type, payload }, this.host.navigation).catch(error =>
        AppLogger.error(error, `Browser::onMessage on ${origin}`),
      );
  };

  /** The app would stand still under all that the page says. Nothing but its end keeps a page from talking. */
  #stopPage(): void {
    this.#view = null;
    this.#budget = new Budget();
    this.#bridges.disconnect();
    this.#update({
      sourceUrl: undefined,
      loadError: { description: strings('webview_error.too_much') },
      canGoBack: false,
      canGoForward: false,
      progress: 1,
    });
  }

  /** For a page that was there before the phishing list. */
  testPage = (): void => void this.#passesGate();

  #update(change: Partial<TabState>): void {
    const keys = Object.keys(change) as (keyof TabState)[];
    if (keys.every(key => change[key] === this.state[key])) return;
    this.#state.set({ ...this.state, ...change });
  }

  #isInSight = () => this.host.isActive() && !this.state.blockedPageUrl;

  /** Called when the user navigates away: cancels a pending ENS lookup, and dismisses a warning about a link. */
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
    // Other content on the same gateway could cancel the navigation and spoof the new URL, so the web view is replaced.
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

  /** Updates the state for the top page's new URL. Returns false if that URL is blocked. */
  #arrive({ url: reported, canGoBack = false, canGoForward = false }: Partial<PageState>): boolean {
    const url = isWebAddress(reported) ? reported : '';
    const before = this.state;
    const origin = originOf(url);
    const isOtherSite = origin !== this.#site.origin;
    this.#site = { origin, hostname: getUrlObj(url).hostname };
    // If the URL is unknown, the page may still be the same site, so its bridge is kept. Its answers reach no other
    // origin.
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

  /**
   * The phishing check. It is repeated for every message, since the list may have loaded or changed after the page did.
   */
  #passesGate(): boolean {
    if (this.#isPageBlocked && !this.state.url) return false;
    if (isHostAllowed(this.#site.hostname)) return true;
    this.#isPageBlocked = true;
    this.#bridges.disconnect();
    this.#update({ blockedPageUrl: this.state.url });
    return false;
  }

  /** A page can tell of itself thousands of times a second, so only its last word before each drawing counts. */
  #noteTold(type: 'GET_WEBVIEW_URL' | 'NAV_CHANGE', payload: Record<string, unknown>): void {
    if (!this.#told.size) requestAnimationFrame(() => this.#takeTold());
    this.#told.set(type, payload);
  }

  #takeTold(): void {
    for (const [type, { url, icon, title }] of this.#told) {
      if (url !== this.state.url) continue;
      if (type === 'NAV_CHANGE') this.#takeTitle(title);
      else this.#update({ icon: isWebAddress(icon) ? icon : undefined });
    }
    this.#told.clear();
  }

  #takeTitle(title: unknown): void {
    if (typeof title === 'string' && title) this.#update({ title: title.slice(0, LONGEST_TITLE) });
  }

  #rememberPage(): void {
    const { url, displayUrl, title } = this.state;
    if (url && url.length <= LONGEST_SAVED_URL)
      store.dispatch(addToHistory({ url: displayUrl, name: title }));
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
