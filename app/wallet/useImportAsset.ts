import { useState } from 'react';
import { Analytics } from 'app/analytics/Analytics';
import { ANALYTICS_EVENT_OPTS } from 'app/analytics/analyticsEvents';
import { afterInteractions } from 'app/navigation/afterInteractions';
import type { ScreenNavigation } from 'app/navigation/routeTypes';

const events = {
  token: ANALYTICS_EVENT_OPTS.WALLET_ADD_TOKENS,
  collectible: ANALYTICS_EVENT_OPTS.WALLET_ADD_COLLECTIBLES,
};

/** For the button that opens the import screen. It is disabled until that screen has opened. */
export function useImportAsset(navigation: ScreenNavigation, assetType: keyof typeof events) {
  const [disabled, setDisabled] = useState(false);
  const onPress = () => {
    setDisabled(true);
    // A second tap that slips through stays on the same screen.
    navigation.navigate('AddAsset', { assetType });
    afterInteractions(() => {
      Analytics.trackEvent(events[assetType]);
      setDisabled(false);
    });
  };
  return { disabled, onPress };
}
