import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** The root view that all gesture handlers must be inside. */
export const GestureRoot: ComponentType<ViewProps> = GestureHandlerRootView;
