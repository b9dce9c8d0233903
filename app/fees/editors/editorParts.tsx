/*
 * Holds what the two fee editors have in common, from the frame to the save button. Parts that
 * depend on the fee receive the props of the whole editor as `editor` and pick what they need, so
 * the numbers stay with the parent. A pressed preset reaches it through the handler that the
 * editor gives to `Presets`, a typed number through `FeeField`, and the confirmation through
 * `SaveButton`.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { track, type EventName } from 'app/analytics/track';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { BackTitleHeader } from 'app/components/UI/sheets/BackTitleHeader';
import { InfoSheet } from 'app/components/UI/sheets/InfoSheet';
import { AlertBanner, AlertType } from 'app/components/UI/status/AlertBanner';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { HorizontalSelector } from '../controls/HorizontalSelector';
import { InfoButton } from '../controls/InfoButton';
import { RangeInput, type RangeInputProps } from '../controls/RangeInput';
import type { FeeOption, GasEditorProps } from './GasEditorProps';

/**
 * The legacy editor reads its texts under this prefix too.
 */
export const editorText = (key: string) => strings(`edit_gas_fee_eip1559.${key}`);

/**
 * The caller's parameters are spread first, so they cannot replace the fixed ones. Having no
 * preset selected is what counts as 'Advanced', whether or not the options are unfolded.
 */
const trackEditor = (name: EventName, { analyticsParams, chainId, view, selected }: GasEditorProps) =>
  track(name, {
    ...analyticsParams,
    chain_id: chainId,
    function_type: view,
    gas_mode: selected ? 'Basic' : 'Advanced',
    speed_set: selected,
  });

interface Part {
  editor: GasEditorProps;
}

/** Title, notices and the closing button stay in sight; what lies between them scrolls. */
export function EditorFrame({
  editor: { onCancel, warning, error },
  title,
  footer,
  children,
}: Part & { title: string; footer: ReactNode; children: ReactNode }) {
  // 'handled' lets a tap on a preset or step button work while the keyboard is open, where the
  // default would only close the keyboard.
  return (
    <View testID="gas-editor" style={styles.shrink}>
      <BackTitleHeader title={title} action={onCancel} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <Notice type={AlertType.Warning} content={warning} />
        {children}
      </ScrollView>
      <View style={styles.footer}>
        <Notice type={AlertType.Error} content={error} />
        {footer}
      </View>
    </View>
  );
}

function Notice({ type, content }: { type: AlertType; content: ReactNode }) {
  const { colors } = useTheme();
  // An error of `true` is returned as it is, and React draws nothing for it; this is how saving
  // can be blocked without a message. Only strings get a banner, and other nodes are drawn as they
  // come.
  if (!content || typeof content !== 'string') return content || null;
  const tone = type === AlertType.Error ? colors.error : colors.warning;
  return (
    <AlertBanner small type={type} renderIcon={() => <Icon name="info" size={20} color={tone.default} />}>
      {textStyle => <Text style={[typography.small, textStyle, { lineHeight: 20 }]}>{content}</Text>}
    </AlertBanner>
  );
}

/** The one number that an editor is about. */
export function LargeFee({ amount = '' }: { amount?: string }) {
  const { colors } = useTheme();
  // A long amount shrinks to fit the single line instead of being cut off.
  return (
    <Text
      testID="gas-editor-fee"
      numberOfLines={1}
      adjustsFontSizeToFit
      style={[typography.figure, { color: colors.text.default }]}
    >
      {`~${amount}`}
    </Text>
  );
}

export function Presets({
  editor: { selected, ignoreOptions, recommended, extendOptions },
  labels,
  onPress,
}: Part & { labels: Record<FeeOption, string>; onPress: (option: FeeOption) => void }) {
  // The order on the scale is fixed here. `extendOptions` is spread last, so it can replace either
  // label as well as add `disabled` or `error`.
  const options = (['low', 'medium', 'high'] as const)
    .filter(name => !ignoreOptions?.includes(name))
    .map(name => ({
      name,
      label: editorText(labels[name]),
      topLabel: recommended?.name === name ? recommended.render : undefined,
      ...extendOptions?.[name],
    }));
  return <HorizontalSelector options={options} selected={selected} onPress={onPress} />;
}

