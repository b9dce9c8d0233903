import { useState } from 'react';
import type { ScreenProps } from 'app/access/ScreenProps';
import { afterInteractions } from 'app/components/hooks/afterInteractions';
import { Analytics } from 'app/components/UI/Analytics';
import { ANALYTICS_EVENT_OPTS } from 'app/components/UI/analyticsEvents';

const events = {
  token: ANALYTICS_EVENT_OPTS.WALLET_ADD_TOKENS,
  collectible: ANALYTICS_EVENT_OPTS.WALLET_ADD_COLLECTIBLES,
};

/** For the button that opens the import screen: it rests until that screen is there. */
export function useImportAsset(navigation: ScreenProps['navigation'], assetType: keyof typeof events) {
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
