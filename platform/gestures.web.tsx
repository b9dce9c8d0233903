import type { ComponentType } from 'react';
import { View, type ViewProps } from 'react-native';

/** A browser needs no root for gestures, and the first screen does not wait for their machinery. */
export const GestureRoot: ComponentType<ViewProps> = View;
