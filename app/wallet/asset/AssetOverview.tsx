import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { CircleActionButton } from 'app/components/UI/buttons/CircleActionButton';
import { AlertBanner, AlertType } from 'app/components/UI/status/AlertBanner';
import { Sentence } from 'app/components/UI/text/Sentence';
import { AssetLogo } from 'app/components/UI/TokenLogos/AssetLogo';
import { allowedToBuy } from 'app/engine/allowedToBuy';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector } from 'app/store/slices/engine';
import type { AssetRecord } from 'app/store/slices/transaction';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { SummaryPanel } from '../SummaryPanel';
import { assetBalance, type AssetBalance } from '../tokens/assetBalance';
import { useAssetActions } from '../useAssetActions';
import { SwapAction } from './SwapAction';

interface AssetOverviewProps {
  asset: AssetRecord;
  navigation: ScreenNavigation;
}

const text = (key: string) => strings(`asset_overview.${key}`);

/** An asset's logo, what the account holds of it now, and what can be done with it. */
export function AssetOverview({ asset, navigation }: AssetOverviewProps) {
  const figures = useSelector((state: RootState) => assetBalance(state, asset), shallowEqual);
  useEffect(() => {
    if (!AppDefaults.SWAPS.ACTIVE) return;
    Engine.context.SwapsController.fetchTokenWithCache().catch(error =>
      AppLogger.error(error, 'Swaps: error while fetching tokens with cache in AssetOverview'),
    );
  }, []);

  return (
    <View testID="token-asset-overview">
      <SummaryPanel>
        <View style={styles.logo}>
          <AssetLogo asset={asset} size={70} />
        </View>
        {figures.balanceError && figures.balance === undefined ? (
          <BalanceWarning symbol={asset.symbol} />
        ) : (
          <>
            <Balance {...figures} />
            <Actions asset={asset} navigation={navigation} />
          </>
        )}
      </SummaryPanel>
    </View>
  );
}

function Balance({ mainLine, secondLine, balanceError }: AssetBalance) {
  const { colors } = useTheme();
  return (
    <>
      <SummaryPanel.Figure testID="token-amount" style={styles.upper}>
        {mainLine}
      </SummaryPanel.Figure>
      {secondLine ? (
        <Text style={[styles.second, !balanceError && styles.upper, { color: colors.text.alternative }]}>
          {secondLine}
        </Text>
      ) : null}
    </>
  );
}

function Actions({ asset, navigation }: AssetOverviewProps) {
  const chainId = useSelector(chainIdSelector);
  const { receive, send } = useAssetActions(navigation, asset);
  const buy = () => {
    navigation.navigate('FiatOnRampAggregator');
    track('BUY_BUTTON_CLICKED', { text: 'Buy', location: 'Token Screen', chain_id_destination: chainId });
  };
  return (
    <SummaryPanel.Actions>
      <CircleActionButton icon="receive" label={text('receive_button')} onPress={receive} />
      {asset.isETH && allowedToBuy(chainId) ? (
        <CircleActionButton icon="buy" label={text('buy_button')} onPress={buy} />
      ) : null}
      <CircleActionButton testID="token-send-button" icon="send" label={text('send_button')} onPress={send} />
      {AppDefaults.SWAPS.ACTIVE ? <SwapAction token={asset.address} navigation={navigation} /> : null}
    </SummaryPanel.Actions>
  );
}

/** Stands in for a balance that could not be read. The app knows no address of the article that the text names. */
function BalanceWarning({ symbol }: { symbol?: string }) {
  const { colors } = useTheme();
  return (
    <AlertBanner type={AlertType.Warning} style={styles.warning}>
      <Sentence reset>
        {text('were_unable')}
        {symbol}
        {text('balance')}
        <Text style={{ color: colors.primary.default }}>{text('troubleshooting_missing')}</Text>
        {text('for_help')}
      </Sentence>
    </AlertBanner>
  );
}

const styles = StyleSheet.create({
  logo: { marginTop: space.s, marginBottom: space.m },
  upper: { textTransform: 'uppercase' },
  second: { ...typography.body, fontSize: 18, textAlign: 'center' },
  warning: { alignSelf: 'stretch', marginHorizontal: space.s, paddingHorizontal: 20, paddingVertical: 20 },
});
