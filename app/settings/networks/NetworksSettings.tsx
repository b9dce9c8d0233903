import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { Chevron } from 'app/components/UI/menus/Chevron';
import { MenuGroup } from 'app/components/UI/menus/MenuGroup';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { MenuRow } from 'app/components/UI/menus/MenuRow';
import { askToRemove } from 'app/components/UI/sheets/askToRemove';
import { getAllNetworks, knownNetworks, type NetworkType } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { typography } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import { removeNetwork } from './removeNetwork';

const header = titleHeader('app_settings.networks_title');
const text = (name: string) => strings(`app_settings.${name}`);

async function offerRemoval(rpcUrl: string) {
  if (await askToRemove(text('remove_network_title'), text('remove_network'), text('cancel_remove_network')))
    removeNetwork(rpcUrl);
}

/** Every network that the wallet knows. */
export function NetworksSettings({ navigation }: ScreenProps) {
  const { colors } = useTheme();
  useHeader(navigation, header);
  const customNetworks = useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController.frequentRpcList,
  );
  const open = (network: string) => navigation.navigate('NetworkSettings', { network });
  const [main, ...others] = getAllNetworks();
  const builtIn = (type: NetworkType, testID?: string) => {
    const { name, color } = knownNetworks[type];
    return <NetworkRow key={type} name={name} color={color} testID={testID} onPress={() => open(type)} />;
  };

  return (
    <MenuPage
      testID="networks-screen"
      footer={
        <ThemedButton
          type="confirm"
          testID="add-network-button"
          onPress={() => navigation.navigate('NetworkSettings')}
        >
          {text('network_add_network')}
        </ThemedButton>
      }
    >
      <MenuGroup>{builtIn(main)}</MenuGroup>
      <MenuGroup label={text('network_other_networks')}>
        {others.map(type => builtIn(type, 'select-network'))}
      </MenuGroup>
      {customNetworks.length ? (
        <MenuGroup label={text('network_rpc_networks')} testID="rpc-networks">
          {customNetworks.map(({ rpcUrl, nickname }) => (
            <NetworkRow
              key={rpcUrl}
              name={nickname || rpcUrl}
              color={colors.icon.muted}
              testID="select-network"
              onPress={() => open(rpcUrl)}
              onLongPress={() => void offerRemoval(rpcUrl)}
            />
          ))}
        </MenuGroup>
      ) : null}
    </MenuPage>
  );
}

interface NetworkRowProps {
  name: string;
  color: string;
  testID?: string;
  onPress: () => void;
  onLongPress?: () => void;
}

function NetworkRow({ name, color, ...row }: NetworkRowProps) {
  const { colors } = useTheme();
  return (
    <MenuRow {...row} style={styles.row}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text numberOfLines={1} style={[typography.body, baseStyles.flexGrow, { color: colors.text.default }]}>
        {name}
      </Text>
      <Chevron />
    </MenuRow>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56 },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
