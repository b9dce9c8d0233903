import type { LocaleCatalogue } from '../../LocaleCatalogue';
import { accessTexts } from './access';
import { accountTexts } from './account';
import { backupTexts } from './backup';
import { browserTexts } from './browser';
import { controlsTexts } from './controls';
import { dappsTexts } from './dapps';
import { feesTexts } from './fees';
import { generalTexts } from './general';
import { onboardingTexts } from './onboarding';
import { onrampTexts } from './onramp';
import { sendTexts } from './send';
import { settingsTexts } from './settings';
import { swapsTexts } from './swaps';
import { transactionsTexts } from './transactions';
import { walletTexts } from './wallet';

/** Covers only the wallet; marketplace texts fall back to Japanese. */
export const zhTWCatalogue = {
  ...generalTexts,
  ...controlsTexts,
  ...accountTexts,
  ...onboardingTexts,
  ...accessTexts,
  ...backupTexts,
  ...walletTexts,
  ...sendTexts,
  ...transactionsTexts,
  ...feesTexts,
  ...dappsTexts,
  ...browserTexts,
  ...settingsTexts,
  ...swapsTexts,
  ...onrampTexts,
} satisfies LocaleCatalogue;
