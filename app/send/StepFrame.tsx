import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Spinner } from 'app/components/UI/status/Spinner';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { AboveKeyboard, KeyboardScrollView } from 'platform/keyboard';

interface StepFrameProps {
  testID: string;
  children: ReactNode;
  /** Stays in sight above the keyboard. */
  footer?: ReactNode;
  scrollRef?: ComponentProps<typeof KeyboardScrollView>['ref'];
}

/** The layout of one step: scrolling content above a footer with the main button. */
export function StepFrame({ testID, children, footer, scrollRef }: StepFrameProps) {
  const { colors } = useTheme();
  const insets = useSafeAreaInsets();
  return (
    <AboveKeyboard
      inset={insets.bottom}
      testID={testID}
      style={[styles.fill, { backgroundColor: colors.background.default }]}
    >
      <KeyboardScrollView
        ref={scrollRef}
        keyboardShouldPersistTaps="handled"
        style={styles.fill}
        contentContainerStyle={styles.content}
      >
        {children}
      </KeyboardScrollView>
      {footer ? (
        <View style={[styles.footer, { paddingBottom: insets.bottom + space.l }]}>{footer}</View>
      ) : null}
    </AboveKeyboard>
  );
}

/** The main button of a step. */
export const NextButton = ({
  text,
  busy,
  disabled,
  onPress,
  testID,
}: {
  text: string;
  /** Shows that work is in progress. */
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
  testID: string;
}) => {
  const { colors } = useTheme();
  return (
    <ThemedButton
      type="confirm"
      testID={testID}
      accessibilityLabel={text}
      accessibilityState={{ busy }}
      disabled={disabled || busy}
      onPress={onPress}
    >
      {busy ? <Spinner size="small" color={colors.primary.inverse} /> : text}
    </ThemedButton>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingVertical: space.l },
  footer: { paddingHorizontal: space.l, paddingTop: space.m, gap: space.s },
});
