import { StyleSheet, View, type ViewProps } from 'react-native';

/** Fades what it holds and keeps touches away from it, until a warning has been acknowledged. */
export const Dimmed = ({ when, style, ...view }: ViewProps & { when: boolean }) => (
  <View {...view} style={[style, when && styles.dimmed]} />
);

const styles = StyleSheet.create({ dimmed: { opacity: 0.4, pointerEvents: 'none' } });
