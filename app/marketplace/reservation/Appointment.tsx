import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { useBusySign } from 'app/components/shop/useBusySign';
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { tellFailure } from 'app/service/chain/tellFailure';
import { DialogHelper } from 'app/service/DialogHelper';
import { dateTimeText } from 'app/service/texts/dateTimeText';
import { failureToast, infoToast } from 'app/service/texts/notices';
import { untilSeen } from 'app/service/texts/untilSeen';
import type { RootState } from 'app/store/RootState';
import { space } from 'app/theme/scale';
import { refreshHoldings } from '../holdings/refreshHoldings';
import { DoctorRow } from './DoctorRow';
import { HeldNfts } from './HeldNfts';
import { MomentRow } from './MomentRow';
import { reserveNft, type HeldNft } from './reserveNft';

/** A visit is picked to the minute. */
const toMinute = (dateTime: string) => dateTime.slice(0, 16);

/** Books a visit to a doctor with one of the user's NFTs. */
export function Appointment({ route }: ScreenProps<'yuyue'>) {
  const doctor = route.params?.doctor;
  const store = useStore<RootState>();
  const address = useSelectedAddress();
  const [chosen, setChosen] = useState<HeldNft>();
  const [day, setDay] = useState<Date>();
  const [time, setTime] = useState<Date>();
  // The moment of the first try stands in for what was not picked, so that a second try is for the same visit.
  const firstTry = useRef<Date>(undefined);
  const [busy, run] = useBusySign();

  const confirm = () =>
    run(async say => {
      if (!address) return failureToast(strings('borvik.nologin'));
      const now = (firstTry.current ??= new Date());
      const visitTime = dateTimeText(day ?? now, time ?? now);
      const isPast = !!(day ?? time) && toMinute(visitTime) < toMinute(dateTimeText(new Date()));
      const wish = { chosen, doctor, visitTime, isPast };
      const params = await reserveNft(wish, store.getState().cell, address, say);
      if (!params) return;
      setChosen(undefined);
      firstTry.current = undefined;
      refreshHoldings();
      await untilSeen();
      DialogHelper.showConfirm(
        strings('borvik.booked_title'),
        strings('navigation.ok'),
        strings('borvik.operasucccess'),
        () => {
          infoToast(strings('borvik.resesucc'));
          // This page may be gone by now.
          navigate('BorvikStack', { screen: 'yuyuesuccess', params });
        },
      );
    }).catch(error => tellFailure(`${strings('borvik.resefail')}, `, error));

  return (
    <MarketPage testID="appointment" title={strings('borvik.reserve')} busy={busy}>
      <HeldNfts chosen={chosen} onChoose={setChosen} />
      {doctor ? (
        <Card>
          <DoctorRow portrait={doctor.headerImg} name={doctor.nickName} line={doctor.hospitalName} />
        </Card>
      ) : null}
      <Card title={strings('borvik.resedata')} style={{ gap: space.xs }}>
        <MomentRow mode="date" value={day} onPick={setDay} />
        <MomentRow mode="time" value={time} onPick={picked => setTime(new Date(picked.setSeconds(0)))} />
      </Card>
      {/* Not in the footer: nobody should confirm without having seen the day and the time. */}
      <ShopButton label={strings('borvik.confirm')} onPress={confirm} />
    </MarketPage>
  );
}
