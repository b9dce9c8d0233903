import { Text, type StyleProp, type TextStyle } from 'react-native';
import { useTheme } from 'app/theme/theme';

interface AddressNameTextProps {
  toAddressName?: string;
  confusableCollection?: readonly string[];
  style?: StyleProp<TextStyle>;
}

/** Invisible characters are shown as question marks. */
const isInvisible = (character: string) => /[\u200b-\u200d\ufeff\u2028\u2029]/.test(character);

/** A name on one line, its look-alike characters in red. */
export function AddressNameText({
  toAddressName = '',
  confusableCollection = [],
  style,
}: AddressNameTextProps) {
  const { colors } = useTheme();
  const flagged = new Set(confusableCollection);
  return (
    <Text numberOfLines={1} style={[{ color: colors.text.default }, style]}>
      {flagged.size
        ? [...toAddressName].map((character, index) =>
            flagged.has(character) ? (
              <Text key={index} style={{ color: colors.error.default }}>
                {isInvisible(character) ? '?' : character}
              </Text>
            ) : (
              character
            ),
          )
        : toAddressName}
    </Text>
  );
}
