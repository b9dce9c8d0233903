import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export const KeyboardRoot = ({ children }: { children: ReactNode }) => children;

/** A browser keeps the field that is being typed in visible by itself. */
export const KeyboardScroll = (props: ScrollViewProps) => <ScrollView {...props} />;
