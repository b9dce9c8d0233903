/*
 * Collects what a request for quotes needs: two tokens, an amount and a slippage. The pickers, the
 * switch button, the slippage sheet and the acknowledgement write to one SwapPair, while the
 * amount stays a string as typed and is turned into token units at each render. A destination that
 * too few sources vouch for blocks the form: the source, amount and actions are dimmed until it is
 * acknowledged or replaced, but its own picker stays usable. Pressing the quotes button asks the
 * token contracts first, and the parameters built from their answers go to onGetQuotes.
 */
import { useMemo, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useBusy } from 'app/components/hooks/useBusy';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { CurrencyKeypad } from 'app/components/UI/keypad/CurrencyKeypad';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';
import { SafeScrollScreen } from 'app/components/UI/layout/SafeScrollScreen';
import { showToast } from 'app/components/UI/sheets/Toast';
import { Spinner } from 'app/components/UI/status/Spinner';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { readAmount } from 'app/engine/readAmount';
import {
  isSwapsNativeAsset,
  setQuotesNavigationsParams,
  type QuotesParams,
  type SwapsTokenInfo,
} from 'app/engine/swaps';
import { strings } from 'app/i18n/strings';
import { chainIdSelector } from 'app/store/slices/engine';
import {
  swapsTokensSelector,
  swapsTokensWithBalanceSelector,
  swapsTopAssetsSelector,
} from 'app/store/slices/swaps';
import { space, touchTarget } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { getNativeSwapsToken } from 'kit/swaps/nativeSwapsToken';
import { ArrowDivider } from '../parts/ArrowDivider';
import { Dimmed } from '../parts/Dimmed';
import { LargeAmount } from '../parts/LargeAmount';
import { useSwapsTokenBalance } from '../parts/useSwapsTokenBalance';
import { TokenPickerButton } from '../tokens/TokenPickerButton';
import { TokenPickerSheet } from '../tokens/TokenPickerSheet';
import { askContract } from '../trade/askContract';
import { trackToken } from '../trade/trackToken';
import { AmountNote } from './AmountNote';
import { MaxSlippageSheet } from './MaxSlippageSheet';
import {
  isBlocked,
  pickToken,
  shouldEnableDirectWrapping,
  switchTokens,
  type Side,
  type SwapPair,
} from './swapPair';
import { TokenVerification } from './TokenVerification';

const TOP_ASSETS = 20;
const titles = { source: 'swaps.convert_from', destination: 'swaps.convert_to' };

interface SwapFormProps {
  /** The token with which the form begins. */
  sourceAddress: string;
  /** The first list of tokens is on its way. */
  isLoading: boolean;
  onGetQuotes: (params: QuotesParams) => void;
}

