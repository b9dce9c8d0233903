import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { DeeplinkRouter } from 'app/dapp/DeeplinkRouter';
import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { afterInteractions } from 'app/navigation/afterInteractions';
import type { RootState } from 'app/store/RootState';
import { mustNotDisturb, needsProtecting } from './protection';

function openPendingDeeplink(): void {
  const link = DeeplinkRouter.getPendingDeeplink();
  if (!link || !Engine.context.KeyringController.isUnlocked()) return;
  DeeplinkRouter.expireDeeplink();
  DeeplinkRouter.parse(link, { origin: AppDefaults.DEEPLINKS.ORIGIN_DEEPLINK });
}

/** Opens a link that waited for the unlock, and reports when the wallet comes to need protecting. */
export function useWalletWatch(): void {
  const isBusy = useSelector(mustNotDisturb);
  useEffect(() => (isBusy ? undefined : afterInteractions(openPendingDeeplink)), [isBusy]);

  const isDue = useSelector((state: RootState) => needsProtecting(state, Engine.hasFunds));
  useEffect(() => {
    if (!isDue) return;
    track('WALLET_SECURITY_PROTECT_VIEWED', { wallet_protection_required: false, source: 'Backup Alert' });
  }, [isDue]);
}
