/*
 * Lays out a scrolling body followed by a row with a cancel and a confirm button. The parent owns
 * the decision: presses go out through callbacks, and `confirmed` comes back in to lock both
 * buttons and show a spinner in the confirm button. The buttons are part of the scrolled content,
 * so with a long body they are reached by scrolling.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import {
  Keyboard,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type ScrollView,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { strings } from 'app/i18n/strings';
import { baseStyles } from 'app/theme/theme';
import { KeyboardScrollView } from 'platform/keyboard';
import { useBottomRoom } from '../../hooks/useBottomRoom';
import { BusyButton } from './BusyButton';
import type { ButtonTypeName } from './buttonTypes';
import { ThemedButton } from './ThemedButton';

export interface ActionFrameProps {
  cancelText?: string;
  confirmText?: string;
  /**
   * Styles the confirm button, and `sign` also switches the cancel button to its signing variant.
   */
  confirmButtonMode?: ButtonTypeName;
  onCancelPress?: () => void;
  onConfirmPress?: () => void;
  /**
   * Makes the whole body tappable. The wrapper is not an accessibility element itself, so screen
   * readers still reach the children one by one.
   */
  onTouchablePress?: () => void;
  showCancelButton?: boolean;
  showConfirmButton?: boolean;
  /** The decision is being carried out. */
  confirmed?: boolean;
  /**
   * Blocks confirming alone, for instance while input is incomplete; cancel stays usable, unlike
   * with `confirmed`.
   */
  confirmDisabled?: boolean;
  cancelTestID?: string;
  confirmTestID?: string;
  /**
   * With the default `never`, a tap outside the field while the keyboard is open just closes it,
   * so a button needs a second tap.
   */
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps'];
  /**
   * Applied to the scroll view, not to the body inside it.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A scrolling body with cancel and confirm buttons. */
export function ActionFrame({
  cancelText = strings('action_view.cancel'),
  confirmText = strings('action_view.confirm'),
  confirmButtonMode = 'normal',
  onCancelPress,
  onConfirmPress,
  onTouchablePress,
  showCancelButton = true,
  showConfirmButton = true,
  confirmed = false,
  confirmDisabled,
  cancelTestID = '',
  confirmTestID = '',
  keyboardShouldPersistTaps = 'never',
  style,
  children,
}: ActionFrameProps) {
  const bottomRoom = useBottomRoom();
  const scroll = useRef<ScrollView>(null);
  useEffect(() => {
    // Returns to the top once the keyboard has gone. The listener hears the keyboard closing for
    // any field, not just for those in this frame.
    const closed = Keyboard.addListener('keyboardDidHide', () => scroll.current?.scrollTo({ y: 0 }));
    // Without this the listener would outlive the component.
    return () => closed.remove();
  }, []);
  // An unhandled tap on the body dismisses the keyboard.
  const body = <View style={styles.body}>{children}</View>;

  return (
    <View style={baseStyles.flexGrow}>
      <KeyboardScrollView
        ref={scroll as never}
        style={[baseStyles.flexGrow, style]}
        contentContainerStyle={[styles.content, { paddingBottom: bottomRoom }]}
        keyboardShouldPersistTaps={keyboardShouldPersistTaps}
      >
        {onTouchablePress ? (
          <TouchableWithoutFeedback onPress={onTouchablePress} accessible={false}>
            {body}
          </TouchableWithoutFeedback>
        ) : (
          body
        )}
        <View style={styles.actions}>
          {showCancelButton ? (
            <ThemedButton
              type={confirmButtonMode === 'sign' ? 'signingCancel' : 'cancel'}
              onPress={onCancelPress}
              disabled={confirmed}
              containerStyle={styles.button}
              testID={cancelTestID}
            >
              {cancelText}
            </ThemedButton>
          ) : null}
          {showConfirmButton ? (
            <BusyButton
              type={confirmButtonMode}
              label={confirmText}
              busy={confirmed}
              onPress={onConfirmPress}
              disabled={confirmed || !!confirmDisabled}
              containerStyle={styles.button}
              testID={confirmTestID}
            />
          ) : null}
        </View>
      </KeyboardScrollView>
    </View>
  );
}

/**
 * `content` and `body` both grow, which pushes the buttons to the bottom when the body is short.
 * `button` shares the row equally, so a single button takes its full width.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  body: { flexGrow: 1 },
  actions: { flexDirection: 'row', gap: 16, paddingVertical: 16, paddingHorizontal: 24 },
  button: { flex: 1 },
});
