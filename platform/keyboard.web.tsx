import type { ReactNode } from 'react';

/** A browser keeps the field in view by itself. */
export { ScrollView as KeyboardScrollView } from 'react-native';

export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;
