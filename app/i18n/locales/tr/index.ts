import type { LocaleCatalogue } from '../../LocaleCatalogue';
import { settingsTexts } from './settings';
import { startTexts } from './start';
import { walletTexts } from './wallet';

export const trCatalogue = { ...startTexts, ...walletTexts, ...settingsTexts } satisfies LocaleCatalogue;
