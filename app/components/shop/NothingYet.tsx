import { StyleSheet, View } from 'react-native';
import { strings } from 'app/i18n/strings';
import { NothingYetPicture } from 'app/images/NothingYetPicture';
import { space } from 'app/theme/scale';
import { ShopText } from './ShopText';

/** In place of a list that is known to be empty. */
export const NothingYet = () => (
  <View style={styles.view}>
    <NothingYetPicture />
    <ShopText ink="quiet">{strings('shequ.nothing_yet')}</ShopText>
  </View>
);

const styles = StyleSheet.create({ view: { alignItems: 'center', gap: space.l } });
