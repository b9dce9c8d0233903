import { StyleSheet, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { Fact } from 'app/components/shop/Facts';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import type { ServiceOrder } from 'app/service/records/orders';
import { recordLanguage } from 'app/service/records/recordLanguage';
import { getNftStatusText } from 'app/service/texts/statusTexts';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { DoctorRow } from '../reservation/DoctorRow';
import { portraitOf } from '../reservation/doctors';

export function OrderCard({ order, onCancel }: { order: ServiceOrder; onCancel(): void }) {
  const { tint } = useMarketColors();
  const isReserved = order.status === 1;
  return (
    <Card testID="order">
      <DoctorRow
        portrait={portraitOf(order.medicalOrganization)}
        name={order.medicalOrganization}
        line={order.office}
      />
      <Fact
        label={strings('borvik.state')}
        value={getNftStatusText(order.status, recordLanguage(), order.isWrite)}
      />
      <Fact label={strings('borvik.create')} value={order.createTime} />
      <Fact label={strings('borvik.visit')} value={order.visitTime} />
      {isReserved || order.isWrite === 1 ? (
        <View style={[styles.code, { backgroundColor: tint }]}>
          <ShopText kind="bodyBold" ink="accent" centered selectable>
            {`${strings('borvik.hexiaobianhao')}：${order.orderId}`}
          </ShopText>
        </View>
      ) : null}
      {isReserved ? (
        <ShopButton small label={strings('borvik.cancel')} onPress={onCancel} style={styles.cancel} />
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  code: { padding: space.m, borderRadius: radius.m },
  cancel: { alignSelf: 'flex-end', minWidth: 96 },
});
