import { Pressable, View } from 'react-native';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { infoToast } from 'app/service/texts/notices';
import { space } from 'app/theme/scale';
import { openDappPage } from '../openDappPage';
import { IconDisc } from '../tiles/IconDisc';
import { tileLook } from '../tiles/tileLook';

const LINKS = [
  { title: 'shequ.stacking1', text: 'shequ.stacking0', icon: 'shopping-bag' as const },
  { title: 'shequ.stacking3', text: 'shequ.stacking2', icon: 'users' as const, path: '/Staking' },
  { title: 'shequ.stacking4', text: 'shequ.stacking5', icon: 'landmark' as const, path: '/Foundation' },
];

/** The three ways to lock LMR. Merchants do it in the app, the others on the dapp site. */
export function StakingLinks({ navigation }: ScreenProps) {
  const account = useSelectedAddress();
  function open(path?: string) {
    if (!path) navigation.navigate('ZhiYA');
    else if (account) openDappPage(navigation, path);
    else infoToast(strings('borvik.nologin'));
  }
  return (
    <MarketPage testID="staking-links" title={strings('borvik.stacking')}>
      {LINKS.map(({ title, text, icon, path }) => (
        <Pressable key={title} role="button" onPress={() => open(path)}>
          <Card style={[tileLook.row, { paddingVertical: space.xl }]}>
            <IconDisc name={icon} size={60} />
            <View style={[tileLook.rest, { gap: space.xs }]}>
              <ShopText kind="bodyBold" ink="accent">
                {strings(title)}
              </ShopText>
              <ShopText ink="quiet">{strings(text)}</ShopText>
            </View>
          </Card>
        </Pressable>
      ))}
    </MarketPage>
  );
}
