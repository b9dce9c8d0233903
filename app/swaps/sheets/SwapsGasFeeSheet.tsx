/*
 * Shows the shared gas editor in a bottom sheet that is open while `fees.isEditing` holds; closing
 * it calls the editor's `cancel`, and `onSave` goes to the editor unchanged. The low option is
 * left out on every network. On a fee market the high estimate is also suggested and carries a
 * label that can be pressed, which opens a second sheet with the reason.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useModalVisibility } from 'app/components/hooks/useModalVisibility';
import { Icon } from 'app/components/UI/pictures/Icon';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { InfoSheet } from 'app/components/UI/sheets/InfoSheet';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import type { Fee } from 'app/fees/fees';
import { GasEditor } from 'app/fees/GasEditor';
import type { Fees } from 'app/fees/useFees';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The gas editor as a swap needs it: one that waits may miss its price, so the low fee is not offered. */
export function SwapsGasFeeSheet({ fees, onSave }: { fees: Fees; onSave: (fee: Fee) => void }) {
  const { colors } = useTheme();
  const [isExplaining, , explain, hideExplanation] = useModalVisibility();

  const recommendation = (
    <Pressable accessibilityRole="button" hitSlop={space.s} onPress={explain} style={styles.recommendation}>
      <ThemedText small bold link>
        {strings('swaps.recommended')}
      </ThemedText>
      <Icon name="info" size={14} color={colors.primary.default} />
    </Pressable>
  );
  // This is `false` for any other estimate type, and spreading `false` into the editor adds no
  // props. With `medium` chosen the editor gets a warning text; with any other option the warning
  // is `undefined`.
  const onFeeMarket = fees.market.gasEstimateType === 'fee-market' && {
    suggestedEstimateOption: 'high' as const,
    extendOptions: { medium: { error: true } },
    recommended: { name: 'high' as const, render: recommendation },
    warning: fees.editor.option === 'medium' ? strings('swaps.medium_selected_warning') : undefined,
  };

  // The explanation needs both flags, so it cannot stay on screen once the editor has closed.
  return (
    <BottomSheet isVisible={fees.isEditing} onClose={fees.editor.cancel} testID="swap-fee-sheet">
      <GasEditor
        fees={fees}
        view="Swaps"
        ignoreOptions={['low']}
        warningMinimumEstimateOption="medium"
        onSave={onSave}
        {...onFeeMarket}
      />
      <InfoSheet
        isVisible={isExplaining && fees.isEditing}
        toggleModal={hideExplanation}
        title={strings('swaps.recommended_gas')}
        body={<ThemedText infoModal>{strings('swaps.high_recommendation')}</ThemedText>}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  recommendation: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xs },
});
