import { leadToWallet } from 'app/access/withWallet';
import { strings } from 'app/i18n/strings';
import { failureToast } from 'app/service/texts/notices';

/** Nobody buys without a wallet. Who tries is told so, and led to one. */
export function refuseVisitor(): void {
  failureToast(strings('borvik.nologin1'));
  leadToWallet();
}
