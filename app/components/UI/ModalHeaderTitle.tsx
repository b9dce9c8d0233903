/*
 * Shows a title on one centred line, truncated if too long, with the header role.
 */
import { Text } from 'react-native';
import { fontStyles } from './theme';

export const ModalHeaderTitle = ({ title }: { title: string }) => (
  <Text
    numberOfLines={1}
    accessibilityRole="header"
    style={{ ...fontStyles.normal, fontSize: 18, textAlign: 'center' }}
  >
    {title}
  </Text>
);
