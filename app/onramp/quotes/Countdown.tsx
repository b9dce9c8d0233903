/*
 * Shows a pill that either says that new quotes are being fetched, with a spinner, or counts down
 * the time left. It runs no timer of its own: the round and the time come in as props.
 */
import { StyleSheet, View } from 'react-native';
import { Spinner } from 'app/components/UI/status/Spinner';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { appConfig } from './useQuoteRounds';

interface CountdownProps {
  round: number;
  /**
   * In milliseconds. The text is cut from the ISO time, one digit of the minutes and two of the
   * seconds: 19000 ends in 00:00:19.000Z and reads 0:19. The value must therefore stay below ten
   * minutes.
   */
  remaining: number;
  isFetching: boolean;
}

/** How long the quotes that are shown will hold. */
export function Countdown({ round, remaining, isFetching }: CountdownProps) {
  const { colors } = useTheme();
  // Before the last polling cycle the end of the time brings new quotes, in the last one it brings
  // expiry, so the words differ.
  const label = isFetching
    ? 'fiat_on_ramp_aggregator.fetching_new_quotes'
    : round < appConfig.POLLING_CYCLES
      ? 'fiat_on_ramp_aggregator.new_quotes_in'
      : 'fiat_on_ramp_aggregator.quotes_expire_in';
  return (
    <View testID="quotes-countdown" style={[styles.pill, { backgroundColor: colors.background.alternative }]}>
      {isFetching ? <Spinner /> : null}
      <ThemedText>
        {strings(label)}{' '}
        {isFetching ? null : (
          <ThemedText bold red={remaining <= appConfig.POLLING_INTERVAL_HIGHLIGHT} style={styles.time}>
            {new Date(remaining).toISOString().slice(15, 19)}
          </ThemedText>
        )}
      </ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 34,
    paddingHorizontal: space.l,
    borderRadius: radius.pill,
  },
  time: { fontVariant: ['tabular-nums'] },
});
