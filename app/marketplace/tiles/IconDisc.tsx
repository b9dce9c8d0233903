import { View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import type { IconName } from 'app/components/UI/pictures/iconNames';
import { useMarketColors } from 'app/theme/marketColors';

export function IconDisc({ name, size = 48 }: { name: IconName; size?: number }) {
  const { tint, accent } = useMarketColors();
  return (
    <View style={{ padding: size / 4, borderRadius: size / 2, backgroundColor: tint }}>
      <Icon name={name} size={size / 2} color={accent} />
    </View>
  );
}
