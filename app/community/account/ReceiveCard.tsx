import { useEffect, useLayoutEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ClipboardHelper } from 'app/components/ClipboardHelper';
import { QrCode } from 'app/components/UI/pictures/QrCode';
import { showToast } from 'app/components/UI/sheets/Toast';
import { AppLogger } from 'app/engine/AppLogger';
import { renderShortText } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import { CoinPicture } from 'app/images/CoinPicture';
import { PageTitleBar } from 'app/service/PageTitleBar';
import type { RootState } from 'app/store/RootState';
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import { readReceiveAddress } from './readReceiveAddress';

interface Props {
  navigation: { goBack(): void; setOptions(options: { headerShown: boolean }): void };
}

/** Where the signed-in user is paid on BNB Smart Chain. */
export function ReceiveCard({ navigation }: Props) {
  const { colors } = useTheme();
  const selectedAddress = useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController.selectedAddress,
  );
  const [read, setRead] = useState<{ of: string; value: string }>();
  const value = read?.of === selectedAddress ? read.value : '';
  useEffect(() => {
    void readReceiveAddress(selectedAddress).then(found => setRead({ of: selectedAddress, value: found }));
  }, [selectedAddress]);
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation]);

  const copy = () =>
    ClipboardHelper.setString(value).then(() => showToast(strings('borvik.Copy')), AppLogger.error);
  const card = { backgroundColor: colors.background.alternative };

  return (
    <View style={baseStyles.flexGrow} testID="receive-card">
      <PageTitleBar showBackBtn navigation={navigation} />
      <ScrollView contentContainerStyle={styles.page}>
        <View style={[styles.card, card]}>
          <View style={styles.network}>
            <CoinPicture name="BNB" size={28} />
            <Text accessibilityRole="header" style={[typography.heading, { color: colors.text.default }]}>
              BSC Main Network
            </Text>
          </View>
          <QrCode testID="receive-card-qr-code" value={value} />
          <Text style={[typography.caption, styles.warning, { color: colors.error.alternative }]}>
            {strings('borvik.atten5')}
          </Text>
        </View>
        <View style={[styles.row, card]}>
          <Text
            numberOfLines={1}
            ellipsizeMode="middle"
            accessibilityLabel={value}
            style={[typography.small, baseStyles.flexGrow, { color: colors.text.default }]}
          >
            {renderShortText(value, 6)}
          </Text>
          <Pressable accessibilityRole="button" disabled={!value} onPress={copy} style={styles.copy}>
            <Text style={[typography.smallBold, { color: colors.primary.alternative }]}>
              {strings('borvik.copyclip')}
            </Text>
          </Pressable>
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: space.l, padding: space.l, paddingTop: space.xl },
  card: { alignItems: 'center', gap: space.l, padding: space.xl, borderRadius: radius.l },
  network: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  warning: { textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.l,
    paddingVertical: space.xs,
    borderRadius: radius.l,
  },
  copy: { justifyContent: 'center', minHeight: touchTarget, paddingHorizontal: space.l },
});
