import { useMemo, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { useScreenshotGuard } from 'app/components/hooks/useScreenshotGuard';
import { ActionFrame } from 'app/components/UI/buttons/ActionFrame';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { resetTo } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { seedphraseBackedUp } from 'app/store/slices/user';
import { flush } from 'app/store/store';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { backupHeader } from './backupHeader';
import { emptyOrder, isFilled, isInOrder, shuffle, tapChip, tapSlot } from './phraseOrder';
import { WordColumns } from './WordColumns';

/** Checks that the phrase was written down, by having the user put its words in order. */
export function ManualBackupStep2({ navigation, route }: ScreenProps<'ManualBackupStep2'>) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const [words] = useState(route.params?.words ?? []);
  const chips = useMemo(() => shuffle(words), [words]);
  const [order, setOrder] = useState(() => emptyOrder(words.length));
  useHeader(navigation, backupHeader);
  useScreenshotGuard();

  const seedPhraseReady = isFilled(order);
  const right = isInOrder(order, chips, words);
  const isWrong = seedPhraseReady && !right;
  const complete = async () => {
    dispatch(seedphraseBackedUp());
    await flush().catch(() => undefined);
    afterInteractions(() => resetTo('HomeNav'));
  };

  const edge = right ? colors.success.default : isWrong ? colors.error.default : colors.border.default;
  const slot = (index: number) => {
    const chip = order.slots[index];
    const current = order.currentIndex === index;
    const marked = current || chip !== undefined;
    return (
      <Pressable
        key={index}
        accessibilityRole="button"
        accessibilityLabel={`${index + 1}. ${chip === undefined ? '' : chips[chip]}`}
        accessibilityState={{ selected: current }}
        testID={`slot-${index + 1}`}
        onPress={() => setOrder(tapSlot(order, index))}
        style={styles.slotRow}
      >
        <Text style={[typography.small, styles.number, { color: colors.text.muted }]}>{index + 1}.</Text>
        <View
          style={[
            styles.slot,
            {
              borderStyle: chip === undefined ? 'dashed' : 'solid',
              borderColor: marked ? colors.primary.default : colors.border.default,
              backgroundColor: current ? colors.primary.muted : undefined,
            },
          ]}
        >
          <Text numberOfLines={1} style={[typography.smallBold, { color: colors.text.default }]}>
            {chip === undefined ? ' ' : chips[chip]}
          </Text>
        </View>
      </Pressable>
    );
  };

  return (
    <ActionFrame
      showCancelButton={false}
      confirmText={strings('manual_backup_step_2.complete')}
      confirmButtonMode="confirm"
      confirmTestID="manual-backup-step-2-continue-button"
      confirmDisabled={!right}
      onConfirmPress={complete}
      style={{ backgroundColor: colors.background.default }}
    >
      <View testID="protect-your-account-screen" style={styles.body}>
        <Text
          accessibilityRole="header"
          style={[typography.heading, styles.centred, { color: colors.text.default }]}
        >
          {strings('manual_backup_step_2.action')}
        </Text>
        <Text
          accessibilityLiveRegion="polite"
          style={[
            typography.body,
            styles.centred,
            { color: isWrong ? colors.error.alternative : colors.text.alternative },
          ]}
        >
          {strings(`manual_backup_step_2.${isWrong ? 'wrong_order' : 'info'}`)}
        </Text>
        <WordColumns
          count={words.length}
          renderWord={slot}
          style={[styles.slots, { borderColor: edge, backgroundColor: colors.background.alternative }]}
        />
        {right ? (
          <View accessibilityLiveRegion="polite" style={styles.success}>
            <Icon name="checkmark-circle" size={15} color={colors.success.default} />
            <Text style={[typography.smallBold, { color: colors.success.alternative }]}>
              {strings('manual_backup_step_2.success')}
            </Text>
          </View>
        ) : (
          <View style={styles.chips}>
            {chips.map((word, position) => {
              const placed = order.slots.includes(position);
              return (
                <Pressable
                  key={`${word},${position}`}
                  accessibilityRole="button"
                  accessibilityState={{ selected: placed }}
                  aria-pressed={placed}
                  testID={`word-${word}`}
                  onPress={() => setOrder(tapChip(order, position))}
                  style={({ pressed }) => [
                    styles.chip,
                    {
                      borderColor: placed ? 'transparent' : colors.primary.default,
                      backgroundColor: placed ? colors.border.muted : colors.background.alternative,
                      opacity: pressed ? 0.6 : placed ? 0.5 : 1,
                    },
                  ]}
                >
                  <Text style={[typography.smallBold, { color: colors.text.default }]}>{word}</Text>
                </Pressable>
              );
            })}
          </View>
        )}
      </View>
    </ActionFrame>
  );
}

const styles = StyleSheet.create({
  body: {
    padding: space.xl,
    paddingTop: 20,
    gap: space.s,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
  },
  centred: { textAlign: 'center' },
  slots: { marginTop: space.s },
  slotRow: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  number: { width: 24, textAlign: 'right' },
  slot: {
    flex: 1,
    minHeight: 34,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderRadius: 17,
  },
  success: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingVertical: space.xl,
  },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: space.s,
    marginTop: space.s,
  },
  chip: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderRadius: 18,
  },
});
