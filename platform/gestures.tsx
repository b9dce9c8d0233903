import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Stands around everything that listens to fingers. */
export const GestureRoot: ComponentType<ViewProps> = GestureHandlerRootView;
