/*
 * Draws pressable text with the link role, and builds on it a link that opens a web address. A
 * press is checked first, then handed to the platform, and then told to analytics if the caller
 * described it.
 */
import { Pressable } from 'react-native';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { AppLogger } from 'app/engine/AppLogger';
import { isWebAddress } from 'app/engine/browserInput';
import { touchTarget } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { openUrl } from 'platform/links';
import { trackOnRampEvent } from '../flow/onRampAnalytics';

export function TextLink({ onPress, children }: { onPress: () => void; children: string }) {
  const { colors } = useTheme();
  return (
    <Pressable
      accessibilityRole="link"
      onPress={onPress}
      style={{ minHeight: touchTarget, justifyContent: 'center' }}
    >
      <ThemedText centered underline style={{ color: colors.info.default }}>
        {children}
      </ThemedText>
    </Pressable>
  );
}

interface ExternalLinkProps {
  url?: string;
  /** What analytics is told of a press. */
  event?: { location: string; text: string };
  children: string;
}

/** Leads to the phone's own browser. Anything but a web address opens nothing. */
export function ExternalLink({ url, event, children }: ExternalLinkProps) {
  function open() {
    // Stands before the analytics call as well, so a press that opens nothing is not counted.
    if (!isWebAddress(url)) return;
    // Not awaited: the event below goes out without waiting for the outcome, and a rejected
    // promise ends in the log.
    openUrl(url).catch(error => AppLogger.error(error, 'FiatOrders::ExternalLink could not be opened'));
    if (event) trackOnRampEvent('ONRAMP_EXTERNAL_LINK_CLICKED', { ...event, url_domain: url });
  }
  return <TextLink onPress={open}>{children}</TextLink>;
}
