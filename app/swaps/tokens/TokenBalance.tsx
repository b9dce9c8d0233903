import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { holdingOf } from 'app/accounts/holdingOf';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { renderFromTokenMinimalUnit } from 'app/engine/numbers';
import { isSwapsNativeAsset, type SwapsTokenInfo } from 'app/engine/swaps';
import type { RootState } from 'app/store/RootState';
import { useMoney } from '../parts/money';

/** What the wallet knows the account to hold of a token. The chain is not asked for a whole list. */
export function TokenBalance({ token }: { token: SwapsTokenInfo }) {
  const asset = { isETH: isSwapsNativeAsset(token), address: token.address };
  const units = BigInt(useSelector((state: RootState) => holdingOf(state, asset).held) ?? 0);
  const worth = useMoney().worth(units, token);
  return (
    <View>
      <ThemedText right noMargin>
        {renderFromTokenMinimalUnit(units, token.decimals)}
      </ThemedText>
      {units && worth ? (
        <ThemedText right small muted noMargin>
          {worth}
        </ThemedText>
      ) : null}
    </View>
  );
}
