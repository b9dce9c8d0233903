import { strings } from 'app/i18n/strings';
import type { ThemeColors } from 'app/theme/theme';
import type { HeaderNavigation } from './headerControls';
import { getNavigationOptionsTitle } from './navbarOptions';

/** For `useHeader`: the text of a key, and a back arrow. */
export const titleHeader = (key: string) => (colors: ThemeColors, navigation: HeaderNavigation) =>
  getNavigationOptionsTitle(strings(key), navigation, false, colors);
