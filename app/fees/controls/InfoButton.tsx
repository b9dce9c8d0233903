/*
 * Draws a small icon button whose padding and `hitSlop` widen the area that takes a touch. It only
 * reports the press; showing the explanation is up to the parent.
 */
import { Pressable } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The info icon beside a term, which opens its explanation. */
export function InfoButton({
  about,
  color,
  onPress,
}: {
  /**
   * Goes into the label for screen readers, since the icon has no text.
   */
  about: string;
  color?: string;
  onPress: () => void;
}) {
  const { colors } = useTheme();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={strings('controls.about', { name: about })}
      hitSlop={10}
      onPress={onPress}
      style={({ pressed }) => ({ padding: space.xs, opacity: pressed ? 0.5 : 1 })}
    >
      <Icon name="info" size={16} color={color ?? colors.icon.alternative} />
    </Pressable>
  );
}
