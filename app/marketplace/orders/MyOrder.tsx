import { useState } from 'react';
import { View } from 'react-native';
import { useStore } from 'react-redux';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { LoadFailure } from 'app/components/shop/LoadFailure';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { useBusySign } from 'app/components/shop/useBusySign';
import { Spinner } from 'app/components/UI/status/Spinner';
import { strings } from 'app/i18n/strings';
import { NothingYetPicture } from 'app/images/NothingYetPicture';
import { askWalletPassword } from 'app/service/chain/askWalletPassword';
import { tellFailure } from 'app/service/chain/tellFailure';
import type { ServiceOrder } from 'app/service/records/orders';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import { failureToast, infoToast, successToast } from 'app/service/texts/notices';
import { programName } from 'app/service/texts/stages';
import { useIsVisitor } from 'app/service/useIsVisitor';
import type { RootState } from 'app/store/RootState';
import { space } from 'app/theme/scale';
import { refreshHoldings } from '../holdings/refreshHoldings';
import { Hurdle } from '../joining/Hurdle';
import { finishBookings } from './bookings';
import { CancelDialog } from './CancelDialog';
import { cancelOrder, type Cancelled } from './cancelOrder';
import { OrderCard } from './OrderCard';
import { findWithoutVisit } from './OrderedNft';
import { readOrders, SessionEndedError } from './readOrders';

/** The user's reservations, with the codes that the clinics ask for. */
export function MyOrder() {
  const address = useSelectedAddress();
  const isVisitor = useIsVisitor();
  const store = useStore<RootState>();
  const [hasEnded, setEnded] = useState(false);
  const load = () =>
    readOrders().catch(error => {
      setEnded(error instanceof SessionEndedError);
      throw error;
    });
  const { data: orders, isLoading, refresh } = useRemote(['orders'], load, { every: REFRESH_INTERVAL });
  const withoutVisit = useRemote(
    ['reserved without a visit', address, orders],
    async () => {
      if (!address || !orders) return [];
      // What was interrupted may still get its visit.
      if (await finishBookings(address)) {
        await refresh();
        return [];
      }
      const { nftData, factoryNftData } = store.getState().cell;
      return findWithoutVisit(address, [...nftData, ...factoryNftData], orders);
    },
    { every: REFRESH_INTERVAL },
  );
  const toFree = withoutVisit.data ?? [];
  const listed = orders?.filter(({ status }) => status !== 0);
  const [asked, setAsked] = useState<ServiceOrder>();
  const [busy, run] = useBusySign();

  const free = (order: Cancelled, name: string) =>
    run(async say => {
      if (!address) return failureToast(strings('borvik.nologin'));
      const password = await askWalletPassword({ name });
      if (password === null) return;
      try {
        await cancelOrder(order, password, address, say);
        await refresh();
        void withoutVisit.refresh();
        successToast(strings('borvik.cancelsucc'));
      } catch (error) {
        tellFailure(`${strings('borvik.cancelerr')} : `, error);
      }
      refreshHoldings();
    });

  function cancel({ nftId, ...order }: ServiceOrder) {
    setAsked(undefined);
    if (!nftId) return infoToast(strings('borvik.choosenft1'));
    const visit = [order.medicalOrganization, order.visitTime].filter(Boolean).join('\n');
    void free({ ...order, nftId }, `${strings('borvik.cancel_visit')}: ${visit}`);
  }

  const page = { testID: 'order-list', title: strings('borvik.name2'), busy };
  if (isVisitor || (hasEnded && !orders))
    return (
      <MarketPage {...page}>
        <Hurdle />
      </MarketPage>
    );
  return (
    <MarketPage {...page}>
      <ShopText role="heading" kind="bodyBold">
        {strings('borvik.order')}
      </ShopText>
      {listed?.map(order => (
        <OrderCard key={order.orderId} order={order} onCancel={() => setAsked(order)} />
      ))}
      {toFree.map(nft => (
        <Card key={`${nft.address} ${nft.nftId}`} testID="without-visit">
          <ShopText kind="bodyBold">{`${nft.typeName ?? programName(nft.stage)} ${nft.nftIdText}`}</ShopText>
          <ShopText ink="quiet">{strings('borvik.without_visit')}</ShopText>
          <ShopButton
            small
            label={strings('borvik.free_nft')}
            onPress={() =>
              void free(
                { nftId: nft.nftId, collection: nft.address, type: nft.address && '2' },
                `${strings('borvik.free_nft')}: ${nft.nftIdText}`,
              )
            }
          />
        </Card>
      ))}
      {isLoading ? <Spinner /> : null}
      {!isLoading && !orders ? <LoadFailure retry={refresh} /> : null}
      {listed?.length !== 0 || toFree.length ? null : (
        <View style={{ alignItems: 'center', gap: space.s, paddingTop: space.xxxl }}>
          <NothingYetPicture />
          <ShopText kind="bodyBold">{strings('borvik.noorder')}</ShopText>
          {orders?.length ? null : <ShopText ink="quiet">{strings('borvik.ordernull')}</ShopText>}
        </View>
      )}
      {asked ? <CancelDialog onConfirm={() => cancel(asked)} onClose={() => setAsked(undefined)} /> : null}
    </MarketPage>
  );
}
