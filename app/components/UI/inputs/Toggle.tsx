/*
 * A pressable track with a thumb that slides between two places. The caller owns the state: a
 * press reports the opposite of `value`, and the thumb moves once the new `value` comes back as a
 * prop.
 */
import { useEffect, useRef } from 'react';
import { Animated, Pressable } from 'react-native';
import { useTheme } from 'app/theme/theme';

export interface ToggleProps {
  value: boolean;
  onChange: (value: boolean) => void;
  /** What a screen reader says. */
  label: string;
  disabled?: boolean;
  testID?: string;
}

/**
 * The room left for the thumb: 50 wide, less 2 of padding on each side and the thumb's 26, makes
 * 20.
 */
const TRAVEL = 20;

/** An on/off switch. */
export function Toggle({ value, onChange, label, disabled, testID }: ToggleProps) {
  const { colors } = useTheme();
  // Starts where `value` puts it, so a switch that is on at mount does not slide in.
  const position = useRef(new Animated.Value(value ? TRAVEL : 0)).current;
  useEffect(() => {
    const slide = Animated.timing(position, {
      toValue: value ? TRAVEL : 0,
      duration: 140,
      useNativeDriver: false,
    });
    slide.start();
    // A change in mid-slide stops the old animation, and the next one sets out from where the
    // thumb is.
    return () => slide.stop();
  }, [position, value]);

  return (
    <Pressable
      testID={testID}
      accessibilityRole="switch"
      accessibilityLabel={label}
      accessibilityState={{ checked: value, disabled }}
      aria-checked={value}
      disabled={disabled}
      hitSlop={8}
      onPress={() => onChange(!value)}
      style={{
        width: 50,
        height: 30,
        padding: 2,
        borderRadius: 15,
        opacity: disabled ? 0.5 : 1,
        backgroundColor: value ? colors.primary.default : colors.border.default,
      }}
    >
      <Animated.View
        style={{
          width: 26,
          height: 26,
          borderRadius: 13,
          backgroundColor: '#FFFFFF',
          boxShadow: '0 1px 3px rgba(0, 0, 0, 0.25)',
          transform: [{ translateX: position }],
        }}
      />
    </Pressable>
  );
}
