import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The link to a transaction's call data, as it will be signed. */
export function HexData({ data }: { data?: string | null }) {
  const { colors } = useTheme();
  const [hexDataModalVisible, setHexDataModalVisible] = useState(false);
  const title = strings('transaction.hex_data');
  return (
    <>
      <Pressable accessibilityRole="button" onPress={() => setHexDataModalVisible(true)} style={styles.link}>
        <ThemedText link>{title}</ThemedText>
      </Pressable>
      <BottomSheet
        isVisible={hexDataModalVisible}
        onClose={() => setHexDataModalVisible(false)}
        title={title}
      >
        <ScrollView style={[styles.box, { backgroundColor: colors.background.alternative }]}>
          <Text
            selectable
            testID="hex-data"
            style={[typography.small, styles.data, { color: colors.text.default }]}
          >
            {data || strings('unit.empty_data')}
          </Text>
        </ScrollView>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center', minHeight: touchTarget, justifyContent: 'center' },
  box: { marginHorizontal: space.xl, marginVertical: space.s, borderRadius: radius.m },
  data: { padding: space.l, fontFamily: 'monospace' },
});
