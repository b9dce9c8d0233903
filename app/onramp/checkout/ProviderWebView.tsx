import { useRef, useState } from 'react';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { PageLoadProgressBar } from 'app/components/UI/status/PageLoadProgressBar';
import { Spinner } from 'app/components/UI/status/Spinner';
import { getUrlObj, isWebAddress } from 'app/engine/browserInput';
import { json, oneOf, record, required, text } from 'kit/shape/shapes';
import { AboveKeyboard } from 'platform/keyboard';
import { WebPage, type PageMessage, type WebPageProps } from 'platform/webView';

interface ProviderWebViewProps extends Pick<WebPageProps, 'onError' | 'onHttpError'> {
  url?: string;
  /** Whether this is the address to which the provider sends the buyer at the end. */
  isReturn: (address: string) => boolean;
  /** Called once, however often the page reports that address. */
  onReturn: (address: string) => void;
}

const navChange = json(
  record({ type: required(oneOf('NAV_CHANGE')), payload: required(record({ url: required(text(8000)) })) }),
);

const isBlank = (address: string) => address.startsWith('about:blank');

/** A provider's own purchase page, watched until it sends the buyer back. */
export function ProviderWebView({ url, isReturn, onReturn, ...failures }: ProviderWebViewProps) {
  const [progress, setProgress] = useState(0);
  const [hasReturned, setReturned] = useState(false);
  const bottomRoom = useBottomRoom();
  const seen = useRef({ page: false, return: false });
  if (!isWebAddress(url)) return null;
  if (hasReturned) return <Spinner size="large" style={{ flex: 1 }} />;

  function visit(address: string) {
    // A web view is blank before its first page, too.
    if (isBlank(address) && !seen.current.page) return;
    if (seen.current.return || address === url || !isReturn(address)) return;
    seen.current.return = true;
    setReturned(true);
    onReturn(address);
  }

  /**
   * A browser does not expose a frame's URL, so pages post it. Messages from third-party frames inside them are
   * ignored.
   */
  function hear(message: PageMessage) {
    const address = navChange(message.data)?.payload.url;
    const isAt = (page?: string) =>
      isWebAddress(page) && getUrlObj(page).origin === getUrlObj(message.url).origin;
    if (!address || !(isAt(address) || isAt(url))) return;
    seen.current.page = true;
    visit(address);
  }

  return (
    <AboveKeyboard inset={bottomRoom} style={{ flex: 1 }}>
      <WebPage
        {...failures}
        testID="provider-page"
        source={{ uri: url }}
        playsMediaAtOnce
        onShouldStart={request => isWebAddress(request.url) || isBlank(request.url)}
        onLoad={page => (seen.current.page ||= isWebAddress(page.url))}
        onLoadProgress={setProgress}
        onNavigation={page => visit(page.url)}
        onMessage={hear}
      />
      <PageLoadProgressBar progress={progress} />
    </AboveKeyboard>
  );
}
