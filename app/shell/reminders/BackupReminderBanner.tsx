/*
 * Decides from the store, the route and the lock cover whether the reminder is shown, and draws it
 * in one of two places. Its measured height goes into `bannerRoom`, from which other parts of the
 * shell, such as the notices, learn how far to move up. Putting it off changes the store first and
 * then tells the parent.
 */
import { useNavigationState } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View, type TextStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { useSignal } from 'app/components/hooks/useSignal';
import { Icon } from 'app/components/UI/pictures/Icon';
import { lockCover } from 'app/components/UI/sheets/lockCover';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { getCurrentRoute } from 'app/store/slices/navigation';
import { backUpSeedphraseAlertNotVisible } from 'app/store/slices/user';
import { radius, shadow, space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { TAB_BAR_HEIGHT } from '../tabBarHeight';
import { bannerRoom } from './bannerRoom';
import { hidesReminder } from './hidesReminder';
import { trackReminder } from './trackReminder';

/**
 * Space around the banner. It is part of the room reported, as the measured height leaves margins
 * out.
 */
const GAP = 10;

interface BackupReminderBannerProps {
  navigation: Navigation;
  onDismiss?(): void;
}

/**
 * Asks for the backup of the recovery phrase until it is made or put off. It covers no page: over the tabs it floats
 * above their bar and tells them its height, and elsewhere it takes a strip of its own below the page.
 */
export function BackupReminderBanner({ navigation, onDismiss }: BackupReminderBannerProps) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const insets = useSafeAreaInsets();
  // Both are needed: the reminder has been raised, and the phrase is not backed up yet.
  const isDue = useSelector(
    ({ user }: RootState) => user.backUpSeedphraseVisible && !user.seedphraseBackedUp,
  );
  const route = useSelector(getCurrentRoute);
  const isCovered = useSignal(lockCover);
  // True while the first route's own navigator holds a single page; a second page on top makes it
  // false. That navigator may have no state yet, which counts as one page.
  const showsTabs = useNavigationState(state => (state.routes[0].state?.routes.length ?? 1) === 1);
  const isShown = isDue && !isCovered && !hidesReminder(route);
  // 0 until the first layout. It outlasts hiding, since the component stays mounted, so a banner
  // that returns reports its last height at once.
  const [height, setHeight] = useState(0);
  // A banner 90 high reports 100, a hidden one 0. The cleanup gives the room back on unmount, or
  // the notices would stay raised above nothing.
  useEffect(() => {
    bannerRoom.set(isShown ? height + GAP : 0);
    return () => bannerRoom.set(0);
  }, [isShown, height]);
  // Must stay below the hooks, which have to run in the same order on every render.
  if (!isShown) return null;

  const protect = () => {
    navigation.navigate('SetPasswordFlow', { screen: 'AccountBackupStep1' });
    trackReminder('ENGAGED', 'Backup Alert');
  };
  const putOff = () => {
    dispatch(backUpSeedphraseAlertNotVisible());
    trackReminder('DISMISSED', 'Backup Alert');
    onDismiss?.();
  };
  // `label` is a translation key.
  const button = (label: string, onPress: () => void, style: TextStyle, testID?: string) => (
    <Pressable
      role="button"
      testID={testID}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text style={[style, { color: colors.primary.alternative }]}>{strings(label)}</Text>
    </Pressable>
  );
  // Over the tabs the banner is out of the layout and has to clear the safe area and the tab bar
  // itself. Elsewhere it stays in the layout and needs only the safe area below it.
  const place = showsTabs
    ? [styles.floating, shadow.toast, { bottom: insets.bottom + TAB_BAR_HEIGHT + GAP }]
    : [styles.strip, { marginBottom: insets.bottom + GAP }];

  // The measuring sits on the outermost view, so the height includes the box's padding and border.
  return (
    <View
      testID="backup-alert"
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[place, { backgroundColor: colors.background.alternative }]}
    >
      <View
        style={[styles.box, { backgroundColor: colors.warning.muted, borderColor: colors.warning.default }]}
      >
        <Icon name="bell" size={22} color={colors.warning.alternative} />
        <View style={styles.texts}>
          <Text role="heading" style={[typography.bodyBold, { color: colors.text.default }]}>
            {strings('backup_alert.title')}
          </Text>
          <View style={styles.buttons}>
            {button('backup_alert.left_button', putOff, typography.small, 'notification-remind-later-button')}
            {button('backup_alert.right_button', protect, typography.smallBold)}
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', left: space.l, right: space.l, borderRadius: radius.s },
  strip: { marginTop: GAP, marginHorizontal: space.l, borderRadius: radius.s },
  box: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: space.m,
    padding: 14,
    paddingBottom: space.xxs,
    borderWidth: 1,
    borderRadius: radius.s,
  },
  texts: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.l },
  button: { minHeight: touchTarget, justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
