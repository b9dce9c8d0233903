import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { FRAME_MESSAGE, type FrameReport } from './frameScript';
import { FrameTrail, UNKNOWN_PAGE } from './FrameTrail';
import type { PageError, PageState, WebPageProps } from './webView';

export type { PageError, PageMessage, PageState, WebPageHandle, WebPageProps } from './webView';

const OWN_DOCUMENT = 'about:srcdoc';
/** A page that has not told its address this long after its load does not have our script. */
const REPORT_WITHIN = 500;

const originOf = (url: string) => {
  try {
    return new URL(url).origin;
  } catch {
    return '';
  }
};

/** Any other scheme could run code with the app's own origin. */
const isLoadable = (url: string) => url === OWN_DOCUMENT || /^https?:\/\//i.test(url);

/** The iframe's sandbox permissions. A page may never navigate the app's window or access its contents. */
const rights = (url: string) =>
  [
    'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals allow-downloads',
    url !== OWN_DOCUMENT && originOf(url) !== location.origin && 'allow-same-origin',
  ]
    .filter(Boolean)
    .join(' ');

/**
 * A page in a frame. The browser tells nothing of what goes on inside but the end of each load and the origin of
 * each message. The rest comes from `frameScript`, if the page loads it, and counts only within that origin.
 */
export function WebPage({ ref, ...props }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [trail] = useState(() => new FrameTrail());
  /** Each visit has a frame of its own. */
  const [visit, setVisit] = useState<{ url: string; key: number }>();
  const [failure, setFailure] = useState<PageError>();
  const loads = useRef(0);
  const hasSpoken = useRef(false);
  const silence = useRef<ReturnType<typeof setTimeout>>(undefined);
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });

  // Made once: these functions reach the props and the frame through references.
  const [view] = useState(() => {
    const page = (loading: boolean, title = ''): PageState => ({
      url: trail.url,
      title,
      loading,
      canGoBack: trail.canGoBack,
      canGoForward: trail.canGoForward,
    });
    const post = (message: unknown, origin: string) =>
      frame.current?.contentWindow?.postMessage(message, origin === 'null' ? '*' : origin);
    const started = () => newest.current.onLoadStart?.(page(true));
    const ended = (title?: string) => {
      clearTimeout(silence.current);
      const { onLoad, onLoadEnd, onNavigation } = newest.current;
      for (const tell of [onLoad, onLoadEnd, onNavigation]) tell?.(page(false, title));
    };

    function show() {
      const { url } = trail;
      trail.isGuess = true;
      loads.current = 0;
      hasSpoken.current = false;
      clearTimeout(silence.current);
      // Cleared so that messages from the old frame are not taken for the new page's.
      frame.current = null;
      setFailure(undefined);
      setVisit(last => ({ url, key: (last?.key ?? 0) + 1 }));
      started();
      newest.current.onLoadProgress?.(0.1);
    }

    function open(url: string) {
      if (!isLoadable(url) || newest.current.onShouldStart?.({ url, isTopFrame: true }) === false) return;
      trail.arrive(url, false);
      show();
    }

    function takeReport({ step, url, title }: FrameReport, origin: string) {
      if (typeof url !== 'string' || origin === 'null' || originOf(url) !== origin) return;
      const isNews = url !== trail.url || step === 'start';
      trail.arrive(url, trail.isGuess || step === 'replace');
      trail.isGuess = false;
      if (isNews) started();
      if (step === 'end') ended(typeof title === 'string' ? title : '');
    }

    function hear({ source, origin, data }: MessageEvent) {
      if (!source || source !== frame.current?.contentWindow || origin === location.origin) return;
      hasSpoken.current = true;
      // A link or a redirect has led to another site.
      if (origin !== 'null' && origin !== originOf(trail.url)) {
        trail.arrive(`${origin}/`);
        trail.isGuess = true;
        started();
      }
      if (data?.name === FRAME_MESSAGE) return takeReport(data, origin);
      // As on the phone, whose channel takes nothing else.
      if (typeof data === 'string') newest.current.onMessage?.({ data, url: origin });
    }

    function loaded() {
      const isFirst = ++loads.current === 1;
      newest.current.onLoadProgress?.(1);
      post({ name: FRAME_MESSAGE }, '*');
      clearTimeout(silence.current);
      silence.current = setTimeout(() => {
        // The new page has not reported its URL, so the previous URL must not stay displayed above it.
        if (!isFirst && !trail.isGuess) {
          trail.arrive(UNKNOWN_PAGE);
          started();
        }
        trail.isGuess = false;
        ended();
      }, REPORT_WITHIN);
    }

    const move = (step: 1 | -1) => void (trail.move(step) && show());
    const handle = {
      open,
      post,
      goBack: () => move(-1),
      goForward: () => move(1),
      reload: () => (trail.url === UNKNOWN_PAGE ? move(-1) : show()),
      stop: () => {},
      inject: (script: string) => post({ name: FRAME_MESSAGE, script }, originOf(trail.url) || 'null'),
    };
    return { handle, hear, loaded };
  });
  useImperativeHandle(ref, () => view.handle, [view]);

  useEffect(() => {
    window.addEventListener('message', view.hear);
    return () => {
      window.removeEventListener('message', view.hear);
      clearTimeout(silence.current);
    };
  }, [view]);

  const source = 'uri' in props.source ? props.source.uri : OWN_DOCUMENT;
  useEffect(() => view.handle.open(source), [view, source]);

  // An iframe does not report an unreachable host, so a separate request probes for that.
  useEffect(() => {
    if (!visit || visit.url === OWN_DOCUMENT) return;
    const { url } = visit;
    const probe = new AbortController();
    fetch(url, { method: 'HEAD', mode: 'no-cors', credentials: 'omit', signal: probe.signal }).catch(() => {
      // A page that has sent a message has loaded, whatever the probe's result.
      if (probe.signal.aborted || hasSpoken.current) return;
      const error = { url, code: -1, description: 'The page cannot be reached' };
      setFailure(error);
      newest.current.onLoadProgress?.(1);
      newest.current.onError?.(error);
    });
    return () => probe.abort();
  }, [visit]);

  return (
    <View style={[{ flex: 1 }, props.style]} testID={props.testID}>
      {failure && props.renderError
        ? props.renderError(failure)
        : visit && (
            <iframe
              key={visit.key}
              ref={frame}
              title={visit.url}
              src={'html' in props.source ? undefined : visit.url}
              srcDoc={'html' in props.source ? props.source.html : undefined}
              sandbox={rights(visit.url)}
              allow="clipboard-write; fullscreen"
              referrerPolicy="no-referrer"
              onLoad={view.loaded}
              style={{ flex: 1, width: '100%', height: '100%', border: 0, background: 'white' }}
            />
          )}
    </View>
  );
}

/** A browser keeps the cookies of its pages to itself. */
export const clearCookies = async (): Promise<void> => {};
