import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { TokenImage } from 'app/components/UI/TokenLogos/TokenImage';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { renderFromTokenMinimalUnit } from 'app/engine/numbers';
import { strings } from 'app/i18n/strings';
import { useTokenBalance } from 'app/send/useTokenBalance';
import { selectedAddressSelector } from 'app/store/slices/engine';
import { AddressFact } from '../parts/AddressFact';
import { ApprovalFrame } from '../parts/ApprovalFrame';
import { Fact } from '../parts/Fact';
import { FactBox } from '../parts/FactBox';
import { Question } from '../parts/Question';
import { RequestOriginHeader } from '../parts/RequestOriginHeader';
import type { ApprovalSheetProps } from '../queue/ApprovalRequest';
import { trackRequest } from '../useRequestEvents';

/** Asks whether to add a token that a page suggests. */
export function WatchAssetView({ request, confirm, reject, isBusy }: ApprovalSheetProps<'WATCH_ASSET'>) {
  const { id, page, origin, data } = request;
  const { address, symbol, decimals } = data.asset;
  const { balance } = useTokenBalance({ address }, useSelector(selectedAddressSelector));

  const add = () =>
    confirm(async () => {
      await Engine.context.TokensController.acceptWatchAsset(id);
      trackRequest('TOKEN_ADDED', page, () => ({
        token_address: address,
        token_symbol: symbol,
        source: 'Dapp suggested (watchAsset)',
      }));
    }).catch(AppLogger.error);

  return (
    <ApprovalFrame
      testID="watch-asset-request"
      cancelText={strings('watch_asset_request.cancel')}
      confirmText={strings('watch_asset_request.add')}
      cancelTestID="request-signature-cancel-button"
      confirmTestID="request-signature-confirm-button"
      confirmed={isBusy}
      onCancelPress={reject}
      onConfirmPress={add}
    >
      <RequestOriginHeader currentPageInformation={{ ...page, origin }} />
      <Question title={strings('watch_asset_request.title')}>
        {strings('watch_asset_request.message')}
      </Question>
      <View style={styles.logo}>
        <TokenImage asset={data.asset} />
      </View>
      <FactBox>
        <Fact label={strings('watch_asset_request.token')} value={symbol} />
        <Fact
          label={strings('watch_asset_request.balance')}
          value={`${renderFromTokenMinimalUnit(balance, decimals)} ${symbol}`}
        />
        <AddressFact label={strings('token.token_address')} address={address} />
      </FactBox>
    </ApprovalFrame>
  );
}

const styles = StyleSheet.create({ logo: { alignItems: 'center' } });
