/*
 * Picks the legacy or the fee-market editor by `fee.legacy` and turns the state of `useFees` into
 * its props. Figures and texts go down through `shared`; edits return through `editor.change`, and
 * saving or cancelling reaches `useFees` before the caller's own callback. Until there is a fee, a
 * spinner stands in.
 */
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { Spinner } from 'app/components/UI/status/Spinner';
import { chainIdSelector } from 'app/store/slices/engine';
import { space } from 'app/theme/scale';
import { FeeMarketGasEditor, type FeeMarketGasEditorProps } from './editors/FeeMarketGasEditor';
import { LegacyGasEditor } from './editors/LegacyGasEditor';
import type { Fee } from './fees';
import { feeTexts } from './feeTexts';
import type { Fees } from './useFees';
import { usePrimaryCurrency } from './usePrimaryCurrency';

export interface GasEditorProps extends Omit<FeeMarketGasEditorProps, 'onSave' | 'gasOptions'> {
  fees: Fees;
  /** Hears of the fee that the user saved. */
  onSave?: (fee: Fee) => void;
}

/**
 * The editor that fits the fee, wired to `useFees`; it goes into a sheet.
 *
 * @example
 * <BottomSheet isVisible={fees.isEditing} onClose={fees.editor.cancel}>
 *   <GasEditor fees={fees} view="Swaps" ignoreOptions={['low']} />
 * </BottomSheet>
 */
export function GasEditor({
  fees: { editor, market, fading },
  onSave,
  onCancel,
  error,
  ...rest
}: GasEditorProps) {
  const chainId = useSelector(chainIdSelector);
  const primaryCurrency = usePrimaryCurrency();
  const { fee } = editor;
  if (!fee)
    return (
      <View style={{ padding: space.xxxl }}>
        <Spinner />
      </View>
    );

  // `rest` is spread last, so what the caller passes there replaces what is built here. An
  // incomplete fee without a message gives an `error` of `true`, which blocks saving silently.
  const shared = {
    ...fading,
    ...feeTexts(fee),
    chainId,
    primaryCurrency,
    selected: editor.option,
    gasFee: editor.numbers,
    error: error || editor.problem?.message || !editor.isComplete,
    onChange: editor.change,
    // The caller receives the `fee` captured by this render, whatever `save` does to the state.
    onSave: () => {
      editor.save();
      onSave?.(fee);
    },
    onCancel: () => {
      editor.cancel();
      onCancel?.();
    },
    ...rest,
  };
  // The market can be of another kind than the fee. A legacy fee then gets no options from
  // fee-market estimates, whose presets are objects rather than single prices.
  if (fee.legacy)
    return (
      <LegacyGasEditor
        {...shared}
        gasEstimateType={market.gasEstimateType}
        gasOptions={market.gasEstimateType === 'fee-market' ? undefined : market.gasFeeEstimates}
      />
    );
  return (
    <FeeMarketGasEditor
      {...shared}
      gasOptions={market.gasEstimateType === 'fee-market' ? market.gasFeeEstimates : undefined}
    />
  );
}
