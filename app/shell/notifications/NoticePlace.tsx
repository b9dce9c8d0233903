import { useContext, useEffect, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useSignal } from 'app/components/hooks/useSignal';
import { noticeRoom } from 'app/components/UI/sheets/noticeRoom';
import { space } from 'app/theme/scale';
import { bannerRoom } from '../reminders/bannerRoom';

/** The tab bar, the browser's bar or the main button of a page, all of which can be used below a notice. */
const CONTROLS = 84;

interface NoticePlaceProps {
  notificationAnimated: Animated.Value;
  children: ReactNode;
}

/** Where notices rise: above what is used at the lower edge. They never pass over it, where they would take a tap. */
export function NoticePlace({ notificationAnimated, children }: NoticePlaceProps) {
  const insets = useContext(SafeAreaInsetsContext);
  // The reminder of the backup pushes the bars up.
  const banner = useSignal(bannerRoom);
  useEffect(() => () => noticeRoom.set(0), []);
  return (
    <View style={[styles.screen, { bottom: (insets?.bottom ?? 0) + CONTROLS + banner - space.s }]}>
      <Animated.View
        onLayout={({ nativeEvent }) => noticeRoom.set(banner + nativeEvent.layout.height + space.s)}
        style={[styles.place, { transform: [{ translateY: notificationAnimated }] }]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  place: {
    position: 'absolute',
    // Room for the shadow.
    bottom: space.s,
    left: 0,
    right: 0,
    paddingHorizontal: space.l,
    pointerEvents: 'box-none',
  },
});
