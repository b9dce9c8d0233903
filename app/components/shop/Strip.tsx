import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { space } from 'app/theme/scale';

/** A horizontally scrolling row that extends through its parent's padding to the edges. */
export const Strip = ({ children, testID }: { children: ReactNode; testID?: string }) => (
  <ScrollView
    horizontal
    keyboardShouldPersistTaps="handled"
    testID={testID}
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.row}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  // The room above and below is for the shadows of the cards.
  strip: { flexGrow: 0, marginHorizontal: -space.l, marginVertical: -space.s },
  row: { paddingHorizontal: space.l, paddingVertical: space.s, gap: space.m },
});
