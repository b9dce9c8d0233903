import { Card } from 'app/components/shop/Card';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';

/** Leads whoever is not signed in to the log-in. It stands where their list would be, which is not empty but unknown. */
export const Hurdle = () => (
  <Card testID="hurdle">
    <ShopText>{strings('shequ.detail2')}</ShopText>
    <ShopButton
      label={strings('borvik.go_login')}
      onPress={() => navigate('KeldaStack', { screen: 'SingleEmailBoarding' })}
    />
  </Card>
);
