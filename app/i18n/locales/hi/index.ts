import type { LocaleCatalogue } from '../../LocaleCatalogue';
import { startTexts } from './start';

export const hiCatalogue = { ...startTexts } satisfies LocaleCatalogue;
