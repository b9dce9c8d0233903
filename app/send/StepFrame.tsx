import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BusyButton } from 'app/components/UI/buttons/BusyButton';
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
  ...button
}: {
  text: string;
  /** Shows that work is in progress. */
  busy: boolean;
  disabled: boolean;
  onPress: () => void;
  testID: string;
}) => <BusyButton type="confirm" label={text} busy={busy} disabled={disabled || busy} {...button} />;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingVertical: space.l },
  footer: { paddingHorizontal: space.l, paddingTop: space.m, gap: space.s },
});
