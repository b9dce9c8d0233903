import { Pressable, StyleSheet } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import { recordLanguage } from 'app/service/records/recordLanguage';
import { space } from 'app/theme/scale';
import { openDappPage } from '../openDappPage';
import { IconDisc } from '../tiles/IconDisc';

const page = (screen: 'RuZhu' | 'Stacking' | 'myInvite') => (navigation: Navigation) =>
  navigation.navigate('BorvikStack', { screen });

const shortcuts = [
  { text: 'shequ.settle_in', icon: 'stethoscope', open: page('RuZhu') },
  {
    text: 'shequ.flash',
    icon: 'arrow-left-right',
    open: (navigation: Navigation) => openDappPage(navigation, `/swap?language=${recordLanguage()}`),
  },
  { text: 'borvik.staking', icon: 'lock', open: page('Stacking') },
  { text: 'shequ.rebate', icon: 'gift', open: page('myInvite') },
] as const;

export const Shortcuts = ({ navigation }: { navigation: Navigation }) => (
  <Card style={styles.row}>
    {shortcuts.map(({ text, icon, open }) => (
      <Pressable key={text} role="button" onPress={() => open(navigation)} style={styles.shortcut}>
        <IconDisc name={icon} size={44} />
        <ShopText kind="caption" centered>
          {strings(text)}
        </ShopText>
      </Pressable>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 0, paddingHorizontal: space.xs, paddingVertical: space.m },
  shortcut: { flex: 1, alignItems: 'center', gap: 6 },
});
