/*
 * Draws one step button, whose `direction` picks both the icon and the translated label. It knows
 * neither the number nor its bounds; `RangeInput` decides in its handler whether a press has an
 * effect.
 */
import { Pressable } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import { useTheme } from 'app/theme/theme';

interface StepButtonProps {
  direction: 'increase' | 'decrease';
  /** Of the number that it changes. */
  name: string;
  /**
   * The icon takes 0.55 of this, and `hitSlop` adds 10 points on each side, so 28 gives a touch
   * area of 48.
   */
  size?: number;
  onPress: () => void;
}

/** The round plus or minus beside a number. */
export function StepButton({ direction, name, size = 28, onPress }: StepButtonProps) {
  const { colors } = useTheme();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={strings(`controls.${direction}`, { name })}
      hitSlop={10}
      onPress={onPress}
      style={({ pressed }) => ({
        width: size,
        height: size,
        borderRadius: size / 2,
        borderWidth: 1.5,
        borderColor: colors.primary.default,
        alignItems: 'center',
        justifyContent: 'center',
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <Icon
        name={direction === 'increase' ? 'plus' : 'minus'}
        size={size * 0.55}
        color={colors.primary.default}
      />
    </Pressable>
  );
}
