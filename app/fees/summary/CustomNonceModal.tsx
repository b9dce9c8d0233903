/*
 * Lets the user type or step a nonce in a bottom sheet and hands it back as a number. The form
 * holds the raw text and derives the nonce from it on each render, so the warning, the Save button
 * and the step buttons all go by the same reading. Nothing reaches the caller before Save or the
 * keyboard's submit; Cancel only closes.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { StepButton } from '../controls/StepButton';

interface CustomNonceModalProps {
  isVisible: boolean;
  /** The nonce that the wallet would use. */
  proposedNonce?: number;
  /** The nonce chosen so far. */
  nonceValue?: number;
  /**
   * Called with a whole number of at most 15 digits, just before close.
   */
  save: (nonce: number) => void;
  /**
   * Called by Cancel and by the sheet itself as well as after a save, so it must not be taken as a
   * sign that a nonce was chosen.
   */
  close: () => void;
}

/** The sheet for choosing a custom nonce, for example to replace a pending transaction. */
export function CustomNonceModal({ isVisible, ...form }: CustomNonceModalProps) {
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={form.close}
      title={strings('transaction.edit_transaction_nonce')}
      testID="nonce-sheet"
    >
      <NonceForm {...form} />
    </BottomSheet>
  );
}

/**
 * The text starts from nonceValue when the form mounts; a later change of that prop does not
 * overwrite what is in the field.
 */
function NonceForm({ proposedNonce, nonceValue, save, close }: Omit<CustomNonceModalProps, 'isVisible'>) {
  const { colors, themeAppearance } = useTheme();
  // Without an earlier choice the field starts empty and the proposed nonce is only its
  // placeholder, which is not saved.
  const [text, setText] = useState(String(nonceValue ?? ''));
  // Digits only, so "", "-1" and "1.5" give undefined, while "007" gives 7. Fifteen digits stay
  // below 2^53, so Number is exact.
  const nonce = /^\d{1,15}$/.test(text) ? Number(text) : undefined;
  const name = strings('transaction.custom_nonce');
  // Stepping stops at 1: from 5 down gives 4, from 1 down stays 1. Text that is not a nonce counts
  // as 0, so a step up gives 1.
  const step = (by: number) => setText(String(Math.max(1, (nonce ?? 0) + by)));
  // The keyboard's submit also ends here and is not held back by the disabled Save button, hence
  // the check.
  const finish = () => {
    if (nonce === undefined) return;
    save(nonce);
    close();
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
      <View>
        <View style={styles.stepper}>
          <StepButton direction="decrease" name={name} size={48} onPress={() => step(-1)} />
          <TextInput
            testID="nonce-input"
            accessibilityLabel={name}
            keyboardType="numeric"
            keyboardAppearance={themeAppearance}
            showSoftInputOnFocus={false}
            autoCapitalize="none"
            autoCorrect={false}
            spellCheck={false}
            placeholder={String(proposedNonce ?? '')}
            placeholderTextColor={colors.text.muted}
            value={text}
            onChangeText={setText}
            onSubmitEditing={finish}
            style={[typography.figure, styles.input, { color: colors.text.default }]}
          />
          <StepButton direction="increase" name={name} size={48} onPress={() => step(1)} />
        </View>
        <ThemedText centered grey>
          {`${strings('transaction.current_suggested_nonce')} `}
          <ThemedText bold>{proposedNonce}</ThemedText>
        </ThemedText>
      </View>
      {/* Room is kept for the warning, so that the buttons do not move under the finger. */}
      <View style={styles.notes}>
        {nonce === proposedNonce ? null : (
          <WarningNotice warningMessage={strings('transaction.nonce_warning')} />
        )}
        <ThemedText bold noMargin style={typography.smallBold}>
          {strings('transaction.this_is_an_advanced')}
        </ThemedText>
        <ThemedText grey noMargin style={typography.small}>
          {strings('transaction.think_of_the_nonce')}
        </ThemedText>
      </View>
      <View style={styles.buttons}>
        <ThemedButton type="normal" containerStyle={styles.fill} onPress={close}>
          {strings('transaction.cancel')}
        </ThemedButton>
        <ThemedButton
          type="blue"
          containerStyle={styles.fill}
          disabled={nonce === undefined}
          onPress={finish}
        >
          {strings('transaction.save')}
        </ThemedButton>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: space.xl, paddingTop: space.m, gap: space.l },
  stepper: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.m },
  input: { width: 160, paddingVertical: space.s, textAlign: 'center', outlineWidth: 0 },
  notes: { minHeight: 210, gap: space.s, justifyContent: 'center' },
  buttons: { flexDirection: 'row', gap: space.m },
  fill: { flex: 1 },
});
