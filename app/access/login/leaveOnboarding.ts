import { AppLogger } from 'app/engine/AppLogger';
import { resetTo } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { findEntryRoute } from './findEntryRoute';

/** Goes back, or to the first screen where there is nothing to go back to. True for the phone's back button. */
export function leaveOnboarding(navigation: Pick<ScreenProps['navigation'], 'canGoBack' | 'goBack'>): true {
  if (navigation.canGoBack()) navigation.goBack();
  else findEntryRoute().then(resetTo, AppLogger.error);
  return true;
}
