/*
 * Loads the unseen news once, waits until the user is at the wallet and then shows them in a
 * sheet. The stage goes from waiting to shown to closed and never back, so a mounted modal opens
 * at most once. Closing it by any button also stores that the news were seen, which keeps them
 * from the next start.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';
import type { Navigation } from 'app/navigation/routeTypes';
import { getCurrentRoute } from 'app/store/slices/navigation';
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { markFeaturesSeen, unseenFeatures } from './unseenFeatures';
import type { Feature } from './whatsNew';

const WALLET_ROUTES = ['WalletView', 'KeldaWallet'];

/** Tells once what an update has brought, as soon as the user is at the wallet. */
export function WhatsNewModal({ enabled, navigation }: { enabled: boolean; navigation: Navigation }) {
  const { colors } = useTheme();
  const isAtWallet = WALLET_ROUTES.includes(useSelector(getCurrentRoute));
  const [features, setFeatures] = useState<Feature[]>([]);
  const [stage, setStage] = useState<'waiting' | 'shown' | 'closed'>('waiting');
  useEffect(() => {
    // A failure is logged and leaves the list empty, so no sheet appears.
    unseenFeatures().then(setFeatures, AppLogger.error);
  }, []);
  // Becomes false again as soon as the stage is shown. Visibility therefore rests on the stage and
  // enabled, and leaving the wallet does not hide an open sheet.
  const isDue = stage === 'waiting' && enabled && isAtWallet && features.length > 0;
  // What afterInteractions returns serves as the effect's cleanup, which runs when the user leaves
  // the wallet before the sheet has opened.
  useEffect(() => (isDue ? afterInteractions(() => setStage('shown')) : undefined), [isDue]);

  // The sheet closes without waiting for storage. If the write fails, the error is logged and the
  // news can come again when the modal is next mounted.
  const close = () => {
    setStage('closed');
    markFeaturesSeen().catch(AppLogger.error);
  };

  return (
    <BottomSheet
      testID="whats-new-modal"
      isVisible={enabled && stage === 'shown'}
      dismissable={false}
      onClose={close}
    >
      <View style={styles.header}>
        <Text accessibilityRole="header" style={[styles.title, { color: colors.text.default }]}>
          {strings('whats_new.title')}
        </Text>
        <IconButton name="close" label={strings('navigation.close')} onPress={close} />
      </View>
      <ScrollView contentContainerStyle={styles.list}>
        {features.map(({ image, title, text, buttonText, buttonPress }) => (
          <View key={title} style={styles.feature}>
            <View style={[styles.picture, { backgroundColor: colors.primary.muted }]}>{image}</View>
            <Text style={[typography.bodyBold, { color: colors.text.default }]}>{strings(title)}</Text>
            <Text style={[typography.small, { color: colors.text.alternative }]}>{strings(text)}</Text>
            <ThemedButton
              type="normal"
              onPress={() => {
                // Closing comes first, so the news count as seen and the sheet is on its way out
                // before the feature opens another screen. A feature without buttonPress just
                // closes the sheet.
                close();
                buttonPress?.({ navigation });
              }}
            >
              {strings(buttonText)}
            </ThemedButton>
          </View>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * The title's left margin matches the touch target of the close button on the right, which keeps
 * the text centred in the header. The picture's fixed height keeps the features alike, whatever
 * the size of their images.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', padding: space.m },
  title: { ...typography.heading, flex: 1, marginLeft: touchTarget, textAlign: 'center' },
  list: { gap: space.xl, paddingHorizontal: space.xl },
  feature: { gap: space.m },
  picture: { height: 128, alignItems: 'center', justifyContent: 'center', borderRadius: radius.l },
});
