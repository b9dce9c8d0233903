import type { Screens } from 'app/shell/navigation/Screens';

/** From the first screen to a wallet whose phrase is safe. */
export const onboardingScreens = {
  Onboarding: () => import('./OnboardingScreen').then(m => m.OnboardingScreen),
  OnboardingCarousel: () => import('./OnboardingCarousel').then(m => m.OnboardingCarousel),
  EmailRegisterOnboarding: () => import('./EmailRegisterOnboarding').then(m => m.EmailRegisterOnboarding),
  AccountBackupStep1: () => import('./AccountBackupStep1').then(m => m.AccountBackupStep1),
} satisfies Screens;
