import type { Say } from 'app/components/shop/useBusySign';
import { showActionSheet } from 'app/components/UI/sheets/ActionSheet';
import { strings } from 'app/i18n/strings';
import { askWalletPassword } from 'app/service/chain/askWalletPassword';
import { getSDK } from 'app/service/chain/ContractSdk';
import { purchaseOnce, purchases } from 'app/service/chain/purchaseOnce';
import { tellFailure } from 'app/service/chain/tellFailure';
import { DialogHelper } from 'app/service/DialogHelper';
import { failureToast, infoToast } from 'app/service/texts/notices';
import { packageName } from 'app/service/texts/stages';
import { untilSeen } from 'app/service/texts/untilSeen';
import { refreshHoldings } from '../holdings/refreshHoldings';

const POINTS_NEEDED = 6n;
const STAGE = 1;

/** The whole flow of exchanging points for a service NFT. It is of stage 1. */
export async function exchangePoints(account: string | undefined, say: Say): Promise<void> {
  if (!account) return failureToast(strings('borvik.nologin'));
  const options = [strings('borvik.ex1'), strings('navigation.cancel')];
  if ((await showActionSheet({ options, cancelIndex: 1 })) === 1) return;
  try {
    say(strings('borvik.Load'));
    const outcome = await purchaseOnce(account, purchases.exchange(STAGE), async () => {
      say();
      const password = await askWalletPassword({
        name: `${strings('borvik.exchange')}: ${packageName(STAGE)}`,
        cost: strings('borvik.points', { amount: POINTS_NEEDED }),
      });
      if (password === null) return false;
      say(strings('borvik.Load'));
      const sdk = await getSDK(password, account);
      const points = await sdk.getCellContract().getpointRecords(account);
      if (points < POINTS_NEEDED) infoToast(strings('borvik.atten6') + String(points));
      else await sdk.getProxyContract().mintWithPoints(STAGE);
      return points >= POINTS_NEEDED;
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
