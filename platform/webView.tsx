import { useImperativeHandle, useRef, useState, type ReactElement, type Ref } from 'react';
import { DeviceEventEmitter, type StyleProp, type ViewStyle } from 'react-native';
import WebView from 'react-native-webview';
import { untilReturn } from './inFront';
import { inSystemDialog } from './systemDialog';

export interface PageState {
  url: string;
  title: string;
  loading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface PageError {
  url: string;
  code: number;
  description: string;
}

export interface PageMessage {
  data: string;
  /** The origin of the frame that sent it, or "null". On the phone that may be an inner frame. */
  url: string;
}

export interface WebPageHandle {
  /** Moves the page to another address, as a link would. */
  open(url: string): void;
  goBack(): void;
  goForward(): void;
  reload(): void;
  stop(): void;
  /** Runs a script in the page. In a browser, only in one that has loaded `frameScript`. */
  inject(script: string): void;
  /**
   * Posts a window message to the page, if it still has that origin. A message for the origin "null" goes to any page.
   */
  post(message: unknown, origin: string): void;
}

export interface WebPageProps {
  source: { uri: string } | { html: string };
  /**
   * Meant to run before the page's own scripts, but the first of them may win the race, so announce what it provides
   * with an event. In a browser, the page must load the script itself.
   */
  injectedScript?: string;
  userAgent?: string;
  /** Sound and video may start without a touch, as the camera check of a payment provider needs. */
  playsMediaAtOnce?: boolean;
  onMessage?(message: PageMessage): void;
  onLoadStart?(page: PageState): void;
  onLoad?(page: PageState): void;
  /** Also after a load that failed. */
  onLoadEnd?(page: PageState): void;
  /** From 0 to 1. */
  onLoadProgress?(progress: number): void;
  onNavigation?(page: PageState): void;
  /** Asked before each address: false keeps the page where it is. */
  onShouldStart?(request: { url: string; isTopFrame: boolean }): boolean;
  onError?(error: PageError): void;
  onHttpError?(error: { url: string; statusCode: number }): void;
  /** Takes the place of the system's own error page. */
  renderError?(error: PageError): ReactElement;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<WebPageHandle>;
}

// Our native view tells when a page is about to send the user to the camera, the files or a permission question.
DeviceEventEmitter.addListener('pageOpensDialog', () => void inSystemDialog(untilReturn));

/** A page that is lost again within this time may be the cause itself, and is not loaded once more. */
const LOST_AGAIN = 30_000;
/** Some frames of the screen. */
const ARRIVAL_LAG = 100;

/** A web page inside the app. The phone makes no room for the keyboard: put it into `AboveKeyboard`. */
export function WebPage({ ref, ...props }: WebPageProps) {
  const view = useRef<WebView>(null);
  const address = useRef('');
  const [replacement, setReplacement] = useState<{ at: number; source: WebPageProps['source'] }>();
  /** The phone ends the process that draws web pages when memory is short. Its views stay blank for good. */
  function replaceView() {
    const at = Date.now();
    const uri = replacement && at - replacement.at < LOST_AGAIN ? 'about:blank' : address.current;
    setReplacement({ at, source: uri ? { uri } : props.source });
  }
  /**
   * Messages come at once, but load events only with the screen's next frame, so a page's first message can overtake
   * the news of its arrival. A message from another site than the known one therefore waits for that news, and all that
   * follow wait behind it.
   */
  const waiting = useRef<PageMessage[]>([]);
  const patience = useRef<ReturnType<typeof setTimeout>>(undefined);
  function tellMessages() {
    clearTimeout(patience.current);
    for (const message of waiting.current.splice(0)) props.onMessage?.(message);
  }
  function hear({ data, url }: PageMessage) {
    const isFirst = waiting.current.push({ data, url }) === 1;
    if (isFirst && address.current.startsWith(url)) tellMessages();
    else if (isFirst) patience.current = setTimeout(() => view.current && tellMessages(), ARRIVAL_LAG);
  }
  useImperativeHandle(ref, () => ({
    open: url => view.current?.injectJavaScript(`location.href = ${JSON.stringify(url)}; true;`),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => view.current?.reload(),
    stop: () => view.current?.stopLoading(),
    inject: script => view.current?.injectJavaScript(`${script}\n;true;`),
    post(message, origin) {
      const [data, target] = [message, origin].map(part => JSON.stringify(part).replace(/</g, '\\u003c'));
      view.current?.injectJavaScript(
        origin === 'null'
          ? `window.postMessage(${data}, '*'); true;`
          : `if (location.origin === ${target}) window.postMessage(${data}, ${target}); true;`,
      );
    },
  }));
  return (
    <WebView
      key={replacement?.at}
      ref={view}
      source={replacement?.source ?? props.source}
      containerStyle={props.style}
      testID={props.testID}
      userAgent={props.userAgent}
      originWhitelist={['*']}
      setSupportMultipleWindows={false}
      sharedCookiesEnabled
      geolocationEnabled={false}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={!props.playsMediaAtOnce}
      injectedJavaScriptBeforeContentLoaded={props.injectedScript}
      injectedJavaScriptBeforeContentLoadedForMainFrameOnly
      onMessage={({ nativeEvent }) => hear(nativeEvent)}
      onLoadStart={({ nativeEvent }) => {
        address.current = nativeEvent.url;
        props.onLoadStart?.(nativeEvent);
        tellMessages();
      }}
      onLoad={({ nativeEvent }) => props.onLoad?.(nativeEvent)}
      onLoadEnd={({ nativeEvent }) => props.onLoadEnd?.(nativeEvent)}
      onLoadProgress={({ nativeEvent }) => props.onLoadProgress?.(nativeEvent.progress)}
      onNavigationStateChange={page => props.onNavigation?.(page)}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
        props.onShouldStart?.({ url, isTopFrame }) ?? true
      }
      onError={({ nativeEvent }) => props.onError?.(nativeEvent)}
      onHttpError={({ nativeEvent }) => props.onHttpError?.(nativeEvent)}
      onRenderProcessGone={replaceView}
      renderError={
        props.renderError &&
        ((_domain, code, description) => props.renderError!({ url: address.current, code, description }))
      }
    />
  );
}

/** Forgets the cookies of all pages. */
export const clearCookies = (): Promise<void> =>
  new Promise(resolve => {
    const { Networking } = require('react-native') as unknown as {
      Networking: { clearCookies(done: () => void): void };
    };
    Networking.clearCookies(resolve);
  });
