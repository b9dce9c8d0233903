import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { AppDefaults } from 'app/engine/AppDefaults';
import type { TokenList } from 'kit/controllers/TokenListController';
import { disc } from './disc';
import { getTokenList } from './getTokenList';
import { TokenLogo } from './TokenLogo';

interface TokenImageProps {
  asset: { address?: string; symbol?: string };
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
  /** In place of the current chain's. */
  tokenList?: TokenList;
}

/** A token's logo, found by its address: the token list's, else the one on our back end. */
export function TokenImage({ asset, containerStyle, iconStyle, tokenList }: TokenImageProps) {
  const stored = useSelector(getTokenList);
  const list = tokenList ?? stored;
  const address = asset.address ?? '';
  const logo =
    list[address]?.iconUrl ||
    list[address.toLowerCase()]?.iconUrl ||
    `${AppDefaults.TOKENS_IMAGES_URL}${address}.png`;
  const { size, style } = disc(50, containerStyle);
  return (
    <View style={style}>
      <TokenLogo logo={logo} symbol={asset.symbol} customStyle={[{ width: size }, iconStyle]} />
    </View>
  );
}
