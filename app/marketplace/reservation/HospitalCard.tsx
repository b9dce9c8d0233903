import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import { useMarketColors } from 'app/theme/marketColors';
import { space } from 'app/theme/scale';

/** A hospital's name above its doctors. */
export const HospitalCard = ({ name, children }: { name: string; children: ReactNode }) => (
  <Card style={{ gap: space.l }}>
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: space.s }}>
      <Icon name="stethoscope" size={18} color={useMarketColors().accent} />
      <ShopText kind="smallBold" ink="accent" style={{ flex: 1 }}>
        {name}
      </ShopText>
    </View>
    {children}
  </Card>
);
