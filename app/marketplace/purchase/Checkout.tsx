import { useState } from 'react';
import { View } from 'react-native';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { Fact } from 'app/components/shop/Facts';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { useBusySign, type Say } from 'app/components/shop/useBusySign';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import { CoinPicture } from 'app/images/CoinPicture';
import { StagePicture } from 'app/images/StagePicture';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { DialogHelper } from 'app/service/DialogHelper';
import type { Remote } from 'app/service/remote/useRemote';
import { failureToast } from 'app/service/texts/notices';
import { radius, space } from 'app/theme/scale';
import { toDecimal } from 'kit/units/Decimal';
import { useFreshHoldings } from '../holdings/useFreshHoldings';
import { openDappPage } from '../openDappPage';
import { tileLook } from '../tiles/tileLook';
import { buy } from './buy';
import { CASH, TOKEN, type BuyType } from './buyType';
import { PaymentMethods } from './PaymentMethods';
import { PriceLines } from './PriceLines';
import { PriceWait } from './PriceWait';
import { PurchaseTabs } from './PurchaseTabs';
import { lmrText, showPurchase } from './showPurchase';

export interface Buying {
  /** One of `purchases`. */
  purchase: string;
  /** Gives what was paid, in minimal units of LMR. False when nothing was bought, which the user was told; any failure rejects. */
  pay(password: string, account: string, say: Say): Promise<bigint | false>;
}

interface CheckoutProps {
  navigation: ScreenNavigation;
  buyType?: BuyType;
  picture?: string;
  name: string;
  /** Further lines about what is bought. */
  about: string[];
  prices: { list: string; cash: string; token: string };
  /** The amount of LMR that a purchase takes, if known. The prices above are display texts from the back end. */
  inLmr?: string;
  /** The same in dollars, where the prices above do not name their currency. */
  worth?: string;
  /** Where that amount comes from. Nothing can be bought without it. */
  source: Pick<Remote<unknown>, 'isLoading' | 'refresh'>;
  /** Absent when the record lacks something that a purchase needs. */
  buying?: Buying;
  /** What the telling of a failure begins with. */
  failure: string;
}

/** The payment page of a package or a product. Cash prices are shown, but only payment with LMR works. */
export function Checkout({
  navigation,
  buyType,
  picture,
  name,
  about,
  prices,
  inLmr,
  worth,
  source,
  buying,
  failure,
}: CheckoutProps) {
  const [tab, setTab] = useState<BuyType>(buyType === CASH ? CASH : TOKEN);
  const account = useSelectedAddress();
  const { lmr } = useFreshHoldings();
  const [busy, run] = useBusySign();

  async function purchase(say: Say) {
    if (!account) return failureToast(strings('borvik.nologin1'));
    if (!buying) return DialogHelper.showTip(strings('borvik.little'));
    const bought = { name, cost: `${inLmr} LMR` };
    const pay = async (password: string) => {
      const paid = await buying.pay(password, account, say);
      if (paid !== false) bought.cost = lmrText(paid);
      return paid !== false;
    };
    const deal = { purchase: buying.purchase, goods: () => bought, pay, failure };
    const outcome = await buy(navigation, account, deal, say);
    if (outcome) showPurchase(navigation, bought, outcome);
  }

  return (
    <MarketPage testID="checkout" title={strings('borvik.buynft1')} busy={busy}>
      <PurchaseTabs tab={tab} onChoose={setTab} />
      <Card>
        <View style={tileLook.row}>
          <Picture source={picture} width={96} radius={radius.m} fallback={<StagePicture />} />
          <View style={[tileLook.rest, { gap: space.xs }]}>
            <ShopText kind="bodyBold" numberOfLines={3}>
              {name}
            </ShopText>
            {about.map((line, index) => (
              <ShopText key={index} ink="quiet" numberOfLines={2}>
                {line}
              </ShopText>
            ))}
          </View>
        </View>
        <PriceLines original={prices.list} current={tab === CASH ? prices.cash : prices.token} />
      </Card>
      {tab === CASH ? (
        <>
          <PaymentMethods />
          <ShopButton disabled label={strings('borvik.gobuy')} />
        </>
      ) : (
        <>
          <Card>
            <View style={tileLook.row}>
              <CoinPicture name="LMR" size={36} />
              <ShopText kind="bodyBold" style={tileLook.rest}>
                LMR
              </ShopText>
              <ShopText>
                {strings('transactions.address_from_balance')}
                {lmr === undefined ? '' : toDecimal(lmr).toFixed(3)}
              </ShopText>
            </View>
            <Fact
              testID="to-pay"
              label={strings('borvik.to_pay')}
              value={`${inLmr ?? '--'} LMR${worth ? ` (${worth})` : ''}`}
            />
          </Card>
          <View style={tileLook.row}>
            <ShopButton
              look="soft"
              label={strings('borvik.exchange_lmr')}
              onPress={() => openDappPage(navigation, '/swap')}
              style={tileLook.rest}
            />
            <ShopButton
              look="buy"
              label={strings('borvik.gobuy')}
              disabled={!!buying && !inLmr}
              onPress={() => void run(purchase)}
              style={tileLook.rest}
            />
          </View>
          {buying && !inLmr ? <PriceWait {...source} /> : null}
        </>
      )}
    </MarketPage>
  );
}
