import { useState } from 'react';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { useBusySign, type Say } from 'app/components/shop/useBusySign';
import { useErrorLine } from 'app/components/shop/useErrorLine';
import { DropdownSelect } from 'app/components/UI/inputs/DropdownSelect';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { getSDK } from 'app/service/chain/ContractSdk';
import { purchases } from 'app/service/chain/purchaseOnce';
import { failureToast } from 'app/service/texts/notices';
import { packageName } from 'app/service/texts/stages';
import { untilSeen } from 'app/service/texts/untilSeen';
import { toDecimal } from 'kit/units/Decimal';
import { buy } from './buy';
import { CASH, TOKEN, type BuyType } from './buyType';
import { mintStage } from './mintStage';
import { PriceLines } from './PriceLines';
import { PriceWait } from './PriceWait';
import { PurchaseTabs } from './PurchaseTabs';
import { lmrText, showPurchase } from './showPurchase';
import { useStagePrice } from './useStagePrice';

const STEPS = { approving: 'borvik.uselmr', minting: 'borvik.buying' };
const STOPS = { costsMore: 'borvik.price_changed', lacksLmr: 'borvik.lmrnotenough' };

/** Sells the service NFT of a stage at the price that the chain names. */
export function StageCheckout({ navigation, route }: ScreenProps<'BuyNft'>) {
  const stage = route.params?.STAGE || '1';
  const account = useSelectedAddress() ?? '';
  const [tab, setTab] = useState<BuyType>(route.params?.buyType ? TOKEN : CASH);
  const cost = useStagePrice(stage);
  const { data: price, refresh } = cost;
  const inLmr = (times: number) => `${price ? toDecimal(price).times(times).toFixed() : '--'} LMR`;
  const [busy, run] = useBusySign();
  const [errorLine, setError] = useErrorLine();

  async function purchase(say: Say) {
    setError(undefined);
    if (!account) return failureToast(strings('borvik.nologin1'));
    const bought = { name: packageName(stage), cost: inLmr(1) };
    const deal = {
      purchase: purchases.package(stage),
      goods: () => bought,
      async pay(password: string) {
        const paid = await pay(password, say);
        if (paid !== false) bought.cost = lmrText(paid);
        return paid !== false;
      },
      failure: strings('borvik.nfterr'),
    };
    const outcome = await buy(navigation, account, deal, say);
    if (outcome) showPurchase(navigation, bought, outcome);
  }

  async function pay(password: string, say: Say): Promise<bigint | false> {
    say(strings('borvik.Inquirelmr'));
    const sdk = await getSDK(password, account).catch(() => undefined);
    if (!sdk) {
      setError(strings('borvik.sdkerr'));
      return false;
    }
    say(strings('borvik.Inquirelmr1'));
    const outcome = await mintStage(sdk, stage, price, step => say(strings(STEPS[step])));
    void refresh();
    if (typeof outcome === 'bigint') return outcome;
    await untilSeen();
    setError(strings(STOPS[outcome]));
    return false;
  }

  return (
    <MarketPage testID="stage-checkout" title={strings('borvik.buynft1')} busy={busy}>
      <PurchaseTabs tab={tab} onChoose={setTab} />
      {tab === CASH ? (
        <>
          <Card title={`${strings('borvik.normal')} NFT`}>
            <PriceLines original="100,000 $" current="70,000 $" />
          </Card>
          <PaymentWay />
        </>
      ) : (
        <Card>
          <PriceLines original={inLmr(2)} current={inLmr(1)} />
        </Card>
      )}
      {errorLine}
      <ShopButton
        look="buy"
        label={strings('borvik.gobuy')}
        disabled={tab === CASH || !price}
        onPress={() => void run(purchase)}
      />
      {tab === TOKEN && !price ? <PriceWait {...cost} /> : null}
    </MarketPage>
  );
}

function PaymentWay() {
  const [way, setWay] = useState('0');
  const names = [
    strings('borvik.wechat'),
    strings('borvik.alipay'),
    'paypal',
    'visa',
    strings('borvik.creditcard'),
  ];
  const options = names.map((label, index) => ({ key: label, value: String(index), label }));
  return (
    <Card title={strings('borvik.payway')}>
      <DropdownSelect
        label={strings('borvik.payway')}
        options={options}
        selectedValue={way}
        onValueChange={setWay}
      />
    </Card>
  );
}
