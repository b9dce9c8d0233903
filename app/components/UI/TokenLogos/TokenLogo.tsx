import { memo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { CoinPicture, type CoinPictureName } from 'app/images/CoinPicture';
import { disc } from './disc';
import { RemoteImage } from './RemoteImage';

const packaged = new Map<string, CoinPictureName>([
  ['eth-logo.png', 'ETH'],
  ['bnb-logo.png', 'BNB'],
  ['lmr-logo.png', 'LMR'],
]);

export const isPictureAddress = (logo: string) =>
  logo.startsWith('ipfs') || /^(\w+:)?\/\/(localhost\S*|[^\s.]+\.\S{2,})$/.test(logo);

interface TokenLogoProps {
  /** The address of a picture, or the name of one that ships with the app. */
  logo?: string;
  /** Its first letter stands in for a picture that cannot be loaded. */
  symbol?: string;
  customStyle?: StyleProp<ViewStyle>;
}

export const TokenLogo = memo(function TokenLogo({ logo, symbol, customStyle }: TokenLogoProps) {
  if (typeof logo !== 'string') return null;
  const { size, style } = disc(50, customStyle);
  if (isPictureAddress(logo))
    return <RemoteImage fadeIn source={{ uri: logo }} fallback={symbol} style={style} />;
  const name = packaged.get(logo);
  return name ? (
    <View style={style}>
      <CoinPicture name={name} size={size} />
    </View>
  ) : null;
});
