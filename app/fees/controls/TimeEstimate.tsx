/*
 * Shows the waiting time in the colour that comes with its estimate. When `isDoubtfulTime` finds a
 * warning for the id, an info button appears beside the text and opens `TimeEstimateInfoModal`,
 * whose visibility is kept here.
 */
import { useState } from 'react';
import { StyleSheet, Text, View, type TextStyle } from 'react-native';
import { useTheme } from 'app/theme/theme';
import { InfoButton } from './InfoButton';
import { isDoubtfulTime, TimeEstimateInfoModal } from './TimeEstimateInfoModal';

export interface TimeEstimateProps {
  timeEstimate?: string;
  timeEstimateColor?: string;
  timeEstimateId?: string;
}

/** How long a transaction will wait, with the reason when that is in doubt. */
export function TimeEstimate({
  timeEstimate = '',
  timeEstimateColor = '',
  timeEstimateId,
  style,
}: TimeEstimateProps & { style: TextStyle }) {
  const { colors } = useTheme();
  const [isExplaining, setExplaining] = useState(false);
  // `timeEstimateColor` is a name, not a colour value: "green" and "red" are mapped to the theme,
  // and other names fall back to the default text colour.
  const color = { green: colors.success.alternative, red: colors.error.alternative }[timeEstimateColor];
  return (
    <View style={styles.row}>
      <Text style={[style, styles.text, { color: color ?? colors.text.default }]}>{timeEstimate}</Text>
      {isDoubtfulTime(timeEstimateId) ? (
        <InfoButton about={timeEstimate} color={colors.error.default} onPress={() => setExplaining(true)} />
      ) : null}
      <TimeEstimateInfoModal
        timeEstimateId={timeEstimateId}
        isVisible={isExplaining}
        onHideModal={() => setExplaining(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, minHeight: 24 },
  text: { flexShrink: 1 },
});
