import { View, type StyleProp, type ViewStyle } from 'react-native';
import { CoinPicture } from 'app/images/CoinPicture';
import { disc } from './disc';
import { RemoteImage } from './RemoteImage';

export interface TokenSymbolIconProps {
  symbol?: string;
  /** The address of a picture. */
  icon?: string;
  medium?: boolean;
  big?: boolean;
  biggest?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A coin's or a token's icon, or else the first letter of its symbol. */
export function TokenSymbolIcon({ symbol, icon, medium, big, biggest, style, testID }: TokenSymbolIconProps) {
  const place = disc(biggest ? 70 : big ? 50 : medium ? 36 : 24, style);
  if (symbol === 'ETH' || symbol === 'BNB')
    return (
      <View testID={testID} style={place.style}>
        <CoinPicture name={symbol} size={place.size} />
      </View>
    );
  return <RemoteImage testID={testID} fadeIn source={{ uri: icon }} fallback={symbol} style={place.style} />;
}
