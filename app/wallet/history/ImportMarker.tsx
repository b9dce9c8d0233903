import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { toDateFormat } from 'app/i18n/dates';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** Where in the history the account came to this phone; a tap tells why that matters. */
export function ImportMarker({ importTime, height }: { importTime: number; height: number }) {
  const { colors } = useTheme();
  const [importModalVisible, setImportModalVisible] = useState(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        onPress={() => setImportModalVisible(true)}
        style={[
          styles.band,
          { height, backgroundColor: colors.background.alternative, borderColor: `${colors.border.muted}80` },
        ]}
      >
        <View style={styles.line}>
          <Text numberOfLines={1} style={[typography.smallBold, { color: colors.text.default }]}>
            {strings('transactions.import_wallet_row')}
          </Text>
          <Icon name="information-circle" size={16} color={colors.icon.alternative} />
        </View>
        <Text style={[typography.caption, { color: colors.text.muted }]}>{toDateFormat(importTime)}</Text>
      </Pressable>
      <BottomSheet
        isVisible={importModalVisible}
        onClose={() => setImportModalVisible(false)}
        title={strings('transactions.import_wallet_label')}
      >
        <Text style={[typography.body, styles.tip, { color: colors.text.alternative }]}>
          {strings('transactions.import_wallet_tip')}
        </Text>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xxs,
    paddingHorizontal: space.l,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  tip: { paddingHorizontal: space.xl, paddingBottom: space.l },
});
