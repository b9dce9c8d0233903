/*
 * Shows the host of an address beside a small icon for its state, or a search prompt when the
 * address has no host. Everything is derived from the props on each render, and a press is left to
 * the parent.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { headEllipsis } from 'app/components/UI/text/headEllipsis';
import { getUrlObj } from 'app/engine/browserInput';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { asciiHost } from '../address/isHostAllowed';

interface Props {
  url: string;
  hasFailed: boolean;
  /**
   * Without it the line is disabled and only displays the site.
   */
  onPress?(): void;
}

/** Shows the current site outside the web view, where the page cannot fake it. */
export function AddressLine({ url, hasFailed, onPress }: Props) {
  const { colors } = useTheme();
  const { hostname, protocol } = getUrlObj(url);
  const color = hostname ? colors.text.default : colors.text.muted;
  // The order matters: a missing host wins over a failure, and a failure wins over the protocol.
  // So a failed https page gets the warning and not the lock, while a working http page gets the
  // open lock.
  const mark = !hostname ? 'search' : hasFailed ? 'warning' : protocol === 'https:' ? 'lock' : 'lock-open';
  return (
    <Pressable
      testID="browser-address"
      role="button"
      disabled={!onPress}
      onPress={onPress}
      hitSlop={space.xs}
      style={[styles.line, { backgroundColor: colors.background.alternative }]}
    >
      <Icon name={mark} size={14} color={colors.icon.alternative} />
      {/* Truncated at the start, because the end of a host name identifies its owner. */}
      <Text numberOfLines={1} ellipsizeMode="head" style={[typography.small, styles.host, { color }]}>
        {asciiHost(hostname) || strings('autocomplete.placeholder')}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    minHeight: 36,
    marginHorizontal: space.l,
    marginBottom: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.pill,
  },
  host: { flexShrink: 1, ...headEllipsis },
});
