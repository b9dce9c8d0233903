import { Text, type TextProps } from 'react-native';
import { useMarketColors, type MarketColors } from 'app/theme/marketColors';
import { typography, type Typography } from 'app/theme/scale';

export interface ShopTextProps extends TextProps {
  kind?: keyof Typography;
  ink?: keyof MarketColors;
  centered?: boolean;
}

/** Text in one of the app's type styles and one of the marketplace's colours. */
export function ShopText({ kind = 'small', ink = 'text', centered, style, ...text }: ShopTextProps) {
  const color = useMarketColors()[ink];
  return <Text {...text} style={[typography[kind], { color }, centered && { textAlign: 'center' }, style]} />;
}
