import { useState } from 'react';
import { Text, View } from 'react-native';
import { SheetLink } from 'app/components/UI/text/SheetLink';
import { strings } from 'app/i18n/strings';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** So many digits are laid out at a time: a page may send enough of them to freeze the screen. */
const PORTION = 8192;

/** Call data as it will be signed. */
export function CallData({ data = '' }: { data?: string }) {
  const { colors } = useTheme();
  const [length, setLength] = useState(PORTION);
  return (
    <View>
      <Text
        selectable
        testID="call-data"
        style={[typography.caption, { color: colors.text.default, fontFamily: 'monospace' }]}
      >
        {data.slice(0, length)}
      </Text>
      {data.length > length ? (
        <SheetLink
          text={strings('signature_request.read_more')}
          onPress={() => setLength(length + PORTION)}
        />
      ) : null}
    </View>
  );
}
