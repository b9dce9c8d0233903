import { ScrollView, View, type ScrollViewProps } from 'react-native';
import { useTheme } from 'app/theme/theme';
import { useBottomRoom } from '../../hooks/useBottomRoom';

/** A page that scrolls, and ends above the phone's own bar. */
export function SafeScrollScreen(props: ScrollViewProps) {
  const { colors } = useTheme();
  return (
    <View style={{ flex: 1, paddingBottom: useBottomRoom(), backgroundColor: colors.background.default }}>
      {/* Otherwise it takes the first tap while the keyboard is up, also from the sheets that it holds. */}
      <ScrollView keyboardShouldPersistTaps="handled" {...props} />
    </View>
  );
}
