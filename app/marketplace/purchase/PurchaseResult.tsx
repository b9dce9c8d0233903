import { CoinPicture } from 'app/images/CoinPicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { Card } from 'app/service/page/Card';
import { MarketPage } from 'app/service/page/MarketPage';
import { ShopText } from 'app/service/page/ShopText';
import { space } from 'app/theme/scale';

export const PurchaseResult = ({ route }: ScreenProps<'Result'>) => (
  <MarketPage testID="purchase-result" title="Result">
    <Card style={{ alignItems: 'center', paddingVertical: space.xxxl }}>
      <CoinPicture name="LMR" size={60} />
      <ShopText role="heading" kind="title" centered>
        {route.params?.title}
      </ShopText>
      <ShopText ink="quiet" centered>
        {route.params?.message}
      </ShopText>
    </Card>
  </MarketPage>
);
