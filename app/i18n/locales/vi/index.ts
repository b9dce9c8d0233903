import type { LocaleCatalogue } from '../../LocaleCatalogue';
import { startTexts } from './start';
import { walletTexts } from './wallet';

export const viCatalogue = { ...startTexts, ...walletTexts } satisfies LocaleCatalogue;
