import { Text, type StyleProp, type TextStyle } from 'react-native';
import { typography } from 'app/components/UI/scale';
import { useTheme } from 'app/components/UI/theme';
import { formatAddress } from 'app/engine/addresses';

export interface FormattedAddressTextProps {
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
