import { useState } from 'react';
import { track } from 'app/analytics/track';
import { afterInteractions } from 'app/navigation/afterInteractions';
import type { ScreenNavigation } from 'app/navigation/routeTypes';

const events = { token: 'WALLET_ADD_TOKENS', collectible: 'WALLET_ADD_COLLECTIBLES' } as const;

/** For the button that opens the import screen. It is disabled until that screen has opened. */
export function useImportAsset(navigation: ScreenNavigation, assetType: keyof typeof events) {
  const [disabled, setDisabled] = useState(false);
  const onPress = () => {
    setDisabled(true);
    // A second tap that slips through stays on the same screen.
    navigation.navigate('AddAsset', { assetType });
    track(events[assetType]);
    afterInteractions(() => setDisabled(false));
  };
  return { disabled, onPress };
}
