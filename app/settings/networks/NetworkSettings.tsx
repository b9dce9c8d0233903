import { useRef } from 'react';
import { StyleSheet, Text, View, type TextInput } from 'react-native';
import { useHeader } from 'app/components/hooks/useHeader';
import { BusyButton } from 'app/components/UI/buttons/BusyButton';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { TextField, type TextFieldProps } from 'app/components/UI/inputs/TextField';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { NetworkEntries } from './networkEntries';
import { saveNetwork } from './saveNetwork';
import { useNetworkForm } from './useNetworkForm';

const header = titleHeader('app_settings.networks_title');
const text = (name: string) => strings(`app_settings.${name}`);

const fields: [name: keyof NetworkEntries, label: string, placeholder: string, more: TextFieldProps][] = [
  ['nickname', 'network_name_label', 'network_name_placeholder', { testID: 'input-network-name' }],
  [
    'rpcUrl',
    'network_rpc_url_label',
    'network_rpc_placeholder',
    { testID: 'input-rpc-url', errorTestID: 'rpc-url-warning', inputMode: 'url' },
  ],
  [
    'chainId',
    'network_chain_id_label',
    'network_chain_id_placeholder',
    { testID: 'input-chain-id', errorTestID: 'chain-id-warning', keyboardType: 'numbers-and-punctuation' },
  ],
  ['ticker', 'network_symbol_label', 'network_symbol_placeholder', { testID: 'input-network-symbol' }],
  [
    'blockExplorerUrl',
    'network_block_explorer_label',
    'network_block_explorer_placeholder',
    { inputMode: 'url', returnKeyType: 'done' },
  ],
];

/** Shows a built-in network, edits the custom one with the address `network`, or adds one. */
export function NetworkSettings({ navigation, route }: ScreenProps<'NetworkSettings'>) {
  const { colors } = useTheme();
  useHeader(navigation, header);
  const inputs = useRef<(TextInput | null)[]>([]);
  const form = useNetworkForm(route.params?.network, entries => {
    // Whoever has left while the node was asked does not expect the network to change.
    if (!navigation.isFocused()) return;
    saveNetwork(entries);
    navigation.goBack();
    navigate('WalletView');
  });
  const action = text(form.mode === 'edit' ? 'network_save' : 'network_add');

  return (
    <MenuPage testID="new-rpc-screen">
      {form.mode === 'add' ? (
        <View style={styles.head}>
          <Text
            testID="rpc-screen-title"
            accessibilityRole="header"
            style={[typography.title, { color: colors.text.default }]}
          >
            {text('new_RPC_URL')}
          </Text>
          <Text style={[typography.small, { color: colors.text.alternative }]}>{text('rpc_desc')}</Text>
        </View>
      ) : null}
      {fields.map(([name, label, placeholder, more], index) => (
        <TextField
          key={name}
          ref={input => void (inputs.current[index] = input)}
          label={text(label)}
          placeholder={text(placeholder)}
          value={form.entries[name]}
          error={form.warnings[name]}
          readOnly={form.mode === 'view' || form.isChecking}
          borderless={form.mode === 'view'}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="next"
          onChangeText={value => form.change(name, value)}
          onBlur={() => form.leave(name)}
          onSubmitEditing={() =>
            index + 1 < fields.length ? inputs.current[index + 1]?.focus() : form.submit()
          }
          {...more}
        />
      ))}
      {form.mode === 'view' ? null : (
        <BusyButton
          type="confirm"
          testID="network-add-button"
          label={action}
          busy={form.isChecking}
          disabled={!form.canSubmit}
          onPress={form.submit}
          containerStyle={styles.button}
        />
      )}
    </MenuPage>
  );
}

const styles = StyleSheet.create({
  head: { gap: space.xs },
  button: { marginTop: space.s },
});
