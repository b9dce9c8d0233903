import type { RefObject } from 'react';
import type { View } from 'react-native';

/** A browser lets nobody look into a frame. */
export const pagePicture = async (_view: RefObject<View | null>): Promise<string | null> => null;
