import { trackErrorAsAnalytics } from 'app/analytics/EventTracking';
import { pendingLink } from 'app/dapp/pendingLink';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { navigationRef } from 'app/navigation/navigation';
import { canOpenLinks, openLink } from 'app/navigation/openLink';

interface IncomingLink {
  error?: unknown;
  uri?: string;
  params?: { '+non_branch_link'?: string } & Record<string, unknown>;
}

/** During onboarding the wallet can be unlocked while none of its screens exists. */
const isWalletShown = () =>
  canOpenLinks() &&
  navigationRef.isReady() &&
  navigationRef.getRootState()?.routes[0].name === 'HomeNav' &&
  Engine.context.KeyringController.isUnlocked();

/** Opens a link from outside, or keeps it until the wallet is unlocked and shown. */
export function takeLink({ error, params, uri }: IncomingLink): void {
  try {
    if (error) trackErrorAsAnalytics(String(error), 'Branch:');
    const link = params?.['+non_branch_link'] || uri;
    if (!link) return;
    if (isWalletShown()) openLink(link, { origin: AppDefaults.DEEPLINKS.ORIGIN_DEEPLINK });
    else pendingLink.current = link;
  } catch (failure) {
    AppLogger.error(failure as Error, 'Deeplink: Error parsing deeplink');
  }
}
