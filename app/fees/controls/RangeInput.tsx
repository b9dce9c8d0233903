/*
 * Edits a number as text that the parent owns. Typing and the step buttons both pass through
 * `change`, which filters the text and reports it; the parent must send it back as `value` for it
 * to appear. While the field has focus, a number out of bounds is tolerated, so that it can be
 * typed digit by digit. Without focus, an effect replaces it by the bound that it crossed and says
 * so in a message.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { fontStyles, useTheme } from 'app/theme/theme';
import { toDecimal, type Decimal } from 'kit/units/Decimal';
import { StepButton } from './StepButton';

type Bound = Decimal | number | string;

export interface RangeInputProps {
  leftLabelComponent?: ReactNode;
  rightLabelComponent?: ReactNode;
  /** A decimal text; the field keeps none of its own. */
  value?: string;
  unit?: string;
  increment?: Bound;
  min?: Bound;
  max?: Bound;
  /** Digits after the point beyond these are not taken. */
  decimals?: number;
  /** At the head of the field's own messages. */
  name: string;
  inputInsideLabel?: string;
  /** The owner's message; it wins over the field's own. */
  error?: string;
  onChangeValue?: (text: string) => void;
  testID?: string;
}

/** A number that is typed or stepped. Its bounds are enforced once the user leaves it. */
export function RangeInput({
  leftLabelComponent,
  rightLabelComponent,
  value = '',
  unit,
  increment = 1,
  min,
  max,
  decimals = Infinity,
  name,
  inputInsideLabel,
  error,
  onChangeValue,
  testID,
}: RangeInputProps) {
  const { colors, themeAppearance } = useTheme();
  const input = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);
  // Outlives the correction that it explains: it stays until the next `change`.
  const [message, setMessage] = useState<string>();

  const change = (typed: string) => {
    // A comma is taken as the decimal sign, so "1,5" becomes "1.5".
    const text = typed.trim().replace(',', '.');
    // Unfinished input such as "-", "." or "12." must pass, as must an emptied field, or the user
    // could not type on from there.
    const isNumber = /^-?\d*\.?\d*$/.test(text);
    setMessage(isNumber ? undefined : strings('controls.must_be_number', { name }));
    const fraction = text.split('.')[1];
    // With `decimals` at 0 the point itself is refused: "21000." has an empty fraction, which the
    // length test alone would let through. With 9, a tenth digit never reaches the parent.
    const isTooFine = fraction !== undefined && (fraction.length > decimals || !decimals);
    if (isNumber && !isTooFine) onChangeValue?.(text);
  };

  const step = (sign: 1 | -1) => {
    // A step that would cross the bound does nothing rather than stop at it: with a minimum of
    // 21000, a step of 1000 down from 21500 is dropped. Only the bound in the direction of the
    // step is checked, so a number outside can be stepped back.
    const next = toDecimal(value).plus(toDecimal(increment).times(sign));
    if (!(sign > 0 ? next.gt(toDecimal(max)) : next.lt(toDecimal(min)))) change(next.toFixed());
  };

  // An empty field counts as 0: left empty, it is filled with a minimum of 21000, but stays empty
  // under a minimum of 0.
  const number = toDecimal(value || 0);
  const isBelow = number.lt(toDecimal(min));
  // A string rather than a Decimal, so that the effect compares it by value and does not rerun for
  // an equal number.
  const bound = isBelow || number.gt(toDecimal(max)) ? toDecimal(isBelow ? min : max).toFixed() : undefined;
  useEffect(() => {
    if (isFocused || bound === undefined) return;
    setMessage(strings(isBelow ? 'controls.must_be_at_least' : 'controls.must_be_at_most', { name, bound }));
    // Bypasses `change`, which would clear the message just set. Once the parent stores the bound,
    // `bound` becomes undefined and the effect rests.
    onChangeValue?.(bound);
  }, [isFocused, isBelow, bound, name, onChangeValue]);

  const ink = { color: error ? colors.error.default : colors.text.default };
  const edge = error ? colors.error.default : isFocused ? colors.primary.default : colors.border.muted;
  // The empty view keeps a lone right label at the right edge under `space-between`.
  const label = (content: ReactNode) =>
    typeof content === 'string' ? (
      <Text style={[typography.smallBold, { color: colors.text.default }]}>{content}</Text>
    ) : (
      (content ?? <View />)
    );
  return (
    <View style={styles.all}>
      <View style={styles.labels}>
        {label(leftLabelComponent)}
        {label(rightLabelComponent)}
      </View>
      <View style={[styles.frame, { borderColor: edge, backgroundColor: colors.background.alternative }]}>
        <StepButton direction="decrease" name={name} onPress={() => step(-1)} />
        <TextInput
          ref={input}
          testID={testID}
          accessibilityLabel={name}
          keyboardType="numeric"
          keyboardAppearance={themeAppearance}
          selectionColor={colors.primary.default}
          value={value}
          onChangeText={change}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={[styles.input, ink]}
        />
        <View style={styles.notes}>
          {unit ? (
            <Text onPress={() => input.current?.focus()} style={[typography.small, ink]}>
              {unit}
            </Text>
          ) : null}
          {inputInsideLabel ? (
            <Text numberOfLines={1} style={[typography.caption, { color: colors.text.muted }]}>
              {inputInsideLabel}
            </Text>
          ) : null}
        </View>
        <StepButton direction="increase" name={name} onPress={() => step(1)} />
      </View>
      {error || message ? (
        <View accessibilityLiveRegion="polite" style={styles.message}>
          <Icon name="alert-circle" size={16} color={colors.error.default} />
          <Text style={[typography.caption, styles.fill, { color: colors.text.default }]}>
            {error || message}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { gap: space.xs },
  labels: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderRadius: radius.m,
  },
  input: { ...fontStyles.normal, flex: 1, minWidth: 10, height: 50, fontSize: 16, outlineWidth: 0 },
  notes: { alignItems: 'flex-end', maxWidth: '45%' },
  message: { flexDirection: 'row', alignItems: 'flex-start', gap: space.xs },
  fill: { flex: 1 },
});
