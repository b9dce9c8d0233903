import type { LocaleCatalogue } from '../../LocaleCatalogue';
import { startTexts } from './start';

export const ruCatalogue = { ...startTexts } satisfies LocaleCatalogue;
