import type { Screens } from 'app/navigation/routeTypes';
import type { Session } from './account/session';
import type { QrScannerParams } from './scanner/QrScanResult';

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    LockScreen: { backgroundMode?: boolean } | undefined;
    RevealPrivateCredentialView: { privateCredentialName: 'seed_phrase' | 'private_key' };
    SingleEmailBoarding: { screen?: string } | undefined;
    ImportFromSeed: { session?: Session } | undefined;
    ChoosePassword: { previous_screen?: string } | undefined;
    AccountBackupStep1: { words?: string[] } | undefined;
    ManualBackupStep1: { words?: string[] } | undefined;
    ManualBackupStep2: { words?: string[]; steps?: string[] };
    ManualBackupStep3: { steps?: string[] } | undefined;
    OptinMetrics: { onContinue?: () => void } | undefined;
    EnterPasswordSimple: { onPasswordSet: (password: string) => void };
    QRScanner: QrScannerParams;
    ImportPrivateKeySuccess: { address?: string } | undefined;
  }
}

export const accessScreens = {
  Login: () => import('./login/LoginScreen').then(m => m.LoginScreen),
  LockScreen: () => import('./login/LockScreen').then(m => m.LockScreen),
  RevealPrivateCredentialView: () =>
    import('./reveal/RevealPrivateCredentialView').then(m => m.RevealPrivateCredentialView),
  Onboarding: () => import('./onboarding/OnboardingScreen').then(m => m.OnboardingScreen),
  OnboardingCarousel: () => import('./onboarding/OnboardingCarousel').then(m => m.OnboardingCarousel),
  EmailRegisterOnboarding: () =>
    import('./onboarding/EmailRegisterOnboarding').then(m => m.EmailRegisterOnboarding),
  SingleEmailBoarding: () => import('./account/SingleEmailBoarding').then(m => m.SingleEmailBoarding),
  AccountBackupStep1: () => import('./backup/AccountBackupStep1').then(m => m.AccountBackupStep1),
  ChoosePassword: () => import('./password/ChoosePasswordScreen').then(m => m.ChoosePasswordScreen),
  ManualBackupStep1: () => import('./backup/ManualBackupStep1').then(m => m.ManualBackupStep1),
  ManualBackupStep2: () => import('./backup/ManualBackupStep2').then(m => m.ManualBackupStep2),
  ManualBackupStep3: () => import('./backup/ManualBackupStep3').then(m => m.ManualBackupStep3),
  OptinMetrics: () => import('./onboarding/OptinMetrics').then(m => m.OptinMetrics),
  ResetPassword: () => import('./password/ResetPasswordScreen').then(m => m.ResetPasswordScreen),
  EnterPasswordSimple: () => import('./password/EnterPasswordSimple').then(m => m.EnterPasswordSimple),
  QRScanner: () => import('./scanner/QRScanner').then(m => m.QRScanner),
  ImportFromSeed: () => import('./importing/ImportFromSeed').then(m => m.ImportFromSeed),
  ImportPrivateKey: () => import('./importing/ImportPrivateKeyScreen').then(m => m.ImportPrivateKeyScreen),
  ImportPrivateKeySuccess: () =>
    import('./importing/ImportPrivateKeySuccess').then(m => m.ImportPrivateKeySuccess),
  ExtensionSync: () => import('./sync/ExtensionSync').then(m => m.ExtensionSync),
  SyncWithExtensionSuccess: () =>
    import('./sync/SyncWithExtensionSuccess').then(m => m.SyncWithExtensionSuccess),
} satisfies Screens;
