import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Card } from 'app/components/shop/Card';
import { Fact } from 'app/components/shop/Facts';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { Picture } from 'app/components/UI/pictures/Picture';
import { toLowerCaseEquals } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import { StagePicture } from 'app/images/StagePicture';
import type { ServiceOrder } from 'app/service/records/orders';
import { recordLanguage } from 'app/service/records/recordLanguage';
import { getTcInfo, programName } from 'app/service/texts/stages';
import { getNftStatusText } from 'app/service/texts/statusTexts';
import type { RootState } from 'app/store/RootState';
import type { FactoryNft } from 'app/store/slices/cell';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { DoctorRow } from '../reservation/DoctorRow';
import { portraitOf } from '../reservation/doctors';
import { tileLook } from '../tiles/tileLook';

/** The name and the picture of what a visit is booked with. */
function useTreatment({
  type,
  stage,
  nftId,
  collection,
}: ServiceOrder): Pick<FactoryNft, 'typeName' | 'tcImage'> {
  const packages = useSelector(({ cell }: RootState) => cell.factoryNftData);
  if (type !== '2') return { typeName: programName(stage), tcImage: getTcInfo(stage).tcImage };
  const held = packages.find(nft => nft.nftId === nftId && toLowerCaseEquals(nft.address, collection));
  return held ?? { typeName: strings('borvik.shangjiataocan') };
}

export function OrderCard({ order, onCancel }: { order: ServiceOrder; onCancel(): void }) {
  const { tint } = useMarketColors();
  const { typeName, tcImage } = useTreatment(order);
  const isReserved = order.status === 1;
  return (
    <Card testID="order">
      <DoctorRow
        portrait={portraitOf(order.medicalOrganization)}
        name={order.medicalOrganization}
        line={order.office}
      />
      <View style={tileLook.row}>
        <Picture source={tcImage} width={44} radius={radius.s} fallback={<StagePicture />} />
        <ShopText testID="treatment" kind="smallBold" style={tileLook.rest}>
          {typeName}
        </ShopText>
      </View>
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
