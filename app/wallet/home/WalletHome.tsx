import { useCallback, useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useAppEvent } from 'app/appEvents';
import { ViewErrorBoundary } from 'app/access/errors/ViewErrorBoundary';
import { useBusy } from 'app/components/hooks/useBusy';
import { useHeader } from 'app/components/hooks/useHeader';
import { getWalletNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { PagedTabs } from 'app/components/UI/layout/PagedTabs';
import { RefreshOnPull } from 'app/components/UI/layout/RefreshOnPull';
import { Spinner } from 'app/components/UI/status/Spinner';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { DrawerContext } from 'app/navigation/DrawerContext';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { selectedAddressSelector } from 'app/store/slices/engine';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { WalletCollectiblesTab } from '../collectibles/WalletCollectiblesTab';
import { currentHolder } from '../currentHolder';
import { NftIndexService } from '../NftIndexService';
import { tokenRowsSelector } from '../tokens/tokenRows';
import { WalletTokenList } from '../tokens/WalletTokenList';
import { AccountSummaryCard } from './AccountSummaryCard';
import { lookForAssets, refreshWallet } from './refreshWallet';
import { scanFromWallet } from './scanFromWallet';

type Props = Pick<ScreenProps, 'navigation'>;

const COLLECTIBLES = 0;
const TOKENS = 1;

/** Notifies the sibling back end whenever the collectibles tab is opened. Its response is not needed. */
function tellOfTurn(): void {
  const { address, chainId } = currentHolder();
  NftIndexService.getMyNftsWithMetadata(address, chainId).catch(() => undefined);
}

function Pages({ navigation, address }: Props & { address: string }) {
  const tokens = useSelector(tokenRowsSelector);
  const [page, setPage] = useState(COLLECTIBLES);
  const [refreshing, run] = useBusy();
  useAppEvent('wallet_account_created', () => setPage(TOKENS));

  const turn = (index: number) => {
    setPage(index);
    if (index === COLLECTIBLES) afterInteractions(tellOfTurn);
  };
  const refreshControl = <RefreshOnPull refreshing={refreshing} onRefresh={() => void run(refreshWallet)} />;

  return (
    <PagedTabs
      index={page}
      onIndexChange={turn}
      pages={[
        {
          label: strings('wallet.collectibles'),
          content: (
            <WalletCollectiblesTab
              navigation={navigation}
              address={address}
              refreshControl={refreshControl}
            />
          ),
        },
        {
          label: strings('wallet.tokens'),
          content: (
            <WalletTokenList
              navigation={navigation}
              tokens={tokens}
              isShown={page === TOKENS}
              refreshControl={refreshControl}
              header={<AccountSummaryCard account={{ address }} navigation={navigation} />}
            />
          ),
        },
      ]}
    />
  );
}

/** What the selected account holds on the current chain. */
export function WalletHome({ navigation }: Props) {
  const { colors } = useTheme();
  const address = useSelector(selectedAddressSelector);
  const { drawerRef } = useContext(DrawerContext);
  useHeader(
    navigation,
    useCallback(
      (theme: ThemeColors) =>
        getWalletNavbarOptions(
          'wallet.title',
          navigation,
          drawerRef,
          () => scanFromWallet(navigation),
          theme,
        ),
      [navigation, drawerRef],
    ),
  );
  useEffect(() => {
    const frame = requestAnimationFrame(() => void lookForAssets());
    return () => cancelAnimationFrame(frame);
  }, []);

  return (
    <ViewErrorBoundary view="Wallet">
      <View testID="wallet-screen" style={[styles.fill, { backgroundColor: colors.background.default }]}>
        {address ? <Pages navigation={navigation} address={address} /> : <Spinner style={styles.fill} />}
      </View>
    </ViewErrorBoundary>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
