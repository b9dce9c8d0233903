import type { TextStyle, ViewStyle } from 'react-native';
import { fontStyles, type ThemeColors } from 'app/theme/theme';

const baseText: TextStyle = { fontSize: 14, textAlign: 'center', ...fontStyles.bold };
const baseContainer: ViewStyle = { padding: 15, borderRadius: 100, justifyContent: 'center' };

const clear: ViewStyle = { backgroundColor: 'transparent', borderWidth: 0, borderColor: 'transparent' };
const fill = (backgroundColor: string): ViewStyle => ({ backgroundColor });
const outline = (borderColor: string, backgroundColor?: string): ViewStyle =>
  backgroundColor ? { borderWidth: 1, borderColor, backgroundColor } : { borderWidth: 1, borderColor };

type Look = [text: TextStyle, container: ViewStyle];

const looks = {
  orange: c => [{ color: c.secondary.default }, outline(c.secondary.default)],
  blue: c => [{ color: c.primary.inverse }, fill(c.primary.default)],
  confirm: c => [{ color: c.primary.inverse }, { ...fill(c.primary.default), minHeight: 50 }],
  inverse: c => [{ color: c.primary.default }, fill(c.primary.inverse)],
  'inverse-transparent': c => [{ color: c.primary.inverse }, clear],
  normal: c => [{ color: c.primary.default }, outline(c.primary.default, c.background.default)],
  'rounded-normal': c => [
    { color: c.primary.default },
    { ...outline(c.primary.default, c.background.default), padding: 8 },
  ],
  cancel: c => [{ color: c.text.alternative }, outline(c.text.alternative, c.background.default)],
  signingCancel: c => [{ color: c.primary.default }, outline(c.primary.default, c.background.default)],
  transparent: c => [{ color: c.overlay.inverse, ...fontStyles.bold }, clear],
  'transparent-blue': c => [{ color: c.primary.default }, clear],
  warning: c => [{ color: c.error.inverse }, fill(c.error.default)],
  'warning-empty': c => [{ color: c.error.default }, clear],
  info: c => [{ color: c.primary.default }, outline(c.primary.default, c.background.default)],
  neutral: c => [{ color: c.text.alternative }, outline(c.text.alternative, c.background.default)],
  danger: c => [{ color: c.primary.inverse }, outline(c.error.default, c.error.default)],
  sign: c => [{ color: c.primary.inverse }, outline(c.primary.default, c.primary.default)],
  onOverlay: c => [
    { color: c.overlay.inverse, fontSize: 18, ...fontStyles.bold },
    outline(c.overlay.inverse),
  ],
} satisfies Record<string, (colors: ThemeColors) => Look>;

export type ButtonTypeName = keyof typeof looks;

export const buttonTypeNames = Object.keys(looks) as ButtonTypeName[];

export function ButtonType(type: ButtonTypeName, colors: ThemeColors) {
  if (!Object.hasOwn(looks, type)) throw new Error('Unknown button type');
  const [text, container] = looks[type](colors);
  return { fontStyle: [baseText, text], containerStyle: [baseContainer, container] };
}
