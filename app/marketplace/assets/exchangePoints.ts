import type { Say } from 'app/components/shop/useBusySign';
import { showActionSheet } from 'app/components/UI/sheets/ActionSheet';
import { strings } from 'app/i18n/strings';
import { askWalletPassword } from 'app/service/chain/askWalletPassword';
import { getReadOnlySdk, getSDK } from 'app/service/chain/ContractSdk';
import { purchaseOnce, purchases } from 'app/service/chain/purchaseOnce';
import { UnfinishedError } from 'app/service/chain/sendAndWait';
import { tellFailure } from 'app/service/chain/tellFailure';
import { DialogHelper } from 'app/service/DialogHelper';
import { failureToast } from 'app/service/texts/notices';
import { packageName } from 'app/service/texts/stages';
import { untilSeen } from 'app/service/texts/untilSeen';
import { refreshHoldings } from '../holdings/refreshHoldings';

const STAGE = 1;

/** The whole flow of exchanging points for a service NFT. It is of stage 1. */
export async function exchangePoints(account: string | undefined, say: Say): Promise<void> {
  if (!account) return failureToast(strings('borvik.nologin'));
  const options = [strings('borvik.ex1'), strings('navigation.cancel')];
  if ((await showActionSheet({ options, cancelIndex: 1 })) === 1) return;
  try {
    say(strings('borvik.Load'));
    const outcome = await purchaseOnce(account, purchases.exchange(STAGE), async () => {
      const { getPointCost, getpointRecords } = getReadOnlySdk().getCellContract();
      const [shown, points] = await Promise.all([getPointCost(STAGE), getpointRecords(account)]);
      if (points < shown) throw new UnfinishedError(strings('borvik.atten6') + String(points));
      say();
      const password = await askWalletPassword({
        name: `${strings('borvik.exchange')}: ${packageName(STAGE)}`,
        cost: strings('borvik.points', { amount: shown }),
      });
      if (password === null) return false;
      say(strings('borvik.Load'));
      const sdk = await getSDK(password, account);
      // No call can name the most that it may take.
      if ((await getPointCost(STAGE)) > shown) throw new UnfinishedError(strings('borvik.price_changed'));
      await sdk.getProxyContract().mintWithPoints(STAGE);
      return true;
    });
    refreshHoldings();
    if (outcome !== 'bought') return;
    await untilSeen();
    DialogHelper.showConfirm(
      strings('borvik.congratulations'),
      strings('borvik.ok'),
      strings('borvik.exsuccess'),
      () => {},
    );
  } catch (failure) {
    tellFailure(strings('borvik.exchange_failed'), failure);
  }
}
