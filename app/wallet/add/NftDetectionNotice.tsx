import { StyleSheet, View } from 'react-native';
import { AlertBanner } from 'app/components/UI/status/AlertBanner';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import { space } from 'app/theme/scale';
import { SettingsLink } from './SettingsLink';

/** Tells whoever imports by hand that collectibles can also be found by themselves. */
export function NftDetectionNotice({
  navigation,
  onDismiss,
}: {
  navigation: Navigation;
  onDismiss: () => void;
}) {
  return (
    <AlertBanner small onDismiss={onDismiss} style={styles.banner}>
      {() => (
        <View style={styles.texts}>
          <ThemedText bold>{strings('wallet.nfts_autodetection_title')}</ThemedText>
          <ThemedText>{strings('wallet.nfts_autodetection_desc')}</ThemedText>
          <ThemedText>
            <SettingsLink
              navigation={navigation}
              page={{ screen: 'SecuritySettings', params: { scrollToBottom: true } }}
              text={strings('wallet.nfts_autodetection_cta')}
            />
          </ThemedText>
        </View>
      )}
    </AlertBanner>
  );
}

const styles = StyleSheet.create({
  banner: { marginHorizontal: space.xl, marginTop: space.l },
  texts: { flex: 1 },
});
