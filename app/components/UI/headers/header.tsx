import type { ReactElement } from 'react';
import { View, type TextStyle, type ViewStyle } from 'react-native';
import { colors as fixed, fontStyles, type ThemeColors } from 'app/theme/theme';
import type { HeaderOptions } from './headerControls';

/** `null` leaves a place empty. A place that is not named keeps the navigator's own content. */
interface HeaderParts extends Omit<HeaderOptions, 'title'> {
  /** Without them, the bar is the navigator's. */
  colors?: ThemeColors;
  title?: string | ReactElement | null;
  left?: ReactElement | null;
  right?: ReactElement | null;
}

/** A bar without a line or a shadow below it. */
export const flatBar = (backgroundColor: string): ViewStyle => ({
  backgroundColor,
  shadowColor: fixed.transparent,
  elevation: 0,
  borderBottomWidth: 0,
});

/** The title of a settings page and of whatever opens beside one. */
export const pageTitleStyle = (colors: ThemeColors): TextStyle => ({
  ...fontStyles.bold,
  fontSize: 16,
  fontWeight: '700',
  color: colors.text.default,
});

const place = (part: ReactElement | null) => () => part ?? <View />;

export const header = ({ colors, title, left, right, ...more }: HeaderParts): HeaderOptions => ({
  headerTitleAlign: 'center',
  ...(colors && {
    headerShadowVisible: false,
    headerStyle: flatBar(colors.background.default),
    headerTintColor: colors.primary.default,
    headerTitleStyle: { ...fontStyles.normal, fontSize: 20, color: colors.text.default },
  }),
  ...(typeof title === 'string' ? { title } : title !== undefined && { headerTitle: place(title) }),
  ...(left !== undefined && { headerLeft: place(left) }),
  ...(right !== undefined && { headerRight: place(right) }),
  ...more,
});
