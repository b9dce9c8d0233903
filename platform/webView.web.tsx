import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import type { PageError, PageState, WebPageProps } from './webView';

export type { PageError, PageMessage, PageState, WebPageHandle, WebPageProps } from './webView';

const originOf = (url: string) => {
  try {
    return new URL(url).origin;
  } catch {
    return '';
  }
};

/** A page may do what pages do, but never take the app's own place or reach into it. */
const rights = (url: string) =>
  [
    'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals allow-downloads',
    originOf(url) !== location.origin && 'allow-same-origin',
  ]
    .filter(Boolean)
    .join(' ');

/**
 * A page in a frame. The browser tells nothing of what goes on inside but the end of each load, and nothing
 * can be put into the page: it loads our script by itself and speaks through window messages.
 */
export function WebPage({ ref, ...props }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const url = 'uri' in props.source ? props.source.uri : 'about:srcdoc';
  const allowed = props.onShouldStart?.({ url, isTopFrame: true }) ?? true;
  const [failure, setFailure] = useState<PageError>();
  const [attempt, setAttempt] = useState(0);
  /** Pages seen since the source was set, and the place among them. */
  const trail = useRef({ length: 0, at: 0, moving: false });
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });

  const page = (loading: boolean): PageState => ({
    url,
    title: '',
    loading,
    canGoBack: trail.current.at > 1,
    canGoForward: trail.current.at < trail.current.length,
  });
  const move = (step: number) => {
    const to = trail.current.at + step;
    if (to < 1 || to > trail.current.length) return;
    trail.current = { ...trail.current, at: to, moving: true };
    history.go(step);
  };

  useImperativeHandle(ref, () => ({
    goBack: () => move(-1),
    goForward: () => move(1),
    reload: () => setAttempt(attempt + 1),
    stop: () => {},
    inject: () => {},
    post: (message, origin) => frame.current?.contentWindow?.postMessage(message, origin),
  }));

  useEffect(() => {
    const hear = (event: MessageEvent) => {
      if (event.source !== frame.current?.contentWindow || event.origin === location.origin) return;
      const data = typeof event.data === 'string' ? event.data : JSON.stringify(event.data);
      newest.current.onMessage?.({ data, url: event.origin });
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, []);

  useEffect(() => {
    if (!allowed) return;
    let current = true;
    trail.current = { length: 0, at: 0, moving: false };
    setFailure(undefined);
    newest.current.onLoadStart?.(page(true));
    newest.current.onLoadProgress?.(0.1);
    // A frame hides that its host is dead; a request without a readable answer shows it.
    if (/^https?:/i.test(url)) {
      fetch(url, { mode: 'no-cors', credentials: 'omit' }).catch(() => {
        if (!current) return;
        const error = { url, code: -1, description: 'The page cannot be reached' };
        setFailure(error);
        newest.current.onError?.(error);
      });
    }
    return () => {
      current = false;
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a new address or a reload starts a new load
  }, [url, allowed, attempt]);

  const loaded = () => {
    const { at, moving } = trail.current;
    if (moving) trail.current.moving = false;
    else trail.current = { length: at + 1, at: at + 1, moving };
    props.onLoadProgress?.(1);
    props.onLoad?.(page(false));
    props.onLoadEnd?.(page(false));
    props.onNavigation?.(page(false));
  };

  return (
    <View style={[{ flex: 1 }, props.style]} testID={props.testID}>
      {failure && props.renderError
        ? props.renderError(failure)
        : allowed && (
            <iframe
              key={attempt}
              ref={frame}
              title={url}
              src={'uri' in props.source ? url : undefined}
              srcDoc={'html' in props.source ? props.source.html : undefined}
              sandbox={rights(url)}
              allow="clipboard-write; fullscreen"
              referrerPolicy="no-referrer"
              onLoad={loaded}
              style={{ flex: 1, width: '100%', height: '100%', border: 0, background: 'white' }}
            />
          )}
    </View>
  );
}

/** A browser keeps the cookies of its pages to itself. */
export const clearCookies = async (): Promise<void> => {};
