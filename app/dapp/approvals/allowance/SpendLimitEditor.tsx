import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Radio } from 'app/components/UI/inputs/Radio';
import { TextField } from 'app/components/UI/inputs/TextField';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { InnerPage } from '../parts/InnerPage';
import { readSpendLimit, renderAllowance, type LimitedToken, type SpendLimitChoice } from './spendLimit';

interface SpendLimitEditorProps {
  /** Who asks for the allowance. */
  host: string;
  token: LimitedToken;
  /** What was asked for. All amounts count minimal units. */
  originalApproveAmount: bigint;
  minimumSpendLimit?: bigint;
  /** The caller keeps it, so that it can outlive the editor. */
  choice: SpendLimitChoice;
  onChange: (choice: SpendLimitChoice) => void;
  onSetApprovalAmount: (amount: bigint) => void;
  /** Closes the editor, after `choice` has been reset to the value that it had when the editor opened. */
  toggleEditPermission: () => void;
}

/** Chooses between the allowance that was asked for and one of the user's own. */
export function SpendLimitEditor({ host, token, choice, onChange, ...props }: SpendLimitEditorProps) {
  const [opening] = useState(choice);
  const { spendLimitUnlimitedSelected: isProposed, spendLimitCustomValue: typed } = choice;
  const { limit, error } = isProposed
    ? { limit: props.originalApproveAmount, error: undefined }
    : readSpendLimit(typed, token.decimals, props.minimumSpendLimit ?? 0n);

  const select = (proposed: boolean) => onChange({ ...choice, spendLimitUnlimitedSelected: proposed });
  const set = () => {
    if (limit === undefined) return;
    if (isProposed || typed.trim()) props.onSetApprovalAmount(limit);
    else select(true);
  };
  const back = () => {
    onChange(opening);
    props.toggleEditPermission();
  };

  return (
    <InnerPage
      testID="spend-limit-editor"
      title={strings('spend_limit_edition.title')}
      action={back}
      footer={
        <ThemedButton type="confirm" testID="spend-limit-set-button" disabled={!!error} onPress={set}>
          {strings('transaction.set_gas')}
        </ThemedButton>
      }
    >
      <View>
        <ThemedText bold big>
          {strings('spend_limit_edition.spend_limit')}
        </ThemedText>
        <Sentence grey>
          {strings('spend_limit_edition.allow')}
          <Bold primary>{host}</Bold>
          {strings('spend_limit_edition.allow_explanation')}
        </Sentence>
      </View>
      <View>
        <Radio
          label={strings('spend_limit_edition.proposed')}
          selected={isProposed}
          onPress={() => select(true)}
        />
        <View style={styles.explanation}>
          <Sentence grey>
            {strings('spend_limit_edition.requested_by')}
            <Bold primary>{host}</Bold>
          </Sentence>
          <ThemedText bold big>
            {renderAllowance(props.originalApproveAmount, token)}
          </ThemedText>
        </View>
      </View>
      <View>
        <Radio
          label={strings('spend_limit_edition.custom_spend_limit')}
          selected={!isProposed}
          onPress={() => select(false)}
        />
        <View style={styles.explanation}>
          <ThemedText grey>{strings('spend_limit_edition.max_spend_limit')}</ThemedText>
          <TextField
            testID="spend-limit-input"
            accessibilityLabel={strings('spend_limit_edition.custom_spend_limit')}
            keyboardType="numeric"
            returnKeyType="done"
            autoCapitalize="none"
            autoCorrect={false}
            spellCheck={false}
            selectTextOnFocus
            placeholder={`100 ${token.symbol}`}
            value={typed}
            error={error}
            errorTestID="spend-limit-error"
            onFocus={() => select(false)}
            onChangeText={text =>
              onChange({ spendLimitUnlimitedSelected: false, spendLimitCustomValue: text })
            }
          />
        </View>
      </View>
    </InnerPage>
  );
}

const styles = StyleSheet.create({
  // In line with the label of the radio button above.
  explanation: { marginLeft: 22 + space.m, gap: space.xs },
});
