import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** A small picture of what a view shows, or null where that cannot be had. */
export async function pagePicture(view: RefObject<View | null>): Promise<string | null> {
  try {
    return await captureRef(view, { format: 'jpg', quality: 0.2, result: 'tmpfile' });
  } catch {
    return null;
  }
}
