import type { Say } from 'app/components/shop/useBusySign';
import { showActionSheet } from 'app/components/UI/sheets/ActionSheet';
import { strings } from 'app/i18n/strings';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { getReadOnlySdk, getSDK } from 'app/service/chain/ContractSdk';
import { purchases } from 'app/service/chain/purchaseOnce';
import { UnfinishedError } from 'app/service/chain/sendAndWait';
import { DialogHelper } from 'app/service/DialogHelper';
import { failureToast } from 'app/service/texts/notices';
import { packageName } from 'app/service/texts/stages';
import { untilSeen } from 'app/service/texts/untilSeen';
import { refreshHoldings } from '../holdings/refreshHoldings';
import { buy } from '../purchase/buy';

const STAGE = 1;

/** The whole flow of exchanging points for a service NFT. It is of stage 1. */
export async function exchangePoints(
  navigation: Pick<ScreenNavigation, 'isFocused'>,
  account: string | undefined,
  say: Say,
): Promise<void> {
  if (!account) return failureToast(strings('borvik.nologin'));
  const options = [strings('borvik.ex1'), strings('navigation.cancel')];
  if ((await showActionSheet({ options, cancelIndex: 1 })) === 1) return;

  const { getPointCost, getpointRecords } = getReadOnlySdk().getCellContract();
  let shown = 0n;
  const deal = {
    purchase: purchases.exchange(STAGE),
    async goods() {
      const [cost, points] = await Promise.all([getPointCost(STAGE), getpointRecords(account)]);
      if (points < cost) throw new UnfinishedError(strings('borvik.atten6') + String(points));
      shown = cost;
      return {
        name: `${strings('borvik.exchange')}: ${packageName(STAGE)}`,
        cost: strings('borvik.points', { amount: cost }),
      };
    },
    async pay(password: string) {
      say(strings('borvik.Load'));
      const sdk = await getSDK(password, account);
      // No call can name the most that it may take.
      if ((await getPointCost(STAGE)) > shown) throw new UnfinishedError(strings('borvik.price_changed'));
      await sdk.getProxyContract().mintWithPoints(STAGE);
      return true;
    },
    failure: strings('borvik.exchange_failed'),
  };
  const outcome = await buy(navigation, account, deal, say);
  refreshHoldings();
  if (outcome !== 'bought') return;
  await untilSeen();
  DialogHelper.showConfirm(
    strings('borvik.congratulations'),
    strings('borvik.ok'),
    strings('borvik.exsuccess'),
    () => {},
  );
}
