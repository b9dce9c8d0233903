import type { HeaderNavigation } from 'app/components/UI/headerControls';
import { getOnboardingNavbarOptions } from 'app/components/UI/navbarOptions';
import type { ThemeColors } from 'app/components/UI/theme';
import { strings } from 'app/i18n/strings';

/** One header for all steps of the backup. */
export const backupHeader = (colors: ThemeColors, navigation: HeaderNavigation) =>
  getOnboardingNavbarOptions(undefined, undefined, colors, navigation, strings('kelda.wallet.backup'));
