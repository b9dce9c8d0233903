import { createContext, useContext, type ReactNode } from 'react';
import {
  Animated,
  StyleSheet,
  Text,
  View,
  useWindowDimensions,
  type GestureResponderHandlers,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { strings } from 'app/i18n/strings';
import { radius, shadow, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { AboveKeyboard } from 'platform/keyboard';
import { IconButton } from '../buttons/IconButton';
import { AppModal } from './AppModal';
import { Backdrop } from './Backdrop';
import { ToastHost } from './Toast';
import { useSlidingPanel } from './useSlidingPanel';

export interface BottomSheetProps {
  isVisible: boolean;
  /** Asked by a tap beside the sheet, a swipe down, the back button, Escape and the closing cross. */
  onClose: () => void;
  /** Takes the back button and Escape in place of `onClose`, also where the sheet is not dismissable. */
  onBack?: () => void;
  title?: string;
  /** Off for a sheet that must be answered: then only its own buttons close it. */
  dismissable?: boolean;
  /** Takes the whole height that there is, for lists whose length changes. */
  tall?: boolean;
  /** Called once the sheet is gone from the screen. */
  onHidden?: () => void;
  style?: StyleProp<ViewStyle>;
  /** The handle's and the title's are this with "-dragger" and "-title". */
  testID?: string;
  children?: ReactNode;
}

/** For a header of the content's own, so that the sheet can be pulled down by it. */
export const SheetDragContext = createContext<GestureResponderHandlers>({});

/** The one panel that rises from the lower edge, for choices and short tasks above a screen. */
export function BottomSheet({
  isVisible,
  onClose,
  onBack,
  title,
  dismissable = true,
  tall = false,
  onHidden,
  style,
  testID,
  children,
}: BottomSheetProps) {
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  const insets = useContext(SafeAreaInsetsContext);
  const { mounted, shown, dragged, panHandlers } = useSlidingPanel({
    isVisible,
    canPull: dismissable,
    onClose,
    onHidden,
  });

  if (!mounted) return null;
  const close = dismissable ? onClose : undefined;
  const above = (insets?.top ?? 0) + space.xxl;

  return (
    <AppModal onRequestClose={onBack ?? close}>
      <AboveKeyboard inset={insets?.bottom} style={[styles.screen, { paddingTop: above }]}>
        <Backdrop shown={shown} onPress={close} />
        <Animated.View
          testID={testID}
          accessibilityViewIsModal
          aria-label={title}
          style={[
            styles.sheet,
            shadow.sheet,
            { backgroundColor: colors.background.default },
            tall ? styles.fill : styles.shrink,
            {
              transform: [
                {
                  translateY: Animated.add(
                    shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }),
                    dragged,
                  ),
                },
              ],
            },
          ]}
        >
          <View {...panHandlers} style={styles.grip}>
            {dismissable ? (
              <View
                testID={testID && `${testID}-dragger`}
                style={[styles.handle, { backgroundColor: colors.border.muted }]}
              />
            ) : null}
            {title ? (
              <View style={styles.header}>
                <Text
                  testID={testID && `${testID}-title`}
                  accessibilityRole="header"
                  style={[typography.heading, styles.fill, { color: colors.text.default }]}
                >
                  {title}
                </Text>
                {dismissable ? (
                  <IconButton
                    name="close"
                    label={strings('navigation.close')}
                    onPress={onClose}
                    style={styles.cross}
                  />
                ) : null}
              </View>
            ) : null}
          </View>
          <View
            style={[
              tall ? styles.fill : styles.shrink,
              { paddingBottom: (insets?.bottom ?? 0) + space.l },
              style,
            ]}
          >
            <SheetDragContext value={panHandlers}>{children}</SheetDragContext>
          </View>
        </Animated.View>
      </AboveKeyboard>
      <ToastHost atTop />
    </AppModal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  sheet: {
    width: '100%',
    maxWidth: 560,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    overflow: 'hidden',
  },
  // Pulling with a mouse must not select the title.
  grip: { userSelect: 'none' } as ViewStyle,
  handle: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    borderRadius: 2,
    marginTop: space.s,
    marginBottom: space.s,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingLeft: space.xl,
    paddingRight: space.m,
  },
  cross: { marginVertical: -space.xs },
});
