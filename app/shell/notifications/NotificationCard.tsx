/*
 * Draws one message card from a status and optional data. The status picks both the mark and the
 * translated texts, while a title or description in the data takes the place of the translated
 * one. The card keeps no state and no timer: when it appears and goes is up to the code that
 * renders it.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { ShadowView } from 'app/components/UI/layout/ShadowView';
import { Icon } from 'app/components/UI/pictures/Icon';
import type { IconName } from 'app/components/UI/pictures/iconNames';
import { SpinnerRing } from 'app/components/UI/status/SpinnerRing';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme, type ThemeColors } from 'app/theme/theme';

interface NotificationCardData {
  /**
   * An empty title or description counts as absent, and the text of the status is used.
   */
  title?: string;
  description?: string;
  amount?: string;
  /** Decimal, or hexadecimal with its prefix. */
  nonce?: string | number;
  assetType?: string;
}

interface NotificationCardProps {
  /**
   * Also part of the translation keys: `received` reads `notifications.received_title` and
   * `notifications.received_message`.
   */
  status: string;
  data?: NotificationCardData;
  /**
   * Without it the card cannot be pressed and has the role of an alert instead of a button.
   */
  onPress?: () => void;
  onHide?: () => void;
  /** Shows a closing cross. */
  autoDismiss?: boolean;
}

/**
 * The marks are set up once when the module loads, but the colours are known only while rendering,
 * so each mark is a function of the colours.
 */
const good = (name: IconName) => (colors: ThemeColors) => (
  <Icon name={name} size={36} color={colors.success.default} />
);
const bad = (name: IconName) => (colors: ThemeColors) => (
  <Icon name={name} size={36} color={colors.error.alternative} />
);
const underWay = () => <SpinnerRing />;

/**
 * A status that is not listed gets no mark, though its texts are still looked up. Only own keys
 * count, so a status such as `toString` does not reach an inherited function.
 */
const marks: Record<string, (colors: ThemeColors) => ReactNode> = {
  pending: underWay,
  pending_deposit: underWay,
  pending_withdrawal: underWay,
  speedup: underWay,
  success: good('checkmark'),
  success_deposit: good('checkmark'),
  success_withdrawal: good('checkmark'),
  received: good('checkmark'),
  received_payment: good('checkmark'),
  cancelled: bad('alert-circle-outline'),
  error: bad('alert-circle-outline'),
  simple_notification: good('checkmark-circle-outline'),
  simple_notification_rejected: bad('close-circle-outline'),
};

/** The short message at the lower edge: what happened, and what it means. */
export function NotificationCard({
  status,
  data = {},
  onPress,
  onHide,
  autoDismiss = false,
}: NotificationCardProps) {
  const { colors } = useTheme();
  // `Number` reads both forms of the nonce: '0x0c' and '12' give 12. An absent nonce becomes an
  // empty string, as `Number(undefined)` would put NaN in the title.
  const { title, description, amount, nonce, assetType } = data;
  const ink = { color: colors.overlay.inverse };
  return (
    <ShadowView elevation={20} style={styles.shadow}>
      <Pressable
        testID="press-notification-button"
        accessibilityRole={onPress ? 'button' : 'alert'}
        accessibilityLiveRegion="polite"
        disabled={!onPress}
        onPress={onPress}
        style={({ pressed }) => [
          styles.card,
          { backgroundColor: colors.overlay.alternative },
          pressed && styles.pressed,
        ]}
      >
        {Object.hasOwn(marks, status) ? marks[status](colors) : null}
        <View style={styles.texts}>
          <Text testID="notification-title" style={[typography.smallBold, ink]}>
            {title ||
              strings(`notifications.${status}_title`, {
                nonce: nonce === undefined ? '' : Number(nonce),
                amount,
                assetType,
              })}
          </Text>
          <Text style={[typography.caption, ink]}>
            {description || strings(`notifications.${status}_message`, { amount })}
          </Text>
        </View>
        {autoDismiss ? (
          <IconButton
            name="close"
            size={20}
            label={strings('navigation.close')}
            color={colors.overlay.inverse}
            onPress={onHide}
            style={styles.cross}
          />
        ) : null}
      </Pressable>
    </ShadowView>
  );
}

/**
 * The negative margin of the cross moves it into the card's side padding.
 */
const styles = StyleSheet.create({
  shadow: { borderRadius: radius.s, backgroundColor: 'transparent' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderRadius: radius.s,
  },
  pressed: { opacity: 0.8 },
  texts: { flex: 1, gap: space.xxs },
  cross: { marginRight: -space.m },
});
