import { TextLink } from 'app/components/UI/text/TextLink';
import { AppLogger } from 'app/engine/AppLogger';
import { isWebAddress } from 'app/engine/browserInput';
import { openUrl } from 'platform/links';
import { trackOnRampEvent } from '../flow/onRampAnalytics';

interface ExternalLinkProps {
  url?: string;
  /** What analytics is told of a press. */
  event?: { location: string; text: string };
  children: string;
}

/** Leads to the phone's own browser. Anything but a web address opens nothing. */
export function ExternalLink({ url, event, children }: ExternalLinkProps) {
  function open() {
    if (!isWebAddress(url)) return;
    openUrl(url).catch(error => AppLogger.error(error, 'FiatOrders::ExternalLink could not be opened'));
    if (event) trackOnRampEvent('ONRAMP_EXTERNAL_LINK_CLICKED', { ...event, url_domain: url });
  }
  return <TextLink onPress={open}>{children}</TextLink>;
}
