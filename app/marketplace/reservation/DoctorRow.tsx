import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { DoctorPicture } from 'app/images/DoctorPicture';
import { space } from 'app/theme/scale';

interface DoctorRowProps {
  portrait?: number;
  name?: string;
  line?: string;
  /** Buttons, in a row under the name. */
  children?: ReactNode;
}

export const DoctorRow = ({ portrait, name, line, children }: DoctorRowProps) => (
  <View testID="doctor" style={styles.row}>
    <DoctorPicture portrait={portrait} />
    <View style={styles.words}>
      <ShopText kind="bodyBold">{name}</ShopText>
      {line ? <ShopText ink="quiet">{line}</ShopText> : null}
      {children ? <View style={styles.buttons}>{children}</View> : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1, gap: space.xxs },
  buttons: { flexDirection: 'row', gap: space.s, marginTop: space.xs },
});
