import { useEffect, useRef, type ReactNode } from 'react';
import { Keyboard, type ScrollView, type ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView, KeyboardProvider } from 'react-native-keyboard-controller';

/** Stands once in the app root. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => (
  <KeyboardProvider>{children}</KeyboardProvider>
);

/** Scrolls a text field that is being typed in above the keyboard, and back to the top when the keyboard closes. */
export function KeyboardScroll(props: ScrollViewProps) {
  const scroll = useRef<ScrollView>(null);
  useEffect(() => {
    const closed = Keyboard.addListener('keyboardDidHide', () => scroll.current?.scrollTo({ y: 0 }));
    return () => closed.remove();
  }, []);
  return <KeyboardAwareScrollView ref={scroll as never} bottomOffset={24} {...props} />;
}
