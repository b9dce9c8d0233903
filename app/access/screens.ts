import type { Screens } from 'app/shell/navigation/Screens';

export const accessScreens = {
  Login: () => import('./LoginScreen').then(m => m.LoginScreen),
  LockScreen: () => import('./LockScreen').then(m => m.LockScreen),
  RevealPrivateCredentialView: () =>
    import('./RevealPrivateCredentialView').then(m => m.RevealPrivateCredentialView),
} satisfies Screens;
