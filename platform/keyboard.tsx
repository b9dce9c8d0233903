import type { ComponentProps, ComponentRef, ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import { KeyboardAwareScrollView, useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

export { KeyboardProvider } from 'react-native-keyboard-controller';

/** The edge of a field, and the line of help or a button below it. */
const BELOW_CARET = 96;

/** Scrolls the field that is typed into above the keyboard. */
export const KeyboardScrollView = (props: ComponentProps<typeof KeyboardAwareScrollView>): ReactNode => (
  <KeyboardAwareScrollView bottomOffset={BELOW_CARET} {...props} />
);

/** What the `ref` of a `KeyboardScrollView` holds. */
export type KeyboardScroller = ComponentRef<typeof KeyboardAwareScrollView>;

export interface AboveKeyboardProps extends ViewProps {
  /** The room that its content already leaves for the phone's lower edge, which the keyboard covers. */
  inset?: number;
}

/**
 * Keeps the content of a view that ends at the screen's lower edge above the keyboard. The app draws edge to edge, so
 * the system does not resize it, and React Native's `KeyboardAvoidingView` mishandles headers and modals.
 */
export function AboveKeyboard({ inset = 0, style, ...view }: AboveKeyboardProps): ReactNode {
  const { height } = useReanimatedKeyboardAnimation();
  // `height` is negative while the keyboard is open.
  const room = useAnimatedStyle(() => ({ paddingBottom: Math.max(0, -height.value - inset) }));
  return <Animated.View {...view} style={[style, room]} />;
}
