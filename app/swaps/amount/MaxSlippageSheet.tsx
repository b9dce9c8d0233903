/*
 * A bottom sheet that sets how much slippage a swap may have, with a slider of whole per cents. It
 * keeps no state: the value comes in as a prop and a change goes straight back through onChange,
 * so closing the sheet neither confirms nor undoes anything. At the top of the range a warning is
 * shown as well.
 */
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { SteppedSlider } from './SteppedSlider';

/**
 * The upper end is also the threshold of the warning, so raising it to 10 would silence the
 * warning at 5.
 */
const RANGE = [1, 5] as const;

interface MaxSlippageSheetProps {
  isVisible: boolean;
  dismiss: () => void;
  /** Per cent. */
  slippage: number;
  onChange: (slippage: number) => void;
}

export function MaxSlippageSheet({ isVisible, dismiss, slippage, onChange }: MaxSlippageSheetProps) {
  const title = strings('swaps.max_slippage');
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={dismiss}
      title={title}
      testID="slippage-sheet"
      style={styles.sheet}
    >
      <View>
        {slippage >= RANGE[1] ? (
          <ThemedText red accessibilityRole="alert" style={styles.warning}>
            {strings('swaps.slippage_warning')}
          </ThemedText>
        ) : null}
        <SteppedSlider
          label={title}
          range={RANGE}
          increment={1}
          value={slippage}
          onChange={onChange}
          formatTooltipText={value => `${value}%`}
        />
      </View>
      <ThemedText small centered grey>
        {strings('swaps.slippage_info')}
      </ThemedText>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: space.l, paddingHorizontal: space.xl },
  // Left of where the bubble stands at the highest value.
  warning: { position: 'absolute', bottom: 38, width: '85%' },
});
