/*
 * Lists the entries of `choices` as radio buttons in a bottom sheet. The parent keeps both the
 * chosen value and the visibility, and hears of a tap through two callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { Radio } from '../inputs/Radio';
import { BottomSheet } from './BottomSheet';

interface RadioSheetProps<Value extends string> {
  title: string;
  /** The key of each choice's text, by its value. */
  choices: Record<Value, string>;
  /**
   * Compared with the keys of `choices`; a value that is not among them leaves all rows
   * unselected.
   */
  chosen: Value;
  isVisible: boolean;
  onChoose(value: Value): void;
  onClose(): void;
  testID?: string;
}

/** A few choices in a sheet, which closes when one is taken. */
export const RadioSheet = <Value extends string>({
  choices,
  chosen,
  onChoose,
  ...sheet
}: RadioSheetProps<Value>) => (
  <BottomSheet {...sheet}>
    <View role="radiogroup" style={styles.rows}>
      {(Object.keys(choices) as Value[]).map(value => (
        <Radio
          key={value}
          label={strings(choices[value])}
          selected={value === chosen}
          onPress={() => {
            // The choice is reported before the close, so the parent has the new value when it is
            // asked to hide the sheet.
            onChoose(value);
            sheet.onClose();
          }}
        />
      ))}
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({
  rows: { paddingHorizontal: space.xl, paddingBottom: space.s, gap: space.s },
});
