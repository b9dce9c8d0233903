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
import { isRefused } from 'app/service/replies';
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
  if (!success) return undefined;
  if (data && Object.keys(data).length) return { isSignedIn: true, institution: data };
  // A session that has run out gets the same answer as who is no merchant. The list of orders refuses it.
  return { isSignedIn: !isRefused(await ServiceApi.getOrderLists({ page: 1, size: 1 })) };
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
};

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
