import { Card } from 'app/components/shop/Card';
import { Fact } from 'app/components/shop/Facts';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import { StagePicture } from 'app/images/StagePicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { useMarketColors } from 'app/theme/marketColors';
import { radius } from 'app/theme/scale';
import { DoctorRow } from './DoctorRow';
import { portraitOf } from './doctors';

/** The order that has just been reserved. */
export function ReservationDone({ route: { params } }: ScreenProps<'yuyuesuccess'>) {
  const { accent } = useMarketColors();
  const order = params?.serverOrderDetails?.data;
  const nft = params?.selectedNFT;
  // The back end stores the doctor in `medicalOrganization` and the hospital in `office`.
  const [doctor, hospital] = [order?.medicalOrganization, order?.office];
  return (
    <MarketPage testID="reservation-done" title={strings('borvik.resesucc')}>
      <Card style={{ alignItems: 'center' }}>
        <Picture source={nft?.tcImage} width={96} radius={radius.l} fallback={<StagePicture />} />
        <Icon name="circle-check" size={32} color={accent} />
        <ShopText role="heading" kind="heading" centered>
          {strings('borvik.resesucc')}
        </ShopText>
        <ShopText ink="quiet" centered>
          {strings('borvik.inspection')}
        </ShopText>
      </Card>
      <Card title={strings('borvik.introduction')}>
        <DoctorRow portrait={portraitOf(doctor)} name={doctor} line={strings('borvik.experience')} />
      </Card>
      <Card title={strings('borvik.orderinfo')}>
        <Fact label={strings('borvik.ordertype')} value={nft?.typeName} />
        <Fact label={strings('borvik.Medical')} value={hospital} />
        <Fact label={strings('borvik.depart')} value={strings('borvik.internal')} />
        <Fact label={strings('borvik.treattime')} value={order?.visitTime} />
        <Fact label={strings('borvik.ordernum')} value={order?.orderId} testID="order-number" />
      </Card>
    </MarketPage>
  );
}
