import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackTitleHeader, type BackTitleHeaderProps } from 'app/components/UI/sheets/BackTitleHeader';
import { space } from 'app/theme/scale';

interface InnerPageProps extends BackTitleHeaderProps {
  children: ReactNode;
  /** Stays in sight below what scrolls. */
  footer?: ReactNode;
  testID?: string;
}

/** A page inside a sheet, from which an arrow leads back to the request. */
export function InnerPage({ children, footer, testID, ...header }: InnerPageProps) {
  return (
    <View testID={testID} style={styles.shrink}>
      <BackTitleHeader {...header} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        {children}
      </ScrollView>
      {footer ? <View style={styles.body}>{footer}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  shrink: { flexShrink: 1 },
  body: { gap: space.m, paddingHorizontal: space.l, paddingVertical: space.s },
});
