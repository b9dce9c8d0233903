import { useStore } from 'react-redux';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { LoadFailure } from 'app/components/shop/LoadFailure';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { useBusySign } from 'app/components/shop/useBusySign';
import { toLowerCaseEquals } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { fillSellOrder } from 'app/service/chain/fillSellOrder';
import { getNftAddress } from 'app/service/chain/getNftList';
import { purchases } from 'app/service/chain/purchaseOnce';
import type { AskRecord } from 'app/service/records/orders';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { failureToast, infoToast } from 'app/service/texts/notices';
import { formatTokenId, packageName } from 'app/service/texts/stages';
import type { RootState } from 'app/store/RootState';
import { refreshHoldings } from '../holdings/refreshHoldings';
import { buy } from '../purchase/buy';
import { showPurchase } from '../purchase/showPurchase';
import { AskTable } from './AskTable';
import { LmrPrice } from './LmrPrice';
import { NftFacts } from './NftFacts';
import { priceToPay } from './priceToPay';
import { StageIntro } from './StageIntro';

async function loadBook(selectedAddress: string, stage?: number) {
  const { data } = await ServiceApi.getGoodsPrice({ selectedAddress, state: 1, stage });
  return data?.records?.filter(ask => ask.stage === stage);
}

/** The offers for the service NFTs of one stage. The first of other people's can be bought. */
export function NftSellDetail({ navigation, route }: ScreenProps<'NftSellDetail'>) {
  const { stage } = route.params.selectedNFT;
  const store = useStore<RootState>();
  const address = useSelectedAddress() ?? '';
  const [busy, run] = useBusySign();
  const {
    data: asks,
    isLoading,
    refresh,
  } = useRemote(['orderBook', address, stage], () => loadBook(address, stage), { every: REFRESH_INTERVAL });
  const isOwn = (ask?: AskRecord) => !!ask?.address && toLowerCaseEquals(ask.address, address);
  const first = asks?.find(ask => !isOwn(ask)) ?? asks?.at(0);

  const buyFirst = () =>
    run(async say => {
      if (!address) return failureToast(strings('borvik.nologin1'));
      const bought = {
        name: `${packageName(stage)} ${first ? formatTokenId(first.stage, first.tokenId) : ''}`,
        cost: `${first?.price} LMR`,
      };
      const price = first && priceToPay(first);
      const deal = {
        purchase: purchases.offer(stage),
        goods() {
          const { lmr } = store.getState().cell.coinBalance;
          if (Number(lmr) === 0) failureToast(strings('borvik.atten7'));
          else if (!price) infoToast(strings('borvik.data_is_invalid_or_empty'));
          else return bought;
          return undefined;
        },
        async pay(password: string) {
          await fillSellOrder(say, password, first!, address, price!);
          return true;
        },
        failure: strings('borvik.buy_error'),
      };
      const outcome = await buy(navigation, address, deal, say);
      if (outcome === 'bought') return showPurchase(navigation, bought);
      if (outcome) return showPurchase(navigation, { name: packageName(stage) }, outcome);
      refreshHoldings();
      void refresh();
    });

  return (
    <MarketPage testID="order-book" title={strings('borvik.gobuy')} busy={busy}>
      <StageIntro stage={stage} />
      <Card>
        <NftFacts
          serial={first && formatTokenId(first.stage, first.tokenId)}
          party={[strings('borvik.seller'), first?.address]}
          contract={first?.collection ?? getNftAddress()}
        />
        <LmrPrice amount={first?.price} />
        {isOwn(first) ? (
          <ShopText ink="quiet" centered>
            {strings('borvik.own_offer')}
          </ShopText>
        ) : (
          <ShopButton look="buy" label={strings('borvik.gobuy')} disabled={!asks} onPress={buyFirst} />
        )}
      </Card>
      {asks || isLoading ? <AskTable asks={asks} /> : <LoadFailure retry={refresh} />}
    </MarketPage>
  );
}
