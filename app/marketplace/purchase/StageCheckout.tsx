import { useEffect, useState } from 'react';
import { DropdownSelect } from 'app/components/UI/inputs/DropdownSelect';
import { fromWei } from 'app/engine/numbers';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { askWalletPassword } from 'app/service/chain/askWalletPassword';
import { getReadOnlySdk, getSDK } from 'app/service/chain/ContractSdk';
import { failureText } from 'app/service/chain/failureText';
import { Card } from 'app/service/page/Card';
import { MarketPage } from 'app/service/page/MarketPage';
import { ShopButton } from 'app/service/page/ShopButton';
import { ShopText } from 'app/service/page/ShopText';
import { useBusySign, type Say } from 'app/service/page/useBusySign';
import { useSelectedAddress } from 'app/service/page/useSelectedAddress';
import { useRemote } from 'app/service/remote/useRemote';
import { CASH, TOKEN, type BuyType } from './buyType';
import { mintStage } from './mintStage';
import { PriceLines } from './PriceLines';
import { PurchaseTabs } from './PurchaseTabs';

const ERROR_TIME = 5000;
const STEPS = { approving: 'borvik.uselmr', minting: 'borvik.buying' };
const LACKS = { lacksLmr: 'borvik.lmrnotenough', lacksBnb: 'borvik.atten8' };

/** Gives what went wrong, or nothing once the NFT is bought. */
async function buyStage(
  password: string,
  account: string,
  stage: string,
  say: Say,
): Promise<string | undefined> {
  say(strings('borvik.Inquirelmr'));
  const sdk = await getSDK(password, account).catch(() => undefined);
  if (!sdk) return strings('borvik.sdkerr');
  try {
    say(strings('borvik.Inquirelmr1'));
    const outcome = await mintStage(sdk, account, stage, step => say(strings(STEPS[step])));
    return outcome === 'bought' ? undefined : strings(LACKS[outcome]);
  } catch (failure) {
    return strings('borvik.nfterr') + failureText(failure);
  }
}

/** Sells the service NFT of a stage at the price that the chain names. */
export function StageCheckout({ navigation, route }: ScreenProps<'BuyNft'>) {
  const stage = route.params?.STAGE || '1';
  const account = useSelectedAddress() ?? '';
  const [tab, setTab] = useState<BuyType>(route.params?.buyType ? TOKEN : CASH);
  const { data: price } = useRemote(['stagePrice', stage], async () =>
    String(await getReadOnlySdk().getMintUseMlr(stage)),
  );
  const inLmr = (times: bigint) => `${price ? fromWei(BigInt(price) * times) : '--'} LMR`;
  const [busy, run] = useBusySign();
  const [error, setError] = useState<string>();

  useEffect(() => {
    if (!error) return undefined;
    const timer = setTimeout(() => setError(undefined), ERROR_TIME);
    return () => clearTimeout(timer);
  }, [error]);

  async function purchase(say: Say) {
    setError(undefined);
    const password = await askWalletPassword();
    if (password === null) return;
    const failure = await buyStage(password, account, stage, say);
    setError(failure);
    if (!failure && navigation.isFocused()) navigation.goBack();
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
          <PriceLines original={inLmr(2n)} current={inLmr(1n)} />
        </Card>
      )}
      {error ? (
        <ShopText role="alert" ink="price">
          {error}
        </ShopText>
      ) : null}
      <ShopButton
        look="buy"
        label={strings('borvik.gobuy')}
        disabled={tab === CASH}
        onPress={() => void run(purchase)}
      />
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
