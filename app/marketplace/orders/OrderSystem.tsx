import { StyleSheet, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { Fact } from 'app/components/shop/Facts';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';

const specimen = () => [
  ['borvik.ordertype', strings('borvik.normalcell')],
  ['borvik.course', '1'],
  ['borvik.Medical', strings('borvik.japsci1')],
  ['borvik.depart', strings('borvik.Dermatology')],
  ['borvik.treatime', '2020-2-11 15:30-18:00'],
  ['borvik.ordernum', '123456'],
  ['borvik.num1', '1-2'],
  ['borvik.ownership', strings('borvik.nouse')],
  ['borvik.healreport', strings('borvik.healthy')],
  ['borvik.interaction', strings('borvik.invite3')],
];

/** A specimen of an order's details. It loads nothing, and its buttons do nothing. */
export const OrderSystem = () => (
  <MarketPage title={strings('kelda.settings.order_system')}>
    <Card>
      <View style={styles.row}>
        <ShopText role="heading" kind="bodyBold" style={styles.fill}>
          {strings('borvik.ordersys')}
        </ShopText>
        <ShopText ink="accent">{strings('borvik.registsucc')}</ShopText>
      </View>
      {specimen().map(([key, value]) => (
        <Fact key={key} label={strings(key)} value={value} />
      ))}
      <ShopText ink="accent">{strings('borvik.gohos')}</ShopText>
      <View style={styles.row}>
        <ShopButton small label={strings('borvik.backnum')} style={styles.fill} />
        <ShopButton small look="soft" label={strings('borvik.transfer')} style={styles.fill} />
      </View>
    </Card>
  </MarketPage>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  fill: { flex: 1 },
});
