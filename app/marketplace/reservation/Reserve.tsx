import { useState } from 'react';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { Fact } from 'app/components/shop/Facts';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { useBusySign, type Say } from 'app/components/shop/useBusySign';
import { useErrorLine } from 'app/components/shop/useErrorLine';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import { StagePicture } from 'app/images/StagePicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { askWalletPassword } from 'app/service/chain/askWalletPassword';
import { getSDK } from 'app/service/chain/ContractSdk';
import { failureText } from 'app/service/chain/failureText';
import type { ProductNft } from 'app/store/slices/cell';
import { radius } from 'app/theme/scale';
import { baseStyles } from 'app/theme/theme';
import { createOrder, OrderRefused } from './createOrder';
import { DoctorRow } from './DoctorRow';
import { HospitalCard } from './HospitalCard';

const STATES = ['borvik.nouse', 'borvik.Alreadybooked', 'borvik.used1'];
const INSTITUTIONS = ['borvik.japsci2', 'borvik.fresci1'];

/** True when the NFT is locked. The order names no time, and the back end is told nothing more. */
async function lockForOrder(nft: ProductNft, address: string, say: Say): Promise<boolean> {
  say(strings('borvik.ordercreat'));
  const visit = {
    medicalOrganization: strings('borvik.doctor'),
    office: 'office',
    type: '1',
    visitTime: '',
  } as const;
  const orderId = await createOrder(nft, visit);
  say();
  const password = await askWalletPassword({ name: strings('borvik.reserve') });
  if (password === null) return false;
  say(strings('borvik.ordercreat'));
  await (await getSDK(password, address)).getCellContract().lock(nft.nftId, orderId);
  return true;
}

/** Stands in for the receipt of an NFT that is no longer free. */
const SampleReceipt = () => (
  <HospitalCard name={strings('borvik.japsci2')}>
    <ShopText ink="accent">{strings('borvik.Receipt')}</ShopText>
    <DoctorRow name={strings('borvik.doctor')} line={strings('borvik.experience')} />
    {[1, 2, 3, 4, 5].map(row => (
      <Fact key={row} label="label" value="desc" />
    ))}
  </HospitalCard>
);

/** The older page that reserves with one given NFT. No button leads here. */
export function Reserve({ route }: ScreenProps<'Reserve'>) {
  const nft = route.params?.nft;
  const address = useSelectedAddress() ?? '';
  const [busy, run] = useBusySign();
  const [isLocked, setLocked] = useState(false);
  const [errorLine, setError] = useErrorLine();

  const reserve = (free: ProductNft) =>
    run(async say => {
      if (await lockForOrder(free, address, say)) setLocked(true);
    }).catch(failure => {
      const isRefusal = failure instanceof OrderRefused;
      setError(isRefusal ? failure.message : `${strings('borvik.reseerr')} ${failureText(failure)}`);
    });

  const state = STATES[nft?.status ?? -1];
  const career = `16${strings('borvik.year')} · ${strings('borvik.description')}`;
  return (
    <MarketPage testID="reserve" title={strings('kelda.settings.online_reserve')} busy={busy}>
      <Card>
        <Picture
          source={nft?.tcImage}
          width="100%"
          height={150}
          radius={radius.m}
          fallback={<StagePicture />}
        />
        <ShopText kind="bodyBold">{`NFT Id:${nft?.nftId ?? ''}`}</ShopText>
        <ShopText ink="quiet">{isLocked ? strings('borvik.used1') : nft?.stageText}</ShopText>
        <Fact label={`NFT ${strings('borvik.state')}`} value={state && strings(state)} />
      </Card>
      {errorLine}
      {nft?.status === 0 ? (
        <>
          <ShopText role="heading" kind="heading">
            {strings('borvik.hoschose')}
          </ShopText>
          {INSTITUTIONS.map(key => (
            <HospitalCard key={key} name={strings(key)}>
              {[1, 2, 3].map(row => (
                <DoctorRow key={row} name={strings('borvik.doctor')} line={career}>
                  <ShopButton
                    small
                    label={strings('borvik.reserve')}
                    onPress={() => reserve(nft)}
                    style={baseStyles.flexGrow}
                  />
                </DoctorRow>
              ))}
            </HospitalCard>
          ))}
        </>
      ) : (
        <SampleReceipt />
      )}
    </MarketPage>
  );
}
