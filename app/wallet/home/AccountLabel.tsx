import { useState, type Ref } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { AccountTag } from 'app/accounts/AccountTag';
import { useAccountLabel } from 'app/accounts/useAccountLabel';
import { renderAccountName } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { isQRHardwareAccount } from 'app/engine/keyrings';
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface AccountLabelProps {
  address: string;
  /** The tour points at it. */
  framed?: boolean;
  ref?: Ref<View>;
}

/** An account's name, which a long press lets the user change in place. */
export function AccountLabel({ address, framed, ref }: AccountLabelProps) {
  const { colors, themeAppearance } = useTheme();
  const label = useAccountLabel(address);
  const [typed, setTyped] = useState<string>();
  const { PreferencesController } = Engine.context;
  const edit = () => setTyped(renderAccountName(address, PreferencesController.state.identities));
  const save = () => {
    if (typed !== undefined) PreferencesController.setAccountLabel(address, typed);
    setTyped(undefined);
  };
  const frame = [styles.frame, { borderColor: framed ? colors.primary.default : 'transparent' }];
  const text = [styles.text, { color: colors.text.default }];

  return (
    <View ref={ref} collapsable={false} style={styles.line}>
      {typed === undefined ? (
        <Pressable
          accessibilityRole="button"
          accessibilityActions={[{ name: 'activate' }]}
          onAccessibilityAction={edit}
          onLongPress={edit}
          style={frame}
        >
          <Text testID="edit-account-label" numberOfLines={1} style={text}>
            {label}
          </Text>
        </Pressable>
      ) : (
        <TextInput
          testID="account-label-text-input"
          accessibilityLabel={label}
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={save}
          onBlur={save}
          autoFocus
          selectTextOnFocus
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
          keyboardAppearance={themeAppearance}
          style={[frame, text, styles.field, { borderColor: colors.primary.default }]}
        />
      )}
      <AccountTag isImported={false} isQRHardware={isQRHardwareAccount(address)} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
  },
  frame: {
    flexShrink: 1,
    minHeight: touchTarget,
    justifyContent: 'center',
    paddingHorizontal: space.s,
    borderWidth: 2,
    borderRadius: radius.m,
  },
  text: { ...typography.body, fontSize: 24, lineHeight: 32, textAlign: 'center' },
  field: { flex: 1, minWidth: 0, paddingVertical: 0, outlineWidth: 0 },
});
