/*
 * Shows a colored dot and a name for the network that a request concerns. The present network is
 * read from the store; another one is looked up by chain id. Both ways yield a type and a
 * nickname, from which the color and the text are then chosen.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import {
  getDefaultNetworkByChainId,
  knownNetworks,
  type KnownNetwork,
  type NetworkType,
} from 'app/engine/networks';
import type { RootState } from 'app/store/RootState';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { findCustomNetwork } from '../../rpc/methods/customNetworks';

/**
 * Built-in networks come first, then custom ones. With no match, or an empty nickname, the chain
 * id itself serves as the name.
 */
function networkOf(chainId: string) {
  const builtIn = getDefaultNetworkByChainId(chainId);
  if (builtIn) return { type: builtIn.networkType, nickname: undefined };
  return { type: 'rpc', nickname: findCustomNetwork(chainId)?.nickname || chainId };
}

/** The name of the present network, or of the one with this chain id in decimal digits. */
export function NetworkLine({ chainId }: { chainId?: string }) {
  const { colors } = useTheme();
  const present = useSelector(({ engine }: RootState) => engine.backgroundState.NetworkController.provider);
  // The ids are compared as strings: "1" matches a present "1", but "0x1" would go to the lookup.
  const { type, nickname } = !chainId || chainId === present.chainId ? present : networkOf(chainId);
  // A type without an entry here gets the error color for its dot, and its text rests on the
  // nickname.
  const network: KnownNetwork | undefined = knownNetworks[type as NetworkType];
  return (
    <View testID="request-network" style={styles.row}>
      <View
        style={[
          styles.dot,
          { backgroundColor: network?.color ?? colors.error.default, borderColor: colors.border.default },
        ]}
      />
      <Text numberOfLines={1} style={[typography.caption, styles.name, { color: colors.text.alternative }]}>
        {nickname || network?.shortName}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    gap: 6,
    maxWidth: '100%',
  },
  name: { flexShrink: 1, minWidth: 0, textAlign: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, borderWidth: StyleSheet.hairlineWidth },
});
