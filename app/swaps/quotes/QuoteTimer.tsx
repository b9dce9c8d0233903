import { Pressable, StyleSheet } from 'react-native';
import { Spinner } from 'app/components/UI/status/Spinner';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

const URGENT = 30_000;

interface QuoteTimerProps {
  /** Milliseconds; below 0 while new quotes are fetched, and missing when no more will come. */
  remaining?: number;
  isLastRound: boolean;
  onPress: () => void;
}

/** 65,400 ms read "1:05". */
const renderTime = (milliseconds: number) => new Date(milliseconds).toISOString().slice(15, 19);

export function QuoteTimer({ remaining, isLastRound, onPress }: QuoteTimerProps) {
  const { colors } = useTheme();
  const isFetching = remaining !== undefined && remaining < 0;
  const label = isLastRound ? 'swaps.quotes_expire_in' : 'swaps.new_quotes_in';
  return (
    <Pressable
      testID="quote-timer"
      accessibilityRole="button"
      hitSlop={space.s}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: colors.background.alternative }]}
    >
      {isFetching ? <Spinner /> : null}
      {remaining === undefined || isFetching ? (
        <ThemedText>{isFetching ? strings('swaps.fetching_new_quotes') : '...'}</ThemedText>
      ) : (
        <Sentence>
          {strings(label)}
          <Bold red={remaining < URGENT} style={styles.time}>
            {renderTime(remaining)}
          </Bold>
        </Sentence>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 32,
    paddingHorizontal: space.l,
    borderRadius: radius.pill,
  },
  time: { fontVariant: ['tabular-nums'] },
});
