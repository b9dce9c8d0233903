import { ScrollView, View, type ScrollViewProps } from 'react-native';
import { useTheme } from 'app/theme/theme';
import { useBottomRoom } from '../../hooks/useBottomRoom';

/** A page that scrolls, and ends above the phone's own bar. */
export function SafeScrollScreen(props: ScrollViewProps) {
  const { colors } = useTheme();
  return (
    <View style={{ flex: 1, paddingBottom: useBottomRoom(), backgroundColor: colors.background.default }}>
      <ScrollView {...props} />
    </View>
  );
}
