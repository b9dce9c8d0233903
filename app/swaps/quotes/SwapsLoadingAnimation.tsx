import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FadeIn } from 'app/components/UI/layout/FadeIn';
import { Picture } from 'app/components/UI/pictures/Picture';
import { QuotesLoadingAnimation } from 'app/components/UI/status/QuotesLoadingAnimation';
import { Bold } from 'app/components/UI/text/Sentence';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { SwapsAggregator } from 'kit/controllers/SwapsController';

/** Milliseconds: before anything moves, for each source, and from the quotes to the last filling of the bar at most. */
const [START_DELAY, PER_SOURCE, TIMEOUT] = [670, 1005, 4400];
/** The share of the bar that the sources fill, in per cent. */
const SOURCES_SHARE = 80;

interface SwapsLoadingAnimationProps {
  /** The quotes or an error are there. */
  finish: boolean;
  onAnimationEnd: () => void;
  aggregatorMetadata?: Record<string, SwapsAggregator> | null;
  /** Walks through the sources that are asked, and shows the badge of each. */
  headPan?: boolean;
}

/** True once `when` has held for so long. */
function useAfter(milliseconds: number, when = true): boolean {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    if (!when) return undefined;
    const timer = setTimeout(() => setOver(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, when]);
  return isOver;
}

export function SwapsLoadingAnimation({
  finish,
  onAnimationEnd,
  aggregatorMetadata,
  headPan = true,
}: SwapsLoadingAnimationProps) {
  const { colors } = useTheme();
  const isShown = useAfter(START_DELAY);
  const isOverdue = useAfter(TIMEOUT, finish);
  const [sources, setSources] = useState<SwapsAggregator[]>();
  const [index, setIndex] = useState(0);
  if (isShown && !sources && (aggregatorMetadata || !headPan))
    setSources(headPan ? Object.values(aggregatorMetadata ?? {}) : []);
  const source = sources?.[index];

  const lacksSources = headPan && !aggregatorMetadata;
  useEffect(() => {
    if (lacksSources)
      Engine.context.SwapsController.fetchAggregatorMetadataWithCache().catch(error =>
        AppLogger.error(error, 'Swaps: Error fetching agg metadata in animation'),
      );
  }, [lacksSources]);
  useEffect(() => {
    if (!source) return undefined;
    const timer = setTimeout(() => setIndex(index + 1), PER_SOURCE);
    return () => clearTimeout(timer);
  }, [source, index]);

  const page = { finish: finish && (isOverdue || (!!sources && !source)), onAnimationEnd };
  if (!headPan)
    return <QuotesLoadingAnimation {...page} title={strings('swaps.fetching_quotes')} progress={0} />;
  if (!sources) return <QuotesLoadingAnimation {...page} title={strings('swaps.starting')} progress={0} />;

  const count = Math.min(index + 1, sources.length);
  return (
    <QuotesLoadingAnimation
      {...page}
      title={source ? `${strings('swaps.checking')} ${source.title}...` : strings('swaps.finalizing')}
      progress={(SOURCES_SHARE * count) / (sources.length || 1)}
      caption={
        <ThemedText small>
          {strings('swaps.quote')} <Bold>{`${count} ${strings('swaps.of')} ${sources.length}`}</Bold>
        </ThemedText>
      }
    >
      {source ? (
        <View
          key={index}
          style={[styles.place, index % 2 ? { right: 0 } : { left: 0 }, { top: 50 + (index % 3) * 55 }]}
        >
          <FadeIn duration={335}>
            <View style={[styles.badge, { backgroundColor: source.color ?? colors.primary.default }]}>
              <Picture source={source.iconPng} width={75} height={30} fit="contain" fallback={source.title} />
            </View>
          </FadeIn>
        </View>
      ) : null}
    </QuotesLoadingAnimation>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  badge: { paddingHorizontal: space.s, paddingVertical: space.xs, borderRadius: radius.pill },
});
