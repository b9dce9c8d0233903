/*
 * Draws one bubble with a title, its content, an optional arrow above or below, and a row or
 * column of buttons. The caller decides the position through style and the arrow through the two
 * indicator props. The bubble holds no state: presses go straight to onNext and onBack. Arrow and
 * bubble share the primary colour, so they look like one shape.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { FadeIn } from 'app/components/UI/layout/FadeIn';
import { strings } from 'app/i18n/strings';
import { radius, shadow, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/**
 * The margins count from the left edge of the callout to the arrow's box. As the box is 30 wide,
 * the tip lies 15 further: at 45 for topLeft and at 27 for topLeftCorner. The satisfies check
 * keeps the exact keys, by which the indicator props look up their place.
 */
const arrowPlaces = {
  topCenter: { alignSelf: 'center' },
  topLeft: { marginLeft: 30 },
  topLeftCorner: { marginLeft: 12 },
  bottomCenter: { alignSelf: 'center' },
  bottomLeft: { marginLeft: 30 },
} satisfies Record<string, ViewStyle>;

/**
 * With action set, currentStep has no effect, because the dots are not drawn.
 */
export interface TourCalloutProps {
  title: string;
  content: ReactNode;
  onNext: () => void;
  onBack: () => void;
  /** Two wide buttons in place of the progress line. */
  action?: boolean;
  /** The solid one of the five dots. */
  currentStep?: number;
  /**
   * False is allowed so that a caller can write a condition in place, such as `!isAbove &&
   * 'topLeft'`.
   */
  topIndicatorPosition?: false | 'topCenter' | 'topLeft' | 'topLeftCorner';
  bottomIndicatorPosition?: false | 'bottomCenter' | 'bottomLeft';
  style?: StyleProp<ViewStyle>;
  /**
   * Comes last in the bubble's styles, so it can override even the background, whereas style moves
   * the callout as a whole.
   */
  coachmarkStyle?: StyleProp<ViewStyle>;
}

/** A speech bubble that points at something, with the ways on and back. */
export function TourCallout(props: TourCalloutProps) {
  const { colors } = useTheme();
  const { topIndicatorPosition: above, bottomIndicatorPosition: below } = props;
  // Both outlines fill a box of 30 by 12. The one above starts at the bottom left, rises to its
  // tip at 15, 0 and comes down to 30, 12; the one below is its mirror image. The margin of -2 on
  // the side of the bubble makes them overlap, which leaves no gap between them.
  const arrow = (outline: string, style: StyleProp<ViewStyle>) => (
    <View style={[styles.arrow, style]}>
      <Svg width={30} height={12}>
        <Path d={outline} fill={colors.primary.default} />
      </Svg>
    </View>
  );
  return (
    <View testID="tour-callout" style={props.style}>
      <FadeIn duration={500}>
        {above ? arrow('M0 12 15 0 30 12z', [arrowPlaces[above], { marginBottom: -2 }]) : null}
        <View style={[styles.bubble, { backgroundColor: colors.primary.default }, props.coachmarkStyle]}>
          <Text accessibilityRole="header" style={[styles.title, { color: colors.primary.inverse }]}>
            {props.title}
          </Text>
          {props.content}
          {props.action ? <Actions {...props} /> : <Progress {...props} />}
        </View>
        {below ? arrow('M0 0 15 12 30 0z', [arrowPlaces[below], { marginTop: -2 }]) : null}
      </FadeIn>
    </View>
  );
}

const Actions = ({ onBack, onNext }: TourCalloutProps) => (
  <View style={styles.actions}>
    <ThemedButton type="inverse-transparent" testID="onboarding-wizard-back-button" onPress={onBack}>
      {strings('onboarding_wizard.coachmark.action_back')}
    </ThemedButton>
    <ThemedButton type="inverse" testID="onboarding-wizard-next-button" onPress={onNext}>
      {strings('onboarding_wizard.coachmark.action_next')}
    </ThemedButton>
  </View>
);

/**
 * Without a currentStep that matches a dot from 1 to 5, all five stay at 0.4.
 */
function Progress({ onBack, onNext, currentStep }: TourCalloutProps) {
  const backgroundColor = useTheme().colors.primary.inverse;
  return (
    <View style={styles.progress}>
      <ThemedButton type="inverse-transparent" containerStyle={styles.button} onPress={onBack}>
        {strings('onboarding_wizard.coachmark.progress_back')}
      </ThemedButton>
      <View style={styles.progress}>
        {[1, 2, 3, 4, 5].map(dot => (
          <View key={dot} style={[styles.dot, { backgroundColor, opacity: dot === currentStep ? 1 : 0.4 }]} />
        ))}
      </View>
      <ThemedButton type="inverse" containerStyle={styles.button} onPress={onNext}>
        {strings('onboarding_wizard.coachmark.progress_next')}
      </ThemedButton>
    </View>
  );
}

/**
 * The arrow's size must agree with the Svg above, and its zIndex keeps it over the bubble's edge.
 * A dot takes 12 across with its margins, so the five need 60.
 */
const styles = StyleSheet.create({
  arrow: { width: 30, height: 12, zIndex: 1 },
  bubble: { ...shadow.toast, gap: space.m, padding: space.l, borderRadius: radius.m },
  title: { ...typography.heading, textAlign: 'center' },
  actions: { gap: space.s },
  progress: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { minWidth: 75, height: 45, paddingVertical: 0, paddingHorizontal: space.s },
  dot: { width: 6, height: 6, margin: 3, borderRadius: 3 },
});
