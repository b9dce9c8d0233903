import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { AboveKeyboardProps, KeyboardScroller } from './keyboard';

export type { AboveKeyboardProps, KeyboardScroller };

/** A browser keeps the field in view by itself. */
export { ScrollView as KeyboardScrollView } from 'react-native';

export const AboveKeyboard = ({ inset: _inset, ...view }: AboveKeyboardProps): ReactNode => (
  <View {...view} />
);

export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;
