import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { KeyboardScrollView } from 'platform/keyboard';

interface FormPageProps {
  testID?: string;
  bodyTestID?: string;
  children: ReactNode;
  /** At the lower edge, or after the body where that is longer than the screen. */
  footer: ReactNode;
}

/** A form page that avoids the keyboard, with its main button in the footer. */
export function FormPage({ testID, bodyTestID, children, footer }: FormPageProps) {
  const { colors } = useTheme();
  const bottom = useBottomRoom();
  return (
    <KeyboardScrollView
      testID={testID}
      keyboardShouldPersistTaps="handled"
      style={{ backgroundColor: colors.background.default }}
      contentContainerStyle={[styles.content, { paddingBottom: space.xl + bottom }]}
    >
      <View testID={bodyTestID} style={styles.body}>
        {children}
      </View>
      {footer}
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    padding: space.xl,
    gap: space.l,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
  },
  body: { flexGrow: 1, gap: space.xl, paddingBottom: space.s },
});
