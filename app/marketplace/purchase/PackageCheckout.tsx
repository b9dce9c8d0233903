import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { getSDK } from 'app/service/chain/ContractSdk';
import { purchases } from 'app/service/chain/purchaseOnce';
import { packageText, recordLanguage } from 'app/service/records/recordLanguage';
import { infoToast } from 'app/service/texts/notices';
import { Checkout, type Buying } from './Checkout';
import { mintStage } from './mintStage';
import { useStagePrice } from './useStagePrice';

const STEPS = { approving: 'borvik.allowance', minting: 'borvik.mint' };
const STOPS = { costsMore: 'borvik.price_changed', lacksLmr: 'borvik.atten7' };

/** Sells one of the marketplace's own packages. */
export function PackageCheckout({ navigation, route }: ScreenProps<'buyThings'>) {
  const { item, topItem, buyType } = route.params;
  const cost = useStagePrice(item.stage);
  // The prices to pay have no Korean form.
  const price = (name: 'lmrPrice1' | 'lmrPrice2' | 'lmrPrice3') =>
    packageText(item, name, recordLanguage().replace('ko', 'zh'));

  const buying = (stage: number): Buying => ({
    purchase: purchases.package(stage),
    async pay(password, account, say) {
      say(strings('borvik.Load'));
      const sdk = await getSDK(password, account);
      const outcome = await mintStage(sdk, stage, cost.data, step => say(strings(STEPS[step])));
      void cost.refresh();
      if (typeof outcome === 'bigint') return outcome;
      infoToast(strings(STOPS[outcome]));
      return false;
    },
  });

  return (
    <Checkout
      navigation={navigation}
      buyType={buyType}
      picture={item.tcImage}
      name={`${packageText(topItem, 'name')} ${packageText(item, 'combo')}`.trim()}
      about={[packageText(item, 'version'), packageText(item, 'name')]}
      prices={{ list: price('lmrPrice1'), token: price('lmrPrice2'), cash: price('lmrPrice3') }}
      inLmr={cost.data}
      source={cost}
      buying={item.stage ? buying(item.stage) : undefined}
      failure={strings('borvik.package_failed')}
    />
  );
}
