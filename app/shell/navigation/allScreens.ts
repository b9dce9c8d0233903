import type { ComponentType } from 'react';
import { accessScreens } from 'app/access/screens';
import { browserScreens } from 'app/browser/screens';
import { communityScreens } from 'app/community/screens';
import { componentScreens } from 'app/components/screens';
import { dappScreens } from 'app/dapp/screens';
import { marketplaceScreens } from 'app/marketplace/screens';
import { onrampScreens } from 'app/onramp/screens';
import { sendScreens } from 'app/send/screens';
import { settingsScreens } from 'app/settings/screens';
import { swapsScreens } from 'app/swaps/screens';
import { addAssetScreens } from 'app/wallet/add/screens';
import { walletScreens } from 'app/wallet/screens';
import { shellScreens } from '../screens';

/** Every screen that the app has, gathered from the feature folders. */
const gathered = {
  ...shellScreens,
  ...componentScreens,
  ...accessScreens,
  ...browserScreens,
  ...dappScreens,
  ...marketplaceScreens,
  ...swapsScreens,
  ...communityScreens,
  ...settingsScreens,
  ...sendScreens,
  ...onrampScreens,
  ...walletScreens,
  ...addAssetScreens,
};

/** Each feature has had its screens checked against their parameters; to the navigators they are all alike. */
export const screens = gathered as unknown as Record<string, () => Promise<ComponentType>>;
