import type { HeaderNavigation } from 'app/components/UI/headers/headerControls';
import { getOnboardingNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { strings } from 'app/i18n/strings';
import type { ThemeColors } from 'app/theme/theme';

/** One header for all steps of the backup. */
export const backupHeader = (colors: ThemeColors, navigation: HeaderNavigation) =>
  getOnboardingNavbarOptions(colors, navigation, strings('kelda.wallet.backup'));
