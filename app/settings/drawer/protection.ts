import { isZero } from 'app/engine/numbers';
import type { RootState } from 'app/store/RootState';
import { collectiblesSelector } from 'app/store/slices/collectibles';

/** Where the user is busy protecting the wallet, or reads about it. */
const protectingRoutes = [
  'SetPasswordFlow',
  'ChoosePassword',
  'AccountBackupStep1',
  'AccountBackupStep1B',
  'ManualBackupStep1',
  'ManualBackupStep2',
  'ManualBackupStep3',
  'Webview',
  'SimpleWebview',
];

const isProtected = ({ user }: RootState) => user.passwordSet && user.seedphraseBackedUp;

export const isLockScreenUp = ({ navigation }: RootState): boolean => navigation.currentRoute === 'LockScreen';

/** Neither a reminder nor a link from outside may come between now. */
export const mustNotDisturb = (state: RootState): boolean =>
  isLockScreenUp(state) || (!isProtected(state) && protectingRoutes.includes(state.navigation.currentRoute));

/** A wallet without a password needs protecting at once; one without a backup as soon as it holds something. */
export function needsProtecting(state: RootState, getFiatBalance: () => number): boolean {
  if (isProtected(state) || mustNotDisturb(state)) return false;
  const { TokensController, TokenBalancesController } = state.engine.backgroundState;
  return (
    !state.user.passwordSet ||
    TokensController.tokens.some(({ address }) => !isZero(TokenBalancesController.contractBalances[address] ?? '0')) ||
    collectiblesSelector(state).length > 0 ||
    getFiatBalance() > 0
  );
}
