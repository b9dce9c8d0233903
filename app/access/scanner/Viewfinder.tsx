import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { strings } from 'app/i18n/strings';
import { ScanFramePicture } from 'app/images/ScanFramePicture';
import { radius, space, typography } from 'app/theme/scale';

const FRAME = 250;

interface ViewfinderProps {
  /** In per cent, for a code that comes in several frames. */
  progress?: number;
  /** What to scan; stands at the lower edge. */
  hint?: ReactNode;
  onClose: () => void;
  testID: string;
  /** The camera's picture. */
  children: ReactNode;
}

/** The whole screen of a scanner: the frame to aim with and the way out, above what the camera sees. */
export function Viewfinder({ progress, hint, onClose, testID, children }: ViewfinderProps) {
  return (
    <View testID={testID} style={styles.screen}>
      {children}
      <SafeAreaView style={styles.above}>
        <IconButton
          name="close"
          size={28}
          color="#FFFFFF"
          label={strings('navigation.close')}
          onPress={onClose}
          style={styles.close}
        />
        <View style={styles.aim}>
          <View>
            <View style={styles.window} />
            <View>
              <ScanFramePicture size={FRAME} />
            </View>
          </View>
          <Text accessibilityLiveRegion="polite" style={[typography.body, styles.status]}>
            {strings('qr_scanner.scanning')}
            {progress ? ` ${progress}%` : ''}
          </Text>
        </View>
        {hint ? <Text style={[typography.body, styles.status, styles.hint]}>{hint}</Text> : null}
      </SafeAreaView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000', overflow: 'hidden' },
  above: { flex: 1 },
  close: { alignSelf: 'flex-end', margin: space.l, zIndex: 1 },
  aim: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.xxl, paddingBottom: space.l },
  // All around the frame is dimmed, so that white stays readable on whatever the camera sees.
  window: {
    position: 'absolute',
    inset: 7,
    borderRadius: radius.xl,
    boxShadow: '0 0 0 1500px rgba(0, 0, 0, 0.55)',
  },
  status: { color: '#FFFFFF' },
  hint: { textAlign: 'center', padding: space.xl },
});
