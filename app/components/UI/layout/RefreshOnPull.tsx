/*
 * Draws the platform's pull-to-refresh control in the theme's colours and with a translated label.
 * These three props follow the spread, so nothing passed in can replace them.
 */
import { strings } from 'app/i18n/strings';
import { useTheme } from 'app/theme/theme';
import { PullToRefresh, type PullToRefreshProps } from 'platform/pullToRefresh';

/** Every list's `refreshControl`, on the phone and in the browser. */
export function RefreshOnPull(props: Omit<PullToRefreshProps, 'color' | 'backgroundColor' | 'label'>) {
  const { colors } = useTheme();
  return (
    <PullToRefresh
      {...props}
      color={colors.primary.default}
      backgroundColor={colors.background.alternative}
      label={strings('controls.refresh')}
    />
  );
}
