import type { LocaleCatalogue } from '../../LocaleCatalogue';
import { settingsTexts } from './settings';
import { startTexts } from './start';
import { walletTexts } from './wallet';

export const tlCatalogue = { ...startTexts, ...walletTexts, ...settingsTexts } satisfies LocaleCatalogue;
