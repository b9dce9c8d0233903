import { Text, type TextProps } from 'react-native';

const emojis = { tada: '🎉' };

/** One emoji, by its short name. */
export const EmojiText = ({ name, ...text }: TextProps & { name: keyof typeof emojis }) => (
  <Text {...text}>{emojis[name]}</Text>
);
