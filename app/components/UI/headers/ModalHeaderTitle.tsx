import { Text } from 'react-native';
import { fontStyles, useTheme } from 'app/theme/theme';

export function ModalHeaderTitle({ title }: { title: string }) {
  const { colors } = useTheme();
  return (
    <Text
      numberOfLines={1}
      accessibilityRole="header"
      style={{ ...fontStyles.normal, fontSize: 18, textAlign: 'center', color: colors.text.default }}
    >
      {title}
    </Text>
  );
}
