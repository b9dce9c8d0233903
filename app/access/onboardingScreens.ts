import type { Screens } from 'app/shell/navigation/Screens';

/** From the first screen to a wallet whose phrase is safe. */
export const onboardingScreens = {
  Onboarding: () => import('./OnboardingScreen').then(m => m.OnboardingScreen),
  OnboardingCarousel: () => import('./OnboardingCarousel').then(m => m.OnboardingCarousel),
  EmailRegisterOnboarding: () => import('./EmailRegisterOnboarding').then(m => m.EmailRegisterOnboarding),
  AccountBackupStep1: () => import('./AccountBackupStep1').then(m => m.AccountBackupStep1),
  ChoosePassword: () => import('./ChoosePasswordScreen').then(m => m.ChoosePasswordScreen),
  ManualBackupStep1: () => import('./ManualBackupStep1').then(m => m.ManualBackupStep1),
  ManualBackupStep2: () => import('./ManualBackupStep2').then(m => m.ManualBackupStep2),
  ManualBackupStep3: () => import('./ManualBackupStep3').then(m => m.ManualBackupStep3),
  OptinMetrics: () => import('./OptinMetrics').then(m => m.OptinMetrics),
  ResetPassword: () => import('./ResetPasswordScreen').then(m => m.ResetPasswordScreen),
  EnterPasswordSimple: () => import('./EnterPasswordSimple').then(m => m.EnterPasswordSimple),
} satisfies Screens;
