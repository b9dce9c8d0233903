import { useEffect, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ActionFrameProps } from 'app/components/UI/buttons/ActionFrame';
import { BusyButton } from 'app/components/UI/buttons/BusyButton';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';

/**
 * So long after all is shown, confirming is still disabled: a page could else put "Confirm" under the user's finger, by
 * the time of its request or by a token that is slow to tell what it is.
 */
const READING_TIME = 600;

interface ApprovalFrameProps extends Pick<
  ActionFrameProps,
  | 'cancelText'
  | 'confirmText'
  | 'onCancelPress'
  | 'onConfirmPress'
  | 'confirmed'
  | 'confirmDisabled'
  | 'cancelTestID'
  | 'confirmTestID'
  | 'children'
> {
  testID?: string;
  /** A warning that stays visible above the buttons. */
  notice?: ReactNode;
}

/** The body of a request, which scrolls, above its two buttons, which stay in sight. */
export function ApprovalFrame({
  cancelText = strings('action_view.cancel'),
  confirmText = strings('action_view.confirm'),
  confirmed = false,
  ...props
}: ApprovalFrameProps) {
  const [isSeen, setSeen] = useState(false);
  const isComplete = isSeen || !props.confirmDisabled;
  useEffect(() => {
    if (!isComplete) return;
    const timer = setTimeout(() => setSeen(true), READING_TIME);
    return () => clearTimeout(timer);
  }, [isComplete]);

  return (
    <View testID={props.testID} style={styles.shrink}>
      <ScrollView style={styles.shrink} keyboardShouldPersistTaps="handled">
        <View style={[styles.body, confirmed && styles.untouchable]}>{props.children}</View>
      </ScrollView>
      <View style={styles.footer}>
        {props.notice}
        <View style={styles.buttons}>
          <ThemedButton
            type="cancel"
            testID={props.cancelTestID}
            disabled={confirmed}
            onPress={props.onCancelPress}
            containerStyle={styles.button}
          >
            {cancelText}
          </ThemedButton>
          <BusyButton
            type="confirm"
            testID={props.confirmTestID}
            label={confirmText}
            busy={confirmed}
            disabled={!isSeen || confirmed || props.confirmDisabled}
            onPress={props.onConfirmPress}
            containerStyle={styles.button}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  shrink: { flexShrink: 1 },
  body: { gap: space.m, paddingHorizontal: space.l, paddingTop: space.xs },
  untouchable: { pointerEvents: 'none' },
  footer: { gap: space.s, paddingHorizontal: space.l, paddingTop: space.m },
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
});
