import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { space } from 'app/theme/scale';

interface ShelfProps {
  title: string;
  /** Words at the other end of the title's line. */
  aside?: string;
  /** Goes on in more rows in place of scrolling. */
  wraps?: boolean;
  children?: ReactNode;
}

/** A title above things that stand side by side. */
export function Shelf({ title, aside, wraps, children }: ShelfProps) {
  return (
    <View style={styles.shelf}>
      <View style={styles.spread}>
        <ThemedText big bold accessibilityRole="header">
          {title}
        </ThemedText>
        {aside ? <ThemedText muted>{aside}</ThemedText> : null}
      </View>
      {wraps ? (
        <View style={styles.spread}>{children}</View>
      ) : (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.shelf}>
          {children}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  shelf: { gap: space.s },
  spread: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: space.l },
});
