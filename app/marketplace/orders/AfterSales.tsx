import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { IconDisc } from '../tiles/IconDisc';

/** Where customers write to when something has gone wrong. */
export const AfterSales = () => (
  <MarketPage testID="after-sales" title={strings('lang0801.shouhou_title')}>
    <Card style={{ alignItems: 'center', paddingVertical: space.xxl }}>
      <IconDisc name="mail" size={72} />
      <ShopText kind="heading" centered>
        {strings('lang0801.shouhou_title')}
      </ShopText>
      <ShopText kind="body" ink="accent" centered selectable>
        {strings('lang0801.shouhou_content')}
      </ShopText>
    </Card>
  </MarketPage>
);
