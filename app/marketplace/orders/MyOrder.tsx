import { useState } from 'react';
import { View } from 'react-native';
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
import { isRefused } from 'app/service/replies';
import { ServiceApi } from 'app/service/ServiceApi';
import { failureToast, infoToast, successToast } from 'app/service/texts/notices';
import { programName } from 'app/service/texts/stages';
import { space } from 'app/theme/scale';
import { refreshHoldings } from '../holdings/refreshHoldings';
import { Hurdle } from '../joining/Hurdle';
import { finishBookings } from './bookings';
import { CancelDialog } from './CancelDialog';
import { cancelOrder, type Cancelled } from './cancelOrder';
import { OrderCard } from './OrderCard';

async function loadOrders() {
  const reply = await ServiceApi.getOrderLists({ page: 1, size: 50 });
  // The visits belong to the e-mail account. Who is not signed in to it, or no longer, may well have some.
  if (isRefused(reply)) return { needsLogIn: true, orders: [], hasNone: false };
  const { data } = reply;
  if (data?.totalCount === 0) return { orders: [], hasNone: true };
  return data?.resultList && { orders: data.resultList.filter(({ status }) => status !== 0), hasNone: false };
}

/** The user's reservations, with the codes that the clinics ask for. */
export function MyOrder() {
  const address = useSelectedAddress();
  const { data, isLoading, refresh } = useRemote(['orders'], loadOrders, { every: REFRESH_INTERVAL });
  const { data: withoutVisit, refresh: finish } = useRemote(
    ['unfinished orders', address],
    async () => {
      if (!address) return [];
      const found = await finishBookings(address);
      if (found.hasFinished) await refresh();
      return found.withoutVisit;
    },
    { every: REFRESH_INTERVAL },
  );
  const [asked, setAsked] = useState<ServiceOrder>();
  const [busy, run] = useBusySign();

  const free = (order: Cancelled, name: string) =>
    run(async say => {
      if (!address) return failureToast(strings('borvik.nologin'));
      const password = await askWalletPassword({ name, refusal: strings('borvik.think') });
      if (password === null) return;
      try {
        await cancelOrder(order, password, address, say);
        await Promise.all([refresh(), finish()]);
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
  if (data?.needsLogIn)
    return (
      <MarketPage {...page}>
        <Hurdle kind="signIn" />
      </MarketPage>
    );
  return (
    <MarketPage {...page}>
      <ShopText role="heading" kind="bodyBold">
        {strings('borvik.order')}
      </ShopText>
      {data?.orders.map(order => (
        <OrderCard key={order.orderId} order={order} onCancel={() => setAsked(order)} />
      ))}
      {withoutVisit?.map(nft => (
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
      {!isLoading && !data ? <LoadFailure retry={refresh} /> : null}
      {data?.orders.length !== 0 || withoutVisit?.length ? null : (
        <View style={{ alignItems: 'center', gap: space.s, paddingTop: space.xxxl }}>
          <NothingYetPicture />
          <ShopText kind="bodyBold">{strings('borvik.noorder')}</ShopText>
          {data.hasNone ? <ShopText ink="quiet">{strings('borvik.ordernull')}</ShopText> : null}
        </View>
      )}
      {asked ? <CancelDialog onConfirm={() => cancel(asked)} onClose={() => setAsked(undefined)} /> : null}
    </MarketPage>
  );
}
