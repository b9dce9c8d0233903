import { Card } from 'app/components/shop/Card';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';

/** Keeps the place of a list that is empty or has not come yet. */
export const Placeholder = ({ text = strings('borvik.Load') }: { text?: string }) => (
  <Card style={{ paddingVertical: space.xxl }}>
    <ShopText ink="quiet" centered>
      {text}
    </ShopText>
  </Card>
);
