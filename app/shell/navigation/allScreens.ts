import { componentScreens } from 'app/components/screens';
import { shellScreens } from '../screens';
import type { Screens } from './Screens';

/** Every screen that the app has, gathered from the feature folders. */
export const screens: Screens = { ...shellScreens, ...componentScreens };
