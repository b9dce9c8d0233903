import { Pressable, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { settings } from 'app/buildSettings';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { DetailsModalLayout } from 'app/components/UI/sheets/DetailsModalLayout';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { isMainNet } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import { openWebPage } from 'app/navigation/navigation';
import { chainIdSelector } from 'app/store/slices/engine';
import { space, touchTarget } from 'app/theme/scale';
import type { CollectibleContract } from 'kit/controllers/CollectiblesController';

const MARKET = 'OpenSea';

interface CollectibleContractInfoProps {
  collectibleContract: CollectibleContract;
  onClose: () => void;
}

/** What is known of a contract; it goes into a sheet. */
export function CollectibleContractInfo({ collectibleContract, onClose }: CollectibleContractInfoProps) {
  const hasMarket = isMainNet(useSelector(chainIdSelector));
  const facts = (['description', 'totalSupply', 'address'] as const).filter(key => collectibleContract[key]);
  const openMarket = () => {
    onClose();
    openWebPage(settings.nftMarketUrl, MARKET);
  };
  return (
    <DetailsModalLayout.Body>
      {facts.map(key => (
        <DetailsModalLayout.Section key={key} borderBottom={key !== 'address'}>
          <DetailsModalLayout.Column title={strings(`asset_overview.${key}`)}>
            <ThemedText selectable small={key === 'address'}>
              {collectibleContract[key]}
            </ThemedText>
          </DetailsModalLayout.Column>
        </DetailsModalLayout.Section>
      ))}
      {hasMarket ? (
        <Pressable accessibilityRole="link" onPress={openMarket} style={styles.credit}>
          <ThemedText small muted centered>
            {`${strings('collectible.powered_by_opensea')} `}
            <ThemedText small bold>
              {MARKET}
            </ThemedText>
          </ThemedText>
        </Pressable>
      ) : null}
      <ThemedButton type="normal" onPress={onClose} containerStyle={styles.close}>
        {strings('networks.close')}
      </ThemedButton>
    </DetailsModalLayout.Body>
  );
}

const styles = StyleSheet.create({
  credit: { minHeight: touchTarget, justifyContent: 'center' },
  close: { marginTop: space.s },
});
