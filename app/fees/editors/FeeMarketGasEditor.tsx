/*
 * Shows the expected and the highest fee and lets the user change them by preset or by single
 * numbers. It keeps no numbers itself: presets and fields report to `onChange`, and the parent
 * passes new figures down. The estimates in `gasOptions` supply the presets, the prices beside the
 * fields and the bounds for `feeAdvice`. With `updateOption` the same editor speeds up or cancels
 * a transaction, and with `dappSuggestedGas` it starts without inputs.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { space, typography } from 'app/theme/scale';
import type { FeeMarketEstimates } from 'kit/controllers/GasFeeController';
import type { Decimal } from 'kit/units/Decimal';
import { FadeOnChange } from '../controls/FadeOnChange';
import { isNativeFirst } from '../controls/isNativeFirst';
import { TimeEstimate, type TimeEstimateProps } from '../controls/TimeEstimate';
import {
  AdvancedOptions,
  EditorFrame,
  editorText,
  ExplainedLabel,
  FeeField,
  LargeFee,
  Presets,
  SaveButton,
} from './editorParts';
import { feeAdvice } from './feeAdvice';
import type { FeeOption, GasEditorProps } from './GasEditorProps';
import { HowToChoose } from './HowToChoose';

/** Makes the editor that of a speed-up or a cancellation. The thresholds are gwei. */
interface UpdateOption {
  /**
   * The thresholds reach `feeAdvice` as the floor; they do not limit what can be typed.
   */
  maxPriortyFeeThreshold?: string | Decimal;
  maxFeeThreshold?: string | Decimal;
  showAdvanced?: boolean;
  isCancel?: boolean;
}

export interface FeeMarketGasEditorProps extends GasEditorProps, TimeEstimateProps {
  /**
   * Undefined when the market gives estimates of another kind; the fields then show no suggested
   * price.
   */
  gasOptions?: Partial<FeeMarketEstimates>;
  gasFeeMaxNative?: string;
  gasFeeMaxConversion?: string;
  maxPriorityFeeNative?: string;
  maxPriorityFeeConversion?: string;
  maxFeePerGasNative?: string;
  maxFeePerGasConversion?: string;
  /** A page suggested the fee: it is only shown until the user asks to change it. */
  dappSuggestedGas?: boolean;
  updateOption?: UpdateOption;
  /** The option whose prices stand beside the fields. */
  suggestedEstimateOption?: FeeOption;
}

/**
 * Translation keys, not texts. They match the presets that `HowToChoose` explains.
 */
const labels = { low: 'low', medium: 'market', high: 'aggressive' };

/** The fee editor for EIP-1559 transactions. */
export function FeeMarketGasEditor(editor: FeeMarketGasEditorProps) {
  const { gasFee, gasOptions, updateOption } = editor;
  const { warningMinimumEstimateOption = 'low', suggestedEstimateOption = 'medium' } = editor;
  // Read once, on mount: a later change of `dappSuggestedGas` neither hides nor reveals the
  // inputs.
  const [showsInputs, setShowsInputs] = useState(!editor.dappSuggestedGas);
  const isCancel = updateOption?.isCancel;
  // These are endings of prop names: with 'Native' first, `gasFee${first}` reads `gasFeeNative`,
  // and the conversion of the max fee follows in brackets. `as const` keeps the literal types that
  // such lookups need.
  const [first, second] = isNativeFirst(editor.primaryCurrency, editor.chainId)
    ? (['Native', 'Conversion'] as const)
    : (['Conversion', 'Native'] as const);

  // Takes the suggestion, the bounds and the current number from the same key, so that a priority
  // fee is not held against a max fee.
  const priceField = (
    field: 'max_priority_fee' | 'max_fee',
    number: 'suggestedMaxPriorityFeePerGas' | 'suggestedMaxFeePerGas',
    floor: unknown,
    worth?: string,
  ) => {
    // With `warningMinimumEstimateOption` at 'medium', the medium price becomes the lower mark
    // instead of the low one.
    const low = gasOptions?.[warningMinimumEstimateOption]?.[number];
    const bounds = { floor, isCancel, low, high: gasOptions?.high?.[number] };
    // Advice is sought only while no preset is selected, that is, for numbers of the user's own.
    return (
      <FeeField
        editor={editor}
        field={field}
        estimate={gasOptions?.[suggestedEstimateOption]?.[number]}
        worth={worth}
        error={editor.selected ? undefined : feeAdvice(field, gasFee?.[number], bounds)}
      />
    );
  };

  // `isCancel` is tested first for the title because a cancellation has an `updateOption` too. The
  // fade watches both amounts joined into one string, so a change in either starts it; while
  // `gasFeeNative` is missing there is nothing to watch, and its arrival causes no fade.
  return (
    <EditorFrame
      editor={editor}
      title={editorText(
        isCancel ? 'cancel_transaction' : updateOption ? 'speed_up_transaction' : 'edit_priority',
      )}
      footer={
        showsInputs ? (
          <SaveButton editor={editor} text={editorText(updateOption ? 'submit' : 'save')} />
        ) : (
          <ThemedButton type="orange" onPress={() => setShowsInputs(true)}>
            {editorText('edit_suggested_gas_fee')}
          </ThemedButton>
        )
      }
    >
      <View style={styles.figures}>
        {updateOption ? (
          <ExplainedLabel
            label="new_gas_fee"
            explanation={isCancel ? 'learn_more_cancel_gas_fee' : 'learn_more_new_gas_fee'}
          />
        ) : null}
        <FadeOnChange
          {...editor}
          watch={editor.gasFeeNative && editor.gasFeeNative + editor.gasFeeMaxNative}
          style={styles.center}
        >
          <LargeFee amount={editor[`gasFee${first}`]} />
          <ThemedText centered grey>
            <ThemedText bold grey>{`${editorText('max_fee')}: `}</ThemedText>
            {editor[`gasFeeMax${first}`]}
            {editor[`gasFeeMax${second}`] ? ` (${editor[`gasFeeMax${second}`]})` : null}
          </ThemedText>
          <TimeEstimate {...editor} style={typography.smallBold} />
        </FadeOnChange>
      </View>
      {showsInputs ? (
        <>
          <Presets
            editor={editor}
            labels={labels}
            onPress={option => editor.onChange?.({ ...gasOptions?.[option] }, option)}
          />
          <AdvancedOptions editor={editor} alwaysOpen={updateOption?.showAdvanced}>
            <FeeField editor={editor} field="gas_limit" />
            {priceField(
              'max_priority_fee',
              'suggestedMaxPriorityFeePerGas',
              updateOption?.maxPriortyFeeThreshold,
              editor[`maxPriorityFee${first}`],
            )}
            {priceField(
              'max_fee',
              'suggestedMaxFeePerGas',
              updateOption?.maxFeeThreshold,
              editor[`maxFeePerGas${first}`],
            )}
          </AdvancedOptions>
          <HowToChoose />
        </>
      ) : null}
    </EditorFrame>
  );
}

const styles = StyleSheet.create({
  figures: { alignItems: 'center', marginBottom: space.xs },
  center: { alignItems: 'center', alignSelf: 'stretch' },
});
