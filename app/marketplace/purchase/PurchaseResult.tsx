import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import { CoinPicture } from 'app/images/CoinPicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space } from 'app/theme/scale';

/** What was bought, and the way on. */
export const PurchaseResult = ({ navigation, route }: ScreenProps<'Result'>) => (
  <MarketPage testID="purchase-result" title={strings('borvik.purchase_result')}>
    <Card style={{ alignItems: 'center', paddingVertical: space.xxxl }}>
      <CoinPicture name="LMR" size={60} />
      <ShopText role="heading" kind="title" centered>
        {strings('borvik.buyok')}
      </ShopText>
      <ShopText ink="quiet" centered>
        {strings('borvik.buynft')}
      </ShopText>
      <ShopText kind="bodyBold" centered>
        {route.params?.name}
      </ShopText>
      <ShopText kind="bodyBold" centered>
        {route.params?.cost}
      </ShopText>
    </Card>
    <ShopButton
      look="buy"
      label={strings('borvik.reserve')}
      onPress={() => navigation.navigate('KeldaZhiliao')}
    />
    <ShopButton look="soft" label={strings('borvik.name1')} onPress={() => navigation.navigate('myAssets')} />
  </MarketPage>
);
