import { LoginScreen } from 'app/access/login/LoginScreen';
import { OnboardingCarousel } from 'app/access/onboarding/OnboardingCarousel';
import { OnboardingScreen } from 'app/access/onboarding/OnboardingScreen';
import { EngineStateSync } from 'app/store/EngineStateSync';

/**
 * The modules that are loaded by `import()` before the first screen is usable. This function is never called: referring
 * to them here puts them into the browser's entry bundle, without evaluating them, so that start-up does not need the
 * common chunk.
 */
export const firstScreens = () => [EngineStateSync, LoginScreen, OnboardingCarousel, OnboardingScreen];
