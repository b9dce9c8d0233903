import { StyleSheet, Text, View } from 'react-native';
import { fontStyles, useTheme } from 'app/theme/theme';

interface StepProgressBarProps {
  steps: readonly string[];
  /** Counted from 0; all steps are done when it equals their number. */
  currentStep?: number;
}

/** A progress bar with a few labelled steps. */
export function StepProgressBar({ steps, currentStep = 0 }: StepProgressBarProps) {
  const { colors } = useTheme();
  const done = colors.primary.default;
  const open = colors.text.muted;
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityValue={{ min: 0, max: steps.length, now: currentStep }}
      style={styles.row}
    >
      {steps.map((label, index) => {
        const finished = index < currentStep;
        const current = index === currentStep;
        const line = (reached: boolean, shown: boolean) => (
          <View style={[styles.line, shown && { backgroundColor: reached ? done : open }]} />
        );
        return (
          <View key={label} style={styles.step}>
            <View style={styles.track}>
              {line(index <= currentStep, index > 0)}
              <View
                style={[
                  styles.circle,
                  { borderColor: finished || current ? done : open },
                  { backgroundColor: finished ? done : colors.background.default },
                ]}
              >
                <Text
                  style={[
                    styles.number,
                    { color: finished ? colors.primary.inverse : current ? done : open },
                  ]}
                >
                  {index + 1}
                </Text>
              </View>
              {line(index < currentStep, index < steps.length - 1)}
            </View>
            <Text style={[styles.label, { color: finished || current ? colors.primary.alternative : open }]}>
              {label}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  step: { flex: 1, alignItems: 'center' },
  track: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  line: { flex: 1, height: 2 },
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { ...fontStyles.bold, fontSize: 9 },
  label: { ...fontStyles.normal, fontSize: 10, textAlign: 'center', marginTop: 4, paddingHorizontal: 2 },
});
