import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { DrawerHeader } from './DrawerHeader';
import { DrawerMenuRow } from './DrawerMenuRow';
import { useDrawerMenu } from './useDrawerMenu';

/** The content of the side drawer: the account and the menu. */
export const DrawerPanel = memo(function DrawerPanel({ onCloseDrawer }: { onCloseDrawer: () => void }) {
  const { colors } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const sections = useDrawerMenu(onCloseDrawer);
  return (
    <ScrollView
      testID="drawer-screen"
      style={styles.panel}
      contentContainerStyle={{ paddingTop: top + space.l, paddingBottom: bottom + space.l }}
    >
      <DrawerHeader onCloseDrawer={onCloseDrawer} />
      {sections.map((entries, index) => (
        <View
          key={index}
          style={[styles.section, index > 0 && styles.rule, { borderColor: colors.border.muted }]}
        >
          {entries.map(entry => (
            <DrawerMenuRow key={entry.name} {...entry} />
          ))}
        </View>
      ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  panel: { flex: 1, userSelect: 'none' },
  section: { marginHorizontal: space.m, paddingVertical: space.s },
  rule: { borderTopWidth: StyleSheet.hairlineWidth },
});
