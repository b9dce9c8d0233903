import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { TestIds } from 'app/components/TestIds';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { MenuGroup } from 'app/components/UI/menus/MenuGroup';
import { MenuRow } from 'app/components/UI/menus/MenuRow';
import { Icon } from 'app/components/UI/pictures/Icon';
import { knownNetworks, MAINNET, RPC } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { NetworkChoice } from './chooseNetwork';

interface NetworkListProps {
  onNetworkSelected: (network: NetworkChoice) => void;
  onClose: () => void;
}

/** The main network and the user's own, with a mark on the current one. */
export function NetworkList({ onNetworkSelected, onClose }: NetworkListProps) {
  const { colors } = useTheme();
  const provider = useSelector(({ engine }: RootState) => engine.backgroundState.NetworkController.provider);
  const custom = useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController.frequentRpcList,
  );
  const mayChange = useSelector(({ kelda }: RootState) => kelda.allowChangeNetwork);
  // The check mark moves as soon as the user taps, before the network has switched.
  const [tapped, setTapped] = useState<string>();
  const marked = tapped ?? (provider.type === RPC ? provider.rpcTarget : provider.type);

  const row = (network: NetworkChoice) => {
    const isMain = network === MAINNET;
    const id = isMain ? network : network.rpcUrl;
    const isMarked = id === marked;
    return (
      <MenuRow
        key={id}
        testID={isMain ? 'network-name' : undefined}
        accessibilityRole="radio"
        aria-checked={isMarked}
        onPress={() => {
          if (!mayChange) return onClose();
          setTapped(id);
          onNetworkSelected(network);
        }}
      >
        <View style={[styles.dot, (isMain || isMarked) && styles.lit]} />
        <Text numberOfLines={1} style={[typography.body, styles.name, { color: colors.text.default }]}>
          {isMain ? knownNetworks.mainnet.name : network.nickname || network.rpcUrl}
        </Text>
        {isMarked ? <Icon name="check" color={colors.success.default} /> : null}
      </MenuRow>
    );
  };

  return (
    <>
      <ScrollView
        testID={TestIds.NETWORK_SCROLL_ID}
        accessibilityRole="radiogroup"
        contentContainerStyle={styles.list}
      >
        <MenuGroup>{row(MAINNET)}</MenuGroup>
        <MenuGroup label={strings('networks.other_networks')} testID={TestIds.OTHER_NETWORK_LIST_ID}>
          {custom.map(row)}
        </MenuGroup>
      </ScrollView>
      <ThemedButton type="normal" onPress={onClose} containerStyle={styles.close}>
        {strings('networks.close')}
      </ThemedButton>
    </>
  );
}

const styles = StyleSheet.create({
  list: { gap: space.m, paddingHorizontal: space.l, paddingTop: space.xs },
  dot: { width: 12, height: 12, borderRadius: 6 },
  lit: { backgroundColor: knownNetworks.mainnet.color },
  name: { flex: 1 },
  close: { marginHorizontal: space.l, marginTop: space.xl },
});
