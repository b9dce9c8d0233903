import { StyleSheet, Text, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { CircleActionButton } from 'app/components/UI/buttons/CircleActionButton';
import { CollectibleMedia } from 'app/components/UI/pictures/CollectibleMedia';
import { getTransferMethod } from 'app/engine/knownCollectibleContracts';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import { toggleCollectibleContractModal } from 'app/store/slices/modals';
import { newAssetTransaction } from 'app/store/slices/transaction';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { Collectible, CollectibleContract } from 'kit/controllers/CollectiblesController';

export interface ContractProps {
  navigation: Navigation;
  collectibleContract: CollectibleContract;
  /** What the account holds of it. */
  collectibles: readonly Collectible[];
}

/** The contract's logo, how many the account holds, and what can be done with them. */
export function CollectibleContractHeader({ navigation, collectibleContract, collectibles }: ContractProps) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const { address, name = '', logo } = collectibleContract;
  const image = logo || collectibles[0]?.image;
  const sendable = collectibles.find(getTransferMethod);

  return (
    <View style={[styles.header, { borderColor: `${colors.border.muted}80` }]}>
      {image ? <CollectibleMedia small collectible={{ address, name, image }} /> : null}
      <Text
        accessibilityRole="header"
        style={[typography.display, styles.count, { color: colors.text.default }]}
      >
        {`${collectibles.length} ${name}`}
      </Text>
      <View style={styles.actions}>
        {sendable ? (
          <CircleActionButton
            icon="send"
            label={strings('asset_overview.send_button')}
            onPress={() => {
              dispatch(newAssetTransaction(sendable));
              navigation.navigate('SendFlowView');
            }}
          />
        ) : null}
        <CircleActionButton
          icon="add"
          label={strings('asset_overview.add_collectible_button')}
          onPress={() => navigation.navigate('AddAsset', { assetType: 'collectible', collectibleContract })}
        />
        <CircleActionButton
          icon="information"
          label={strings('asset_overview.info')}
          onPress={() => dispatch(toggleCollectibleContractModal())}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    gap: space.l,
    padding: space.xl,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  count: { textAlign: 'center' },
  actions: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'center' },
});
