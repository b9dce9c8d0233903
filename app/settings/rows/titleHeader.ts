import { getNavigationOptionsTitle, type HeaderNavigation } from 'app/components/UI/navbarOptions';
import type { ThemeColors } from 'app/components/UI/theme';
import { strings } from 'app/i18n/strings';

/** For `useHeader`: the text of a key, and a back arrow. */
export const titleHeader = (key: string) => (colors: ThemeColors, navigation: HeaderNavigation) =>
  getNavigationOptionsTitle(strings(key), navigation, false, colors);
