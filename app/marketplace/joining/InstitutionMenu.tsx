import { MarketPage } from 'app/components/shop/MarketPage';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { JoinRow } from './JoinRow';

/** The two things that an institution needs before it can sell: its pledge and its certification. */
export const InstitutionMenu = ({ navigation }: ScreenProps) => (
  <MarketPage testID="institution-menu" title={strings('mechanism.title')}>
    <JoinRow icon="lock" label={strings('mechanism.zhiya')} onPress={() => navigation.navigate('ZhiYA')} />
    <JoinRow
      icon="landmark"
      label={strings('mechanism.mechanismin')}
      onPress={() => navigation.navigate('AgencyCert')}
    />
  </MarketPage>
);