/** Fields that are folded away while a preset is all that the user wants. */
export function AdvancedOptions({
  editor,
  alwaysOpen,
  children,
}: Part & { alwaysOpen?: boolean; children: ReactNode }) {
  const { colors } = useTheme();
  // Looked at only on mount: without a preset the fields start open, and picking one later does
  // not fold them away under the user.
  const [isUnfolded, setUnfolded] = useState(!editor.selected);
  const isOpen = alwaysOpen || isUnfolded;
  const toggle = () => {
    // Only unfolding is tracked; folding sends nothing.
    if (!isOpen) trackEditor('GAS_ADVANCED_OPTIONS_CLICKED', editor);
    setUnfolded(!isOpen);
  };
  const color = alwaysOpen ? colors.text.alternative : colors.primary.default;
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        disabled={alwaysOpen}
        onPress={toggle}
        style={styles.toggle}
      >
        <Text style={[typography.smallBold, { color }]}>{editorText('advanced_options')}</Text>
        {alwaysOpen ? null : <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={color} />}
      </Pressable>
      {isOpen ? <View style={styles.fields}>{children}</View> : null}
    </View>
  );
}

/** A bold label with an info icon. Both props are translation keys. */
export function ExplainedLabel({ label, explanation }: { label: string; explanation: string }) {
  const { colors } = useTheme();
  const [isExplaining, setExplaining] = useState(false);
  const title = editorText(label);
  return (
    <View style={styles.label}>
      <Text style={[typography.smallBold, { color: colors.text.default }]}>{title}</Text>
      <InfoButton about={title} onPress={() => setExplaining(true)} />
      <InfoSheet
        isVisible={isExplaining}
        toggleModal={() => setExplaining(false)}
        title={title}
        body={
          <ThemedText grey infoModal>
            {editorText(explanation)}
          </ThemedText>
        }
      />
    </View>
  );
}

/**
 * The keys double as translation keys and test ids: `gas_limit` gives `learn_more_gas_limit` and
 * `gas_limit-input`. `number` names the entry in the fee, and the rest goes to `RangeInput` as it
 * is. One gwei is 10^9 wei, so nine decimals reach down to a single wei, while gas is counted in
 * whole units.
 */
const fields = {
  gas_limit: { number: 'suggestedGasLimit', min: 21000, increment: 1000, decimals: 0 },
  gas_price: { number: 'suggestedGasPrice', min: 0, unit: 'GWEI', decimals: 9 },
  max_priority_fee: { number: 'suggestedMaxPriorityFeePerGas', min: 0, unit: 'GWEI', decimals: 9 },
  max_fee: { number: 'suggestedMaxFeePerGas', min: 0, unit: 'GWEI', decimals: 9 },
} as const;

interface FeeFieldProps extends Part, Pick<RangeInputProps, 'error'> {
  field: keyof typeof fields;
  explanation?: string;
  /** What the market suggests, in gwei. */
  estimate?: string;
  /** What the number comes to. */
  worth?: string;
}

/**
 * Reports the whole fee with one number replaced; without the spread of `gasFee`, typing a gas
 * limit would drop the prices. Unlike a preset, it names no option to `onChange`. Corrections that
 * `RangeInput` makes to a bound take the same path.
 */
export function FeeField({
  editor: { gasFee, onChange },
  field,
  explanation = `learn_more_${field}`,
  estimate,
  worth,
  error,
}: FeeFieldProps) {
  const { number, ...range } = fields[field];
  return (
    <RangeInput
      {...range}
      testID={`${field}-input`}
      name={editorText(field)}
      leftLabelComponent={<ExplainedLabel label={field} explanation={explanation} />}
      rightLabelComponent={
        estimate ? (
          <ThemedText small grey>
            <ThemedText small grey bold>{`${editorText('estimate')}:`}</ThemedText>
            {` ${estimate} GWEI`}
          </ThemedText>
        ) : undefined
      }
      inputInsideLabel={worth && `≈ ${worth}`}
      value={gasFee?.[number]?.toString()}
      error={error}
      onChangeValue={text => onChange?.({ ...gasFee, [number]: text })}
    />
  );
}

export function SaveButton({ editor, text }: Part & { text: string }) {
  // The event and the parent get the same `selected`, that of the current render.
  const save = () => {
    trackEditor('GAS_FEE_CHANGED', editor);
    editor.onSave?.(editor.selected);
  };
  // Saving also waits for `isAnimating` to end, so that figures which have just changed by
  // themselves are not confirmed unread.
  return (
    <ThemedButton
      type="confirm"
      testID="gas-editor-save"
      disabled={!!editor.error || editor.isAnimating}
      onPress={save}
    >
      {text}
    </ThemedButton>
  );
}

/**
 * `shrink` lets the frame give way to the height of its sheet, so that the middle scrolls instead
 * of pushing the footer out of sight.
 */
const styles = StyleSheet.create({
  shrink: { flexShrink: 1 },
  body: { paddingHorizontal: space.l, paddingVertical: space.s, gap: space.m },
  footer: { paddingHorizontal: space.l, paddingTop: space.s, gap: space.m },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: space.xs,
    minHeight: touchTarget,
  },
  fields: { gap: space.m },
  label: { flexDirection: 'row', alignItems: 'center' },
});
