import { LoginScreen } from 'app/access/login/LoginScreen';
import { OnboardingCarousel } from 'app/access/onboarding/OnboardingCarousel';
import { OnboardingScreen } from 'app/access/onboarding/OnboardingScreen';
import { EngineStateSync } from 'app/store/EngineStateSync';

/**
 * What is loaded by `import()` before the first button. Nobody calls this: being named here is what puts them into
 * the browser's entry file, so that a start does not need the common file, and evaluates none of them.
 */
export const firstScreens = () => [EngineStateSync, LoginScreen, OnboardingCarousel, OnboardingScreen];
