import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ReactNode, RefObject } from 'react';
import {
  Keyboard,
  Pressable,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { track } from 'app/analytics/track';
import { strings } from 'app/i18n/strings';
import { touchTarget } from 'app/theme/scale';
import { fontStyles, useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';
import type { IconName } from '../pictures/iconNames';

/** What a screen hands to `navigation.setOptions`. A field that is left out keeps the navigator's own. */
export type HeaderOptions = StackNavigationOptions;

/** What headers ask of the screen's navigator. */
export interface HeaderNavigation {
  pop?: () => void;
  goBack?: () => void;
  getParent?: () => HeaderNavigation | undefined;
}

export interface HeaderRoute<Params = unknown> {
  name?: string;
  params?: Params;
}

export type DrawerReference = RefObject<{ showDrawer?: () => void } | null> | null | undefined;

export const pop = (navigation?: HeaderNavigation) => (navigation?.pop ?? navigation?.goBack)?.();

/** Closes the whole flow that the screen belongs to. */
export const popParent = (navigation: HeaderNavigation) => pop(navigation.getParent?.());

export function openDrawer(drawerRef: DrawerReference) {
  Keyboard.dismiss();
  drawerRef?.current?.showDrawer?.();
}

interface HeaderButtonProps {
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

function HeaderButton({ label, onPress, disabled, testID, style, children }: HeaderButtonProps) {
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, { opacity: disabled ? 0.3 : pressed ? 0.5 : 1 }, style]}
    >
      {children}
    </Pressable>
  );
}

interface GlyphButtonProps extends Omit<HeaderButtonProps, 'children'> {
  name: IconName;
  size?: number;
  color?: string;
}

export function GlyphButton({ name, size = 24, color, ...button }: GlyphButtonProps) {
  const { colors } = useTheme();
  return (
    <HeaderButton {...button}>
      <Icon name={name} size={size} color={color ?? colors.primary.default} />
    </HeaderButton>
  );
}

type Press = Pick<GlyphButtonProps, 'onPress' | 'testID' | 'style' | 'color' | 'size'>;

export const BackArrow = (props: Press) => (
  <GlyphButton name="md-arrow-back" label={strings('navigation.back')} {...props} />
);
export const BackPicture = (props: Press) => (
  <GlyphButton name="chevron-back" label={strings('navigation.back')} size={28} {...props} />
);
export const CloseGlyph = (props: Press) => (
  <GlyphButton name="ios-close" label={strings('navigation.close')} size={38} {...props} />
);
export const ShareGlyph = (props: Press) => (
  <GlyphButton name="share-variant" label={strings('controls.share')} {...props} />
);

/** Opens the side drawer. */
export const MenuGlyph = ({ drawerRef, ...props }: Press & { drawerRef: DrawerReference }) => (
  <GlyphButton
    name="md-menu"
    label={strings('controls.menu')}
    onPress={() => {
      openDrawer(drawerRef);
      track('COMMON_TAPS_HAMBURGER_MENU');
    }}
    {...props}
  />
);

interface TextButtonProps extends Omit<HeaderButtonProps, 'label' | 'children'> {
  text: string;
  /** The platform's own text size in place of 14. */
  plain?: boolean;
}

export function TextButton({ text, plain, ...button }: TextButtonProps) {
  const { colors } = useTheme();
  return (
    <HeaderButton label={text} {...button}>
      <Text style={[{ color: colors.primary.default }, !plain && styles.text]}>{text}</Text>
    </HeaderButton>
  );
}

/** A title drawn by us, for headers whose title is more than a plain text. */
export function TitleText({ children, style }: { children?: string; style?: StyleProp<TextStyle> }) {
  const { colors } = useTheme();
  return (
    <View style={styles.title}>
      <Text
        accessibilityRole="header"
        numberOfLines={1}
        style={[styles.titleText, { color: colors.text.default }, style]}
      >
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: touchTarget,
    minHeight: touchTarget,
    borderRadius: touchTarget / 2,
    paddingHorizontal: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { ...fontStyles.normal, fontSize: 14 },
  title: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  titleText: { ...fontStyles.normal, fontSize: 20, textAlign: 'center' },
});
