import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { baseStyles } from 'app/theme/theme';
import { DoctorRow } from './DoctorRow';
import { hospitals } from './doctors';
import { HeldNfts } from './HeldNfts';
import { HospitalCard } from './HospitalCard';

/** The user's NFTs, and the doctors with whom a treatment can be booked. */
export const MyService = ({ navigation }: ScreenProps) => (
  <MarketPage testID="my-service" title={strings('borvik.myserver')}>
    <HeldNfts />
    <ShopText role="heading" kind="heading">
      {strings('borvik.appoint')}
    </ShopText>
    {hospitals().map(({ hospitalName, doctors }) => (
      <HospitalCard key={hospitalName} name={hospitalName}>
        {doctors.map(doctor => (
          <DoctorRow key={doctor.doctorId} portrait={doctor.headerImg} name={doctor.nickName}>
            <ShopButton
              small
              look="soft"
              label={strings('borvik.detail')}
              onPress={() => navigation.navigate('BorvikStack', { screen: 'detail', params: { doctor } })}
              style={baseStyles.flexGrow}
            />
            <ShopButton
              small
              label={strings('borvik.reserve')}
              onPress={() => navigation.navigate('BorvikStack', { screen: 'yuyue', params: { doctor } })}
              style={baseStyles.flexGrow}
            />
          </DoctorRow>
        ))}
      </HospitalCard>
    ))}
  </MarketPage>
);
