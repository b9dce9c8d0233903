import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { strings } from 'app/i18n/strings';
import { useMarketColors } from 'app/theme/marketColors';
import { space } from 'app/theme/scale';
import { useBusy } from '../hooks/useBusy';
import { Icon } from '../UI/pictures/Icon';
import { Card } from './Card';
import { ShopButton } from './ShopButton';
import { ShopText } from './ShopText';

/** In place of what could not be loaded. It tries again when the user comes back to the page. */
export function LoadFailure({ retry }: { retry: () => Promise<unknown> }) {
  const [busy, run] = useBusy();
  const navigation = useNavigation();
  useEffect(() => navigation.addListener('focus', () => void run(retry)));
  return (
    <Card testID="load-failure" style={{ alignItems: 'center', paddingVertical: space.xxl }}>
      <Icon name="wifi-off" size={32} color={useMarketColors().quiet} />
      <ShopText ink="quiet">{strings('borvik.loadfail')}</ShopText>
      <ShopButton
        small
        look="soft"
        label={strings('borvik.retry')}
        disabled={busy}
        style={{ paddingHorizontal: space.l }}
        onPress={() => void run(retry)}
      />
    </Card>
  );
}
