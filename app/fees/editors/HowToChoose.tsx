/*
 * Offers a link that opens a sheet with an introduction and a paragraph for each preset. It needs
 * no props, since whether the sheet is open is its own state and the texts come from the
 * translations.
 */
import { Fragment, useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { InfoSheet } from 'app/components/UI/sheets/InfoSheet';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { touchTarget } from 'app/theme/scale';
import { editorText } from './editorParts';

/**
 * `text('low_label')` reads `edit_gas_fee_eip1559.learn_more.low_label`. Each preset listed below
 * needs both a `_label` and a `_text` entry.
 */
const text = (key: string) => editorText(`learn_more.${key}`);

/** The link that tells what each preset is good for. */
export function HowToChoose() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable accessibilityRole="button" onPress={() => setOpen(true)} style={styles.link}>
        <ThemedText link>{text('title')}</ThemedText>
      </Pressable>
      <InfoSheet
        isVisible={isOpen}
        toggleModal={() => setOpen(false)}
        propagateSwipe
        title={text('title')}
        body={
          <ScrollView>
            <ThemedText grey infoModal>
              {text('intro')}
            </ThemedText>
            {['low', 'market', 'aggressive'].map(preset => (
              <Fragment key={preset}>
                <ThemedText bold infoModal style={styles.preset}>
                  {text(`${preset}_label`)}
                </ThemedText>
                <ThemedText grey infoModal noMargin>
                  {text(`${preset}_text`)}
                </ThemedText>
              </Fragment>
            ))}
          </ScrollView>
        }
      />
    </>
  );
}

/**
 * The negative margin takes 16 points of the link's height back from the layout, so the touch
 * target keeps its size without a wide gap around it.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'center', justifyContent: 'center', minHeight: touchTarget, marginVertical: -8 },
  preset: { marginTop: 12, marginBottom: 2 },
});