export function SwapForm({ sourceAddress, isLoading, onGetQuotes }: SwapFormProps) {
  const { colors } = useTheme();
  const chainId = useSelector(chainIdSelector);
  const tokens = useSelector(swapsTokensSelector);
  const held = useSelector(swapsTokensWithBalanceSelector);
  const top = useSelector(swapsTopAssetsSelector);
  // The network's coin comes first and is filtered out of the others, or it would be listed twice.
  // The cut is made before the filter, so a coin among the first 20 leaves 19 others.
  const popular = useMemo(() => {
    const coin = getNativeSwapsToken(chainId);
    const others = top.slice(0, TOP_ASSETS).filter(one => !isSwapsNativeAsset(one));
    // Until these are known, all tokens are offered.
    return coin && others.length ? [coin, ...others] : others;
  }, [chainId, top]);

  const [amount, setAmount] = useState('0');
  // Undefined until something is chosen, so that pair below can follow the token list while it
  // loads. Once set, a later list no longer changes the pair.
  const [chosen, setPair] = useState<SwapPair>();
  // The address is compared exactly, so it has to be spelled as in the list. If it isn't found,
  // the source begins empty.
  const pair: SwapPair = chosen ?? {
    source: isLoading ? undefined : tokens.find(token => token.address === sourceAddress),
    slippage: AppDefaults.SWAPS.DEFAULT_SLIPPAGE,
  };
  const { source, destination, slippage } = pair;
  // One state serves the three sheets, so that two of them cannot be open together.
  const [sheet, setSheet] = useState<Side | 'slippage'>();
  const closeSheet = () => setSheet(undefined);
  const [shake] = useState(() => new Animated.Value(0));
  const [isBusy, run] = useBusy();

  const holding = useSwapsTokenBalance(source);
  // Stays undefined without a source, which keeps the quotes button disabled.
  const units = source && readAmount(amount, source.decimals);
  // switchTokens returns a pair without isAcknowledged, so a token with few sources that moves
  // from source to destination blocks the form until it is acknowledged there.
  const blocked = isBlocked(pair);
  // While the pair is the coin and its wrapped token, the slippage button is disabled, so the 0
  // that pickToken has set cannot be changed by hand.
  const isWrapping = shouldEnableDirectWrapping(pair, chainId);

  // Works with the pair, amount and slippage of the render in which the button was pressed. What
  // the user edits while the contracts are being asked does not reach this request.
  async function getQuotes() {
    if (!source || !destination) return;
    const both = await Promise.all([source, destination].map(askContract));
    const [sold, bought] = both;
    // Keeps the answers in the form if the pair is still the one from the moment of the press. A
    // choice made in the meantime wins, as it is another object.
    setPair(latest => (latest === chosen ? { ...pair, source: sold, destination: bought } : latest));
    // Read again, because the contract's decimals may differ from those in the list: 1.5 is
    // 1500000 units with 6 decimals, but 15000000 with 7. The units worked out during render must
    // not be sent in their place.
    const soldUnits = readAmount(amount, sold.decimals);
    if (!soldUnits) return;
    // Awaited before the quotes are opened, so a rejection here stops the request just as a silent
    // contract does.
    if (holding.balance) await trackToken(sold);
    onGetQuotes(setQuotesNavigationsParams(sold.address, bought.address, String(soldUnits), slippage, both));
  }

  /** Shows whoever taps the amount where it is typed. */
  function pointToKeypad() {
    // After an earlier run the value rests at 1, and an animation from 1 to 1 would show no
    // movement.
    shake.setValue(0);
    Animated.timing(shake, { toValue: 1, duration: 400, useNativeDriver: nativeDriver }).start();
  }
  // Both ends map to 0, so the keypad rests in its usual place before and after. Between 0.2 and
  // 0.4 it moves from 8 left to 8 right and passes the middle at 0.3.
  const translateX = shake.interpolate({
    inputRange: [0, 0.2, 0.4, 0.6, 0.8, 1],
    outputRange: [0, -8, 8, -5, 5, 0],
  });

  // A function called during render, not a component: a component declared here would be a new
  // type at each render, and React would mount the buttons and sheets anew. The token of the
  // opposite side is passed as other, for the sheet to leave out.
  const picker = (side: Side, initialTokens: SwapsTokenInfo[], other?: SwapsTokenInfo) =>
    isLoading ? (
      <Spinner style={styles.spinner} />
    ) : (
      <>
        <TokenPickerButton
          testID={`swap-${side}`}
          token={pair[side]}
          side={strings(titles[side])}
          onPress={() => setSheet(side)}
        />
        <TokenPickerSheet
          isVisible={sheet === side}
          dismiss={closeSheet}
          title={strings(titles[side])}
          tokens={tokens}
          initialTokens={initialTokens}
          excludeAddress={other?.address}
          onItemPress={token => {
            closeSheet();
            // More than one side may change here. Pairing the coin with its wrapped token sets the
            // slippage to 0, leaving such a pair brings back the default, and a different
            // destination drops the acknowledgement.
            setPair(pickToken(pair, side, token, chainId));
          }}
        />
      </>
    );

  return (
    <SafeScrollScreen testID="swap-form" contentContainerStyle={styles.page}>
      <View style={styles.trade}>
        <Dimmed when={blocked} style={styles.source}>
          {picker('source', held, destination)}
          <Pressable focusable={false} onPress={pointToKeypad}>
            <LargeAmount testID="swap-amount">{amount}</LargeAmount>
          </Pressable>
          <AmountNote token={source} units={units} {...holding} onMax={setAmount} />
          <ArrowDivider>
            <IconButton
              name="arrow-down"
              label={strings('swaps.switch_tokens')}
              color={colors.primary.default}
              disabled={isLoading}
              onPress={() => setPair(switchTokens(pair))}
            />
          </ArrowDivider>
        </Dimmed>
        {picker('destination', popular, source)}
        <TokenVerification
          token={destination}
          isAcknowledged={!blocked}
          onAcknowledge={() => setPair({ ...pair, isAcknowledged: true })}
        />
      </View>
      <Dimmed when={blocked}>
        <Animated.View style={{ transform: [{ translateX }] }}>
          <CurrencyKeypad currency="native" value={amount} onChange={({ value }) => setAmount(value)} />
        </Animated.View>
        <View style={styles.actions}>
          <Pressable
            accessibilityRole="button"
            disabled={isWrapping || isLoading}
            onPress={() => setSheet('slippage')}
            style={styles.slippage}
          >
            <ThemedText bold link={!isWrapping}>
              {strings('swaps.max_slippage_amount', { slippage: `${slippage}%` })}
            </ThemedText>
          </Pressable>
          <ThemedButton
            type="blue"
            testID="get-quotes-button"
            containerStyle={styles.button}
            disabled={!destination || !units || blocked || isBusy}
            onPress={() =>
              run(getQuotes).catch(error => {
                // Tokens and amount are left as they are, so the user can press the button again.
                void AppLogger.error(error, 'Swaps: The contracts of the tokens do not answer');
                showToast(strings('add_asset.no_answer'), { type: 'error' });
              })
            }
          >
            {strings('swaps.get_quotes')}
          </ThemedButton>
        </View>
      </Dimmed>
      <MaxSlippageSheet
        isVisible={sheet === 'slippage'}
        dismiss={closeSheet}
        slippage={slippage}
        onChange={value => setPair({ ...pair, slippage: value })}
      />
    </SafeScrollScreen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  trade: { flexGrow: 1, justifyContent: 'center', gap: space.xs, padding: space.l, paddingBottom: space.s },
  source: { gap: space.xs },
  spinner: { height: 40 },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    paddingTop: space.s,
  },
  slippage: { flex: 1, justifyContent: 'center', minHeight: touchTarget },
  button: { flex: 1 },
});
