import { withWallet } from 'app/access/withWallet';
import { settings } from 'app/buildSettings';
import { MarketPage } from 'app/components/shop/MarketPage';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { openInBrowser } from '../openInBrowser';
import { JoinRow } from './JoinRow';

/** The two ways to work with the marketplace. Merchants apply in the app, agents on a web form. */
export const EntryMenu = ({ navigation }: ScreenProps) => (
  <MarketPage testID="entry-menu" title={strings('mechanism.title')}>
    <JoinRow
      icon="stethoscope"
      label={strings('mechanism.shangjiaruzhu')}
      onPress={withWallet(() => navigation.navigate('InstitutAuth', { selectedValue: 'hospital' }))}
    />
    <JoinRow
      icon="users"
      label={strings('mechanism.dailishangruzhu')}
      onPress={() => openInBrowser(navigation, settings.agentFormUrl)}
    />
  </MarketPage>
);
