import type { LocaleCatalogue } from '../../LocaleCatalogue';
import { accountTexts } from './account';
import { backupTexts } from './backup';
import { promptsTexts } from './prompts';
import { settingsTexts } from './settings';
import { startTexts } from './start';
import { transactionsTexts } from './transactions';
import { walletTexts } from './wallet';

export const esCatalogue = {
  ...startTexts,
  ...walletTexts,
  ...settingsTexts,
  ...accountTexts,
  ...transactionsTexts,
  ...promptsTexts,
  ...backupTexts,
} satisfies LocaleCatalogue;
