import { ClipboardHelper } from 'app/components/ClipboardHelper';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { navigationRef } from 'app/navigation/navigation';
import { setLockTime } from 'app/store/slices/settings';
import { store } from 'app/store/store';
import { submitTransaction } from 'app/transactions/submitTransaction';
import { screens } from '../navigation/allScreens';
import { jumpToScreen } from './jumpToScreen';
import { watchScreens } from './watchScreens';

/** The app internals that the Android bundle test needs in addition to those of testDoors.ts. */
export const insideApp = {
  AppLogger,
  ClipboardHelper,
  Engine,
  navigationRef,
  store,
  setLockTime,
  submitTransaction,
  screens,
  jumpToScreen,
  watchScreens,
};
