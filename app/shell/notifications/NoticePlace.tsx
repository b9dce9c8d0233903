import { useContext, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useSignal } from 'app/components/UI/sheets/hostStack';
import { space } from 'app/theme/scale';
import { bannerRoom } from '../reminders/bannerRoom';

const BROWSER_BAR = 60;

interface NoticePlaceProps {
  isInBrowserView: boolean;
  notificationAnimated: Animated.Value;
  children: ReactNode;
}

/** Where notices rise: at the lower edge, above the browser's own bar. */
export function NoticePlace({ isInBrowserView, notificationAnimated, children }: NoticePlaceProps) {
  const insets = useContext(SafeAreaInsetsContext);
  // The reminder of the backup pushes the browser's bar up.
  const banner = useSignal(bannerRoom);
  return (
    <View style={styles.screen}>
      <Animated.View
        style={[
          styles.place,
          {
            bottom: isInBrowserView ? BROWSER_BAR + banner : 0,
            paddingBottom: (insets?.bottom ?? 0) + 10,
            transform: [{ translateY: notificationAnimated }],
          },
        ]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  place: { position: 'absolute', left: 0, right: 0, paddingHorizontal: space.l, pointerEvents: 'box-none' },
});
