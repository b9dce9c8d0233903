/*
 * Gives the screens of the flow one outer view and three parts that hang on it as properties, so
 * that a single import brings them all. The frame fills the space and paints the background; the
 * body takes what the header and the footer leave, which keeps both in view while it scrolls.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { ThemedTitle } from 'app/components/UI/text/ThemedTitle';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** The layout of every purchase screen: a header if it has one, a body that scrolls, and a footer with the buttons. */
export function OnRampScreenFrame({ children }: { children?: ReactNode }) {
  const { colors } = useTheme();
  // Applied to the frame and not to a part, so it counts whether a screen ends in a footer or in a
  // body.
  const paddingBottom = useBottomRoom();
  return (
    <View style={[styles.frame, { paddingBottom, backgroundColor: colors.background.default }]}>
      {children}
    </View>
  );
}

interface HeaderProps {
  title?: string;
  description?: string;
  /** Above the texts. */
  children?: ReactNode;
}

OnRampScreenFrame.Header = function Header({ title, description, children }: HeaderProps) {
  return (
    <View style={styles.header}>
      {children}
      {title ? <ThemedTitle centered>{title}</ThemedTitle> : null}
      {description ? (
        <ThemedText centered grey style={typography.small}>
          {description}
        </ThemedText>
      ) : null}
    </View>
  );
};

// The caller's props are spread first, so a `style` among them is overridden.
// `contentContainerStyle` is instead added after the frame's own and can change single values of
// it.
OnRampScreenFrame.Body = function Body({
  contentContainerStyle,
  ...scroll
}: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  return (
    <ScrollView
      {...scroll}
      style={styles.frame}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    />
  );
};

OnRampScreenFrame.Footer = function Footer({ children }: { children: ReactNode }) {
  return <View style={styles.footer}>{children}</View>;
};

const styles = StyleSheet.create({
  frame: { flex: 1 },
  header: { alignItems: 'center', gap: space.xs, paddingHorizontal: space.xl, paddingVertical: space.s },
  content: { flexGrow: 1, gap: space.m, padding: space.l },
  footer: { gap: space.m, padding: space.l },
});
