import { useEffect, useState } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { useKeypadCurrency } from 'app/components/UI/keypad/currencies';
import { CurrencyKeypad } from 'app/components/UI/keypad/CurrencyKeypad';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';
import { Icon } from 'app/components/UI/pictures/Icon';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { radius, shadow, space, touchTarget } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { FiatCurrency } from '../client/records';

export interface Amount {
  /** As it was typed, with the currency's own separator. */
  value: string;
  valueAsNumber: number;
}

interface KeypadPanelProps {
  isOpen: boolean;
  currency?: FiatCurrency;
  quickAmounts?: number[];
  value: string;
  onChange: (amount: Amount) => void;
  onDone: () => void;
  /** Tells how much of the page the open panel covers. */
  onHeight: (height: number) => void;
}

/** Further than any panel is high. */
const AWAY = 500;

/** Slides over the lower part of the amount screen: quick amounts, the keys and "Done". */
export function KeypadPanel({
  isOpen,
  currency,
  quickAmounts = [],
  value,
  onChange,
  ...props
}: KeypadPanelProps) {
  const { colors } = useTheme();
  const paddingBottom = useBottomRoom();
  const separator = useKeypadCurrency(currency?.symbol).decimalSeparator ?? '.';
  const [isDrawn, setDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setDrawn(true);
  const [translateY] = useState(() => new Animated.Value(AWAY));

  useEffect(() => {
    const slide = Animated.timing(translateY, {
      toValue: isOpen ? 0 : AWAY,
      duration: 220,
      useNativeDriver: nativeDriver,
    });
    slide.start(({ finished }) => finished && setDrawn(isOpen));
    return () => slide.stop();
  }, [isOpen, translateY]);

  if (!isDrawn) return null;
  return (
    <View style={styles.place}>
      <Animated.View
        testID="onramp-keypad"
        onLayout={({ nativeEvent }) => props.onHeight(nativeEvent.layout.height - paddingBottom)}
        style={[
          styles.panel,
          { paddingBottom, backgroundColor: colors.background.alternative, transform: [{ translateY }] },
        ]}
      >
        <QuickAmountRow
          amounts={quickAmounts}
          sign={currency?.denomSymbol}
          onAmountPress={amount =>
            onChange({ value: String(amount).replace('.', separator), valueAsNumber: amount })
          }
        />
        <CurrencyKeypad
          value={value}
          currency={currency?.symbol}
          onChange={onChange}
          style={styles.keypad}
          digitButtonStyle={[styles.key, { backgroundColor: colors.background.default }]}
          periodButtonStyle={styles.key}
          deleteButtonStyle={styles.key}
          digitTextStyle={styles.keyText}
          periodTextStyle={styles.keyText}
          deleteIcon={<Icon name="delete" size={24} />}
        />
        <ThemedButton
          type="confirm"
          testID="onramp-keypad-done"
          containerStyle={styles.done}
          onPress={props.onDone}
        >
          {strings('fiat_on_ramp_aggregator.done')}
        </ThemedButton>
      </Animated.View>
    </View>
  );
}

interface QuickAmountRowProps {
  amounts: number[];
  sign?: string;
  onAmountPress: (amount: number) => void;
}

function QuickAmountRow({ amounts, sign = '', onAmountPress }: QuickAmountRowProps) {
  const { colors } = useTheme();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.quickRow}>
      {amounts.map((amount, place) => (
        <Pressable
          key={place}
          accessibilityRole="button"
          hitSlop={space.xs}
          onPress={() => onAmountPress(amount)}
          style={[styles.quick, { borderColor: colors.border.muted }]}
        >
          <ThemedText small grey centered>{`${sign}${amount}`}</ThemedText>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  panel: { ...shadow.sheet, borderTopLeftRadius: radius.xl, borderTopRightRadius: radius.xl },
  quickRow: { gap: space.s, paddingHorizontal: space.l, paddingTop: space.m, paddingBottom: space.s },
  quick: { minWidth: 78, padding: space.s, borderWidth: 1, borderRadius: radius.pill },
  keypad: { paddingHorizontal: space.m },
  key: { minHeight: touchTarget, margin: space.xs },
  keyText: { fontSize: 20 },
  done: { margin: space.l, marginTop: space.s },
});
