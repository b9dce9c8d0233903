import { Text, type StyleProp, type TextStyle } from 'react-native';
import { formatAddress } from 'app/engine/addresses';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface FormattedAddressTextProps {
  address: string;
  type?: 'full' | 'mid' | 'short';
  style?: StyleProp<TextStyle>;
}

/** An address on one line. */
export function FormattedAddressText({ address, type = 'full', style }: FormattedAddressTextProps) {
  const { colors } = useTheme();
  return (
    <Text numberOfLines={1} style={[typography.small, { color: colors.text.default }, style]}>
      {formatAddress(address, type)}
    </Text>
  );
}
