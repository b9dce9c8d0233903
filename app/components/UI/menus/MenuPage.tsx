import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { space } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import { AboveKeyboard, KeyboardScrollView, type KeyboardScroller } from 'platform/keyboard';
import { useBottomRoom } from '../../hooks/useBottomRoom';

interface MenuPageProps {
  testID?: string;
  /** Stays in view below the content. */
  footer?: ReactNode;
  /** The content is a list that scrolls by itself. */
  isList?: boolean;
  /** Scrolls to its last row once it has opened. */
  opensAtEnd?: boolean;
  children?: ReactNode;
}

/** A page of groups or fields, which ends above the tab bar or the phone's own bar. */
export function MenuPage({ testID, footer, isList, opensAtEnd, children }: MenuPageProps) {
  const { colors } = useTheme();
  const bar = useBottomRoom();
  const scroller = useRef<KeyboardScroller>(null);
  const isEndDue = useRef(opensAtEnd);
  const onContentSize = (_width: number, height: number) => {
    if (!isEndDue.current || !height) return;
    isEndDue.current = false;
    afterInteractions(() => scroller.current?.scrollToEnd());
  };
  return (
    <AboveKeyboard
      testID={testID}
      inset={bar}
      style={[baseStyles.flexGrow, { backgroundColor: colors.background.default }]}
    >
      {isList ? (
        <View style={baseStyles.flexGrow}>{children}</View>
      ) : (
        <KeyboardScrollView
          ref={scroller}
          onContentSizeChange={onContentSize}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </KeyboardScrollView>
      )}
      {footer ? <View style={styles.footer}>{footer}</View> : null}
      <View style={{ height: bar }} />
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.l, padding: space.l, paddingTop: space.s },
  footer: { padding: space.l },
});
