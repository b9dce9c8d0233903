/*
 * Draws a card with the caller's content above a cancel and a confirm button, and keeps no state
 * of its own. Presses go to the caller's handlers, and nothing here hides the card afterwards.
 * `ConfirmCancelModal` puts this view in a `BottomSheet` and passes the props on.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { strings } from 'app/i18n/strings';
import { useLocale } from 'app/i18n/useLocale';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { ButtonTypeName } from '../buttons/buttonTypes';
import { ThemedButton } from '../buttons/ThemedButton';

export interface ConfirmCancelViewProps {
  /**
   * Laid out in a row, so several children stand side by side unless one view wraps them.
   */
  children?: ReactNode;
  cancelText?: string;
  confirmText?: string;
  cancelButtonMode?: ButtonTypeName;
  confirmButtonMode?: ButtonTypeName;
  /**
   * A disabled button keeps its place in the card; `displayCancelButton` and
   * `displayConfirmButton` take theirs out of it.
   */
  cancelButtonDisabled?: boolean;
  confirmDisabled?: boolean;
  displayCancelButton?: boolean;
  displayConfirmButton?: boolean;
  onCancelPress?: () => void;
  onConfirmPress?: () => void;
  cancelTestID?: string;
  confirmTestID?: string;
  /** One button above the other. */
  verticalButtons?: boolean;
  /**
   * This style and the three below come after the view's own and win over them.
   * `ConfirmCancelModal` uses this one to set the side margins to 0.
   */
  viewWrapperStyle?: StyleProp<ViewStyle>;
  viewContainerStyle?: StyleProp<ViewStyle>;
  childrenContainerStyle?: StyleProp<ViewStyle>;
  actionContainerStyle?: StyleProp<ViewStyle>;
}

/** A card that asks to go on or to turn back. */
export function ConfirmCancelView({
  children,
  cancelText = strings('action_view.cancel'),
  confirmText = strings('action_view.confirm'),
  cancelButtonMode = 'neutral',
  confirmButtonMode = 'warning',
  cancelButtonDisabled = false,
  confirmDisabled = false,
  displayCancelButton = true,
  displayConfirmButton = true,
  onCancelPress,
  onConfirmPress,
  cancelTestID = '',
  confirmTestID = '',
  verticalButtons = false,
  viewWrapperStyle,
  viewContainerStyle,
  childrenContainerStyle,
  actionContainerStyle,
}: ConfirmCancelViewProps) {
  const { colors } = useTheme();
  // The default button texts are looked up at each render, so they can follow a change of language
  // only when the view renders again. The hook's result is not needed.
  useLocale();
  // In a row `flex: 1` gives both buttons equal widths, and a lone button the whole width. In a
  // column it would act on the height instead, so it is left out.
  const buttonStyle = [styles.button, !verticalButtons && styles.share];

  return (
    <View style={[styles.wrapper, viewWrapperStyle]}>
      <View style={[styles.card, { backgroundColor: colors.background.default }, viewContainerStyle]}>
        <View style={[styles.body, childrenContainerStyle]}>{children}</View>
        <View
          style={[
            verticalButtons ? styles.column : [styles.row, { borderColor: colors.border.muted }],
            actionContainerStyle,
          ]}
        >
          {displayCancelButton ? (
            <ThemedButton
              type={cancelButtonMode}
              onPress={onCancelPress}
              disabled={cancelButtonDisabled}
              containerStyle={buttonStyle}
              testID={cancelTestID}
            >
              {cancelText}
            </ThemedButton>
          ) : null}
          {displayConfirmButton ? (
            <ThemedButton
              type={confirmButtonMode}
              onPress={onConfirmPress}
              disabled={confirmDisabled}
              containerStyle={buttonStyle}
              testID={confirmTestID}
            >
              {confirmText}
            </ThemedButton>
          ) : null}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { alignItems: 'center', marginHorizontal: space.xl },
  card: { width: '100%', borderRadius: 10 },
  body: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  row: { flexDirection: 'row', borderTopWidth: 1, padding: space.s },
  column: { padding: space.s },
  button: { margin: space.s },
  share: { flex: 1 },
});
