import { Text, type TextProps } from 'react-native';

const emojis = {
  tada: '🎉',
  white_check_mark: '✅',
  warning: '⚠️',
  key: '🔑',
  lock: '🔒',
  wave: '👋',
} as const;

export interface EmojiTextProps extends TextProps {
  name: keyof typeof emojis;
}

export const EmojiText = ({ name, ...text }: EmojiTextProps) => (
  <Text accessibilityElementsHidden importantForAccessibility="no" aria-hidden {...text}>
    {emojis[name]}
  </Text>
);
