/*
 * Edits a gas limit and a single gas price, whose numbers the parent holds. Estimates of the type
 * "legacy" add presets and put the fields under the advanced options; with other types the fields
 * stand open, being the only way to change the fee. Both layouts use the same `fields` element and
 * report through `onChange`.
 */
import { StyleSheet } from 'react-native';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { FadeOnChange } from '../controls/FadeOnChange';
import { isNativeFirst } from '../controls/isNativeFirst';
import {
  AdvancedOptions,
  EditorFrame,
  editorText,
  FeeField,
  LargeFee,
  Presets,
  SaveButton,
} from './editorParts';
import { feeAdvice } from './feeAdvice';
import type { FeeOption, GasEditorProps } from './GasEditorProps';

interface LegacyGasEditorProps extends GasEditorProps {
  /** Only "legacy" has presets. */
  gasEstimateType?: string;
  /**
   * Holds a price for each preset or a lone `gasPrice`, depending on `gasEstimateType`.
   */
  gasOptions?: Partial<Record<FeeOption | 'gasPrice', string>>;
}

const labels = { low: 'low', medium: 'medium', high: 'high' };

/** The fee editor for legacy transactions, which have a single gas price. */
export function LegacyGasEditor(editor: LegacyGasEditorProps) {
  const {
    gasFee,
    gasOptions = {},
    gasFeeNative,
    gasFeeConversion,
    warningMinimumEstimateOption = 'low',
  } = editor;
  const hasPresets = editor.gasEstimateType === 'legacy';
  // These are the amounts themselves, not endings of prop names as in the fee-market editor.
  const [first, second] = isNativeFirst(editor.primaryCurrency, editor.chainId)
    ? [gasFeeNative, gasFeeConversion]
    : [gasFeeConversion, gasFeeNative];
  // A lone estimate serves as both marks: with a `gasPrice` of 20, `low` and `high` are both 20,
  // which leaves no range between them.
  const bounds = hasPresets
    ? { low: gasOptions[warningMinimumEstimateOption], high: gasOptions.high }
    : { low: gasOptions.gasPrice, high: gasOptions.gasPrice };

  const fields = (
    <>
      <FeeField editor={editor} field="gas_limit" explanation="learn_more_gas_limit_legacy" />
      <FeeField
        editor={editor}
        field="gas_price"
        worth={gasFeeConversion}
        error={editor.selected ? undefined : feeAdvice('gas_price', gasFee?.suggestedGasPrice, bounds)}
      />
    </>
  );
  // A preset replaces only the price: spreading `gasFee` first in its handler keeps the gas limit
  // that the user typed.
  return (
    <EditorFrame
      editor={editor}
      title={strings('transaction.edit_network_fee')}
      footer={<SaveButton editor={editor} text={editorText('save')} />}
    >
      <FadeOnChange {...editor} watch={gasFeeNative} style={styles.figures}>
        <LargeFee amount={first} />
        <ThemedText big bold grey>
          {second}
        </ThemedText>
      </FadeOnChange>
      {hasPresets ? (
        <>
          <Presets
            editor={editor}
            labels={labels}
            onPress={option =>
              editor.onChange?.({ ...gasFee, suggestedGasPrice: gasOptions[option] }, option)
            }
          />
          <AdvancedOptions editor={editor}>{fields}</AdvancedOptions>
        </>
      ) : (
        fields
      )}
    </EditorFrame>
  );
}

const styles = StyleSheet.create({ figures: { alignItems: 'center', marginBottom: space.s } });
