import { accessScreens } from 'app/access/screens';
import { communityScreens } from 'app/community/screens';
import { componentScreens } from 'app/components/screens';
import { onrampScreens } from 'app/onramp/screens';
import { sendScreens } from 'app/send/screens';
import { serviceScreens } from 'app/service/screens';
import { settingsScreens } from 'app/settings/screens';
import { addAssetScreens } from 'app/wallet/add/screens';
import { walletScreens } from 'app/wallet/screens';
import { shellScreens } from '../screens';
import type { Screens } from './Screens';

/** Every screen that the app has, gathered from the feature folders. */
export const screens: Screens = {
  ...shellScreens,
  ...componentScreens,
  ...accessScreens,
  ...serviceScreens,
  ...communityScreens,
  ...settingsScreens,
  ...sendScreens,
  ...onrampScreens,
  ...walletScreens,
  ...addAssetScreens,
};
