import type { Ref } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { fontStyles, useTheme } from 'app/theme/theme';

interface AmountFieldProps {
  inputRef: Ref<TextInput>;
  testID?: string;
  placeholder?: string;
  text: string;
  /** Stands below the text, on a screen that names the unit nowhere else. */
  unit?: string;
  /** Stands before the text while that is fiat money. */
  currencySymbol?: string;
  /** The amount in the other unit, where there is one. */
  conversion?: string;
  balance?: string;
  onChange: (text: string) => void;
  onSwitch: () => void;
  onSubmit: () => void;
}

/** The amount in large figures, which shrink so that every digit stays in sight. */
export function AmountField({
  inputRef,
  testID = 'txn-amount-input',
  placeholder = '0',
  text,
  unit,
  currencySymbol,
  conversion,
  balance,
  onChange,
  onSwitch,
  onSubmit,
}: AmountFieldProps) {
  const { colors, themeAppearance } = useTheme();
  const prefix = text && currencySymbol;
  const fontSize = Math.max(16, Math.min(48, 500 / (text.length + (prefix ? prefix.length + 1 : 0) || 1)));
  const figure = [fontStyles.bold, { fontSize, color: colors.text.default }];
  return (
    <View style={styles.all}>
      <View style={styles.row}>
        {prefix ? <Text style={[figure, { color: colors.text.alternative }]}>{`${prefix} `}</Text> : null}
        <TextInput
          ref={inputRef}
          testID={testID}
          accessibilityLabel={strings('transaction.amount')}
          keyboardType="numeric"
          keyboardAppearance={themeAppearance}
          placeholder={placeholder}
          placeholderTextColor={colors.text.muted}
          selectionColor={colors.primary.default}
          value={text}
          onChangeText={onChange}
          onSubmitEditing={onSubmit}
          style={[
            figure,
            styles.input,
            prefix ? { width: (text.length * 0.64 + 0.2) * fontSize } : styles.fill,
          ]}
        />
      </View>
      {unit ? <Text style={[typography.bodyBold, { color: colors.text.alternative }]}>{unit}</Text> : null}
      {conversion ? (
        <Pressable
          accessibilityRole="button"
          testID="amount-unit-switch"
          onPress={onSwitch}
          style={[styles.switch, { borderColor: colors.border.muted }]}
        >
          <Text style={[typography.small, styles.conversion, { color: colors.text.default }]}>
            {conversion}
          </Text>
          <Icon name="swap-vertical" size={16} color={colors.primary.default} />
        </Pressable>
      ) : null}
      {balance === undefined ? null : (
        <Text testID="amount-balance" style={[typography.small, { color: colors.text.alternative }]}>
          {`${strings('transaction.balance')}: ${balance}`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { alignItems: 'center', gap: space.m },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', alignSelf: 'stretch' },
  input: { height: 72, minWidth: 0, flexShrink: 1, padding: 0, textAlign: 'center', outlineWidth: 0 },
  fill: { flex: 1 },
  switch: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: touchTarget,
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  conversion: { flexShrink: 1, textTransform: 'uppercase' },
});
