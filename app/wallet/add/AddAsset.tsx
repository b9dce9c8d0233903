import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import type { HeaderNavigation } from 'app/components/UI/headers/headerControls';
import { getNetworkNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { PagedTabs } from 'app/components/UI/layout/PagedTabs';
import { isMainNet } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector } from 'app/store/slices/engine';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { CustomCollectibleForm } from './CustomCollectibleForm';
import { CustomTokenForm } from './CustomTokenForm';
import { NftDetectionNotice } from './NftDetectionNotice';
import { TokenSearchTab } from './TokenSearchTab';

const header = (title: string) => (colors: ThemeColors, navigation: HeaderNavigation) =>
  getNetworkNavbarOptions(title, true, navigation, colors);
const tokenHeader = header('add_asset.title');
const collectibleHeader = header('add_asset.title_nft');

/** Imports a token or a collectible into the selected account's list on the current chain. */
export function AddAsset({ navigation, route: { params } }: ScreenProps<'AddAsset'>) {
  const { colors } = useTheme();
  const chainId = useSelector(chainIdSelector);
  const detectsCollectibles = useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController.useCollectibleDetection,
  );
  const [dismissNftInfo, setDismissNftInfo] = useState(false);
  const [tab, setTab] = useState(0);
  const isToken = params?.assetType === 'token';
  useHeader(navigation, isToken ? tokenHeader : collectibleHeader);

  // The user may have gone back while the chain was asked.
  const leave = () => navigation.isFocused() && navigation.goBack();
  const search = {
    label: strings('add_asset.search_token'),
    content: <TokenSearchTab navigation={navigation} onDone={leave} />,
  };
  const custom = { label: strings('add_asset.custom_token'), content: <CustomTokenForm onDone={leave} /> };

  return (
    // The header can change the network, and what a form knows holds for one chain only.
    <View key={chainId} style={[styles.fill, { backgroundColor: colors.background.default }]}>
      {isToken ? (
        <PagedTabs
          pages={isMainNet(chainId) ? [search, custom] : [custom]}
          index={isMainNet(chainId) ? tab : 0}
          onIndexChange={setTab}
        />
      ) : (
        <>
          {isMainNet(chainId) && !detectsCollectibles && !dismissNftInfo ? (
            <NftDetectionNotice navigation={navigation} onDismiss={() => setDismissNftInfo(true)} />
          ) : null}
          <CustomCollectibleForm collectibleContract={params?.collectibleContract} onDone={leave} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
