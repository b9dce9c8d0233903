import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Card } from 'app/components/shop/Card';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';
import { readLoginData } from 'app/service/accountSession';
import type { Institution } from 'app/service/records/catalogue';
import { useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';

interface Standing {
  isSignedIn: boolean;
  /** Absent for who is no merchant. */
  institution?: Institution;
}

async function readStanding(): Promise<Standing | undefined> {
  if (!(await readLoginData())) return { isSignedIn: false };
  // The back end knows the institution by the session, whatever id is asked for.
  const { success, data } = await ServiceApi.getInstutionInfo1({ institutionId: 1 });
  const institution = data && Object.keys(data).length ? data : undefined;
  return success ? { isSignedIn: true, institution } : undefined;
}

/** What the user is to the marketplace. It may have changed whenever they come back to the page. */
export function useStanding() {
  const standing = useRemote(['standing'], readStanding);
  const { refresh } = standing;
  useFocusEffect(useCallback(() => void refresh(), [refresh]));
  return standing;
}

const hurdles = {
  signIn: {
    text: 'shequ.detail2',
    way: 'borvik.go_login',
    go: () => navigate('KeldaStack', { screen: 'SingleEmailBoarding' }),
  },
  join: {
    text: 'mechanism.no_merchant',
    way: 'mechanism.shangjiaruzhu',
    go: () => navigate('BorvikStack', { screen: 'InstitutAuth', params: { selectedValue: 'hospital' } }),
  },
  pledge: {
    text: 'mechanism.no_collection',
    way: 'mechanism.zhiya',
    go: () => navigate('BorvikStack', { screen: 'ZhiYA' }),
  },
};

/** What the user has to do before they can pledge or sell. Nothing for a merchant who has done all. */
export function nextHurdle({ isSignedIn, institution }: Standing): keyof typeof hurdles | undefined {
  if (!isSignedIn) return 'signIn';
  if (!institution) return 'join';
  return institution.insCollectionAddr ? undefined : 'pledge';
}

/** Says why something would come to nothing, and leads to what comes first. It stands in place of the button or the form. */
export function Hurdle({ kind }: { kind: keyof typeof hurdles }) {
  const { text, way, go } = hurdles[kind];
  return (
    <Card testID="hurdle">
      <ShopText>{strings(text)}</ShopText>
      <ShopButton label={strings(way)} onPress={go} />
    </Card>
  );
}
