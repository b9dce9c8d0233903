import type { LocaleCatalogue } from '../../LocaleCatalogue';
import { accountTexts } from './account';
import { backupTexts } from './backup';
import { networksTexts } from './networks';
import { noticesTexts } from './notices';
import { onrampTexts } from './onramp';
import { promptsTexts } from './prompts';
import { settingsTexts } from './settings';
import { startTexts } from './start';
import { swapsTexts } from './swaps';
import { transactionsTexts } from './transactions';
import { walletTexts } from './wallet';

export const deCatalogue = {
  ...startTexts,
  ...walletTexts,
  ...settingsTexts,
  ...accountTexts,
  ...transactionsTexts,
  ...promptsTexts,
  ...backupTexts,
  ...noticesTexts,
  ...onrampTexts,
  ...swapsTexts,
  ...networksTexts,
} satisfies LocaleCatalogue;
