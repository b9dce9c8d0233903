import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useBusy } from 'app/components/hooks/useBusy';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { AppModal } from 'app/components/UI/sheets/AppModal';
import { strings } from 'app/i18n/strings';
import { useLocale } from 'app/i18n/useLocale';
import { UpdatePicture } from 'app/images/UpdatePicture';
import type { AppUpdateInfo } from 'app/service/ServiceApi';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { downloadUpdate, mayDownload } from './downloadUpdate';

const LEAVE_AFTER = 1000;

interface UpdateVersionDialogProps {
  updatedata: AppUpdateInfo;
  /** Takes the dialog away. Never called for a forced update. */
  changeisShow(): void;
}

export function UpdateVersionDialog({ updatedata, changeisShow }: UpdateVersionDialogProps) {
  const { title, updateContent, updateUrl = '', forceUpdate } = updatedata;
  const { colors } = useTheme();
  const [busy, run] = useBusy();
  useLocale();
  const skip = forceUpdate ? undefined : changeisShow;

  const update = () =>
    run(async () => {
      // If the permission had to be requested, the dialog stays open so that the user can tap again.
      if (!(await mayDownload())) return;
      if (skip) setTimeout(skip, LEAVE_AFTER);
      await downloadUpdate(updateUrl);
    });

  return (
    <AppModal animationType="fade" onRequestClose={skip}>
      <View style={[styles.screen, { backgroundColor: colors.overlay.default }]}>
        <View testID="update-dialog" accessibilityViewIsModal style={styles.box}>
          <View style={StyleSheet.absoluteFill}>
            <UpdatePicture />
          </View>
          <View style={styles.sky}>
            <Text role="heading" style={[typography.title, styles.title, { color: colors.text.default }]}>
              {title}
            </Text>
          </View>
          <ScrollView style={styles.notes} contentContainerStyle={styles.notesInside}>
            <Text style={[typography.small, { color: colors.text.alternative }]}>{updateContent}</Text>
          </ScrollView>
          <View style={styles.buttons}>
            <ThemedButton type="confirm" disabled={busy} onPress={update}>
              {strings('kelda.update.update_now')}
            </ThemedButton>
            {skip ? (
              <ThemedButton type="transparent-blue" onPress={skip}>
                {strings('kelda.update.skip')}
              </ThemedButton>
            ) : (
              <View style={styles.noSkip} />
            )}
          </View>
        </View>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: '80%',
    maxWidth: 360,
    height: '50%',
    minHeight: 400,
    borderRadius: radius.l,
    overflow: 'hidden',
  },
  // As high as the picture's sky, at any width.
  sky: { aspectRatio: 2, padding: space.xl, paddingBottom: 0 },
  title: { width: '55%' },
  notes: { flex: 1 },
  notesInside: { paddingHorizontal: space.xl, paddingBottom: space.s },
  buttons: { width: '70%', alignSelf: 'center', paddingTop: space.s, paddingBottom: space.xs },
  noSkip: { height: space.xl },
});
