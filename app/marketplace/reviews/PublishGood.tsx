import { useState } from 'react';
import { View } from 'react-native';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { SubmitButton } from 'app/components/shop/SubmitButton';
import { useBusySign, type Say } from 'app/components/shop/useBusySign';
import { useClosing } from 'app/components/shop/useClosing';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { ServiceApi } from 'app/service/ServiceApi';
import { successToast } from 'app/service/texts/notices';
import { useHandIn } from 'app/service/useHandIn';
import { radius, space } from 'app/theme/scale';
import { useProduct } from '../catalogue/useProduct';
import { tellUnpublished } from '../joining/submission';
import { IconDisc } from '../tiles/IconDisc';
import { tileLook } from '../tiles/tileLook';
import { CountField } from './CountField';
import { isReleased } from './describeNotice';

/** Where an approval leads: a product is put on sale, and an institution goes on to its pledge. */
export function PublishGood({ navigation, route }: ScreenProps<'PublishGood'>) {
  const productId = route.params?.item.productId;
  if (productId) return <Release productId={productId} />;
  return (
    <MarketPage testID="institution-approved" title={strings('mechanism.agencycert')}>
      <Card style={{ alignItems: 'center', paddingVertical: space.xxl }}>
        <IconDisc name="shield-check" size={72} />
        <ShopText kind="heading" centered>
          {strings('borvik.jigoushenhetongguo')}
        </ShopText>
        <ShopText ink="quiet" centered>
          {strings('shequ.stacking0')}
        </ShopText>
      </Card>
      <ShopButton label={strings('mechanism.zhiya')} onPress={() => navigation.navigate('ZhiYA')} />
    </MarketPage>
  );
}

function Release({ productId }: { productId: string | number }) {
  const { data } = useProduct(productId);
  const [count, setCount] = useState(1);
  const [busy, run] = useBusySign();
  const selectedAddress = useSelectedAddress();
  const handIn = useHandIn();
  const [isClosing, close] = useClosing(2000);

  async function publish(say: Say) {
    say(strings('borvik.Load'));
    const outcome = await handIn({
      send: () => ServiceApi.publishGood(productId, count),
      onRefused: tellUnpublished,
      async isThere() {
        const { data } = await ServiceApi.getNotice({ selectedAddress });
        return data?.some(notice => String(notice.productId) === String(productId) && isReleased(notice));
      },
    });
    if (outcome !== 'taken') return;
    successToast(strings('mechanism.published'));
    close();
  }

  return (
    <MarketPage testID="publish-good" title={strings('shequ.good1')} busy={busy}>
      <Card style={tileLook.row}>
        <Picture source={data?.product.productLogo} width={100} radius={radius.m} />
        <View style={[tileLook.rest, { gap: space.xs }]}>
          <ShopText kind="bodyBold" ink="accent" numberOfLines={2}>
            {data?.product.productName}
          </ShopText>
          <ShopText ink="quiet" numberOfLines={3}>
            {data?.product.productIntroduction}
          </ShopText>
        </View>
      </Card>
      <Card style={tileLook.row}>
        <ShopText kind="smallBold" style={tileLook.rest}>
          {strings('shequ.number')}
        </ShopText>
        <CountField label={strings('shequ.number')} count={count} onChange={setCount} />
      </Card>
      <SubmitButton disabled={isClosing || Number.isNaN(count)} submit={() => run(publish)} />
    </MarketPage>
  );
}
