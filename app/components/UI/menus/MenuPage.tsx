import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import { AboveKeyboard, KeyboardScrollView } from 'platform/keyboard';
import { useBottomRoom } from '../../hooks/useBottomRoom';

export interface MenuPageProps {
  testID?: string;
  /** Stays in view below the content. */
  footer?: ReactNode;
  /** The content is a list that scrolls by itself. */
  isList?: boolean;
  children?: ReactNode;
}

/** A page of groups or fields, which ends above the tab bar or the phone's own bar. */
export function MenuPage({ testID, footer, isList, children }: MenuPageProps) {
  const { colors } = useTheme();
  const bar = useBottomRoom();
  return (
    <AboveKeyboard
      testID={testID}
      inset={bar}
      style={[baseStyles.flexGrow, { backgroundColor: colors.background.default }]}
    >
      {isList ? (
        <View style={baseStyles.flexGrow}>{children}</View>
      ) : (
        <KeyboardScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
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
