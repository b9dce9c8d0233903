/*
 * Covers the screen with a centred busy box in a modal for as long as the caller's flag is set. It
 * holds no state of its own, so the caller alone decides when it comes and goes.
 */
import { StyleSheet, View } from 'react-native';
import { AppModal } from 'app/components/UI/sheets/AppModal';
import { BusyView } from 'app/components/UI/status/BusyView';
import { radius } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** Keeps the user from the screen while its work is being done. */
export function BlockingLoader({ modalVisible, text }: { modalVisible: boolean; text: string }) {
  const { colors } = useTheme();
  // This return stands below the hook, since React needs the same hooks in the same order on each
  // render.
  if (!modalVisible) return null;
  return (
    <AppModal>
      <View style={[styles.screen, { backgroundColor: colors.overlay.default }]}>
        <View style={styles.box}>
          <BusyView text={text} />
        </View>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { width: '90%', maxWidth: 420, height: 300, borderRadius: radius.xl, overflow: 'hidden' },
});
