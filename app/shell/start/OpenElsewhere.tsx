/*
 * Fills the window with a notice and one button that asks `soleTab` to take the app over. It keeps
 * no state of its own and does not remove itself: whoever renders it has to replace it afterwards.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { strings } from 'app/i18n/strings';
import { HeronPicture } from 'app/images/HeronPicture';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { soleTab } from 'platform/soleTab';

/** In place of the app while another tab of the browser has it. */
export function OpenElsewhere() {
  const { colors } = useTheme();
  // `takeOver` is handed over as a bare function, so it runs without `soleTab` as its `this` and
  // must not rely on it.
  return (
    <View testID="open-elsewhere" style={[styles.page, { backgroundColor: colors.background.default }]}>
      <HeronPicture size={80} />
      <Text
        accessibilityRole="header"
        style={[typography.heading, styles.centred, { color: colors.text.default }]}
      >
        {strings('other_tab.title')}
      </Text>
      <Text style={[typography.body, styles.centred, { color: colors.text.alternative }]}>
        {strings('other_tab.explanation')}
      </Text>
      <ThemedButton type="confirm" onPress={soleTab.takeOver}>
        {strings('other_tab.take_over')}
      </ThemedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.xl, gap: space.l },
  centred: { textAlign: 'center', maxWidth: 480 },
});
