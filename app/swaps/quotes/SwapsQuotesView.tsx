import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { getQuotesNavigationsParams, isSwapsAllowed } from 'app/engine/swaps';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import { swapsTokensSelector } from 'app/store/slices/swaps';
import { useCloseFlow } from '../parts/useCloseFlow';
import { QuoteRun } from './QuoteRun';

/** The second screen of a swap: the quotes, and the swipe that takes the best one. */
export function SwapsQuotesView({ navigation, route }: ScreenProps<'SwapsQuotesView'>) {
  const { sourceTokenAddress, destinationTokenAddress, sourceAmount, slippage, tokens } =
    getQuotesNavigationsParams(route);
  const walletAddress = useSelector(selectedAddressSelector);
  const listed = useSelector(swapsTokensSelector);
  const chainId = useSelector(chainIdSelector);
  const [openedOn] = useState(chainId);
  const [attempt, setAttempt] = useState(0);
  // Kept through new and expired quotes: falling back unseen to the proposed limit would approve more than was chosen.
  const [limit, setLimit] = useState<bigint>();
  const closeFlow = useCloseFlow(navigation);
  // The screen itself stays until it has slid away.
  const hasLeft = useRef(false);
  useEffect(() => navigation.addListener('beforeRemove', () => (hasLeft.current = true)), [navigation]);

  const known = [...(tokens ?? []), ...listed];
  const [sourceToken, destinationToken] = [sourceTokenAddress, destinationTokenAddress].map(address =>
    known.find(token => token.address === address.toLowerCase()),
  );
  // On another network the same addresses are other tokens.
  const trade =
    sourceToken && destinationToken && sourceAmount && chainId === openedOn && isSwapsAllowed(chainId)
      ? { sourceToken, destinationToken, sourceAmount, slippage, walletAddress, chainId }
      : undefined;

  const isPossible = !!trade;
  useEffect(() => {
    if (!isPossible && navigation.canGoBack()) navigation.goBack();
  }, [isPossible, navigation]);

  if (!trade) return null;
  return (
    <QuoteRun
      key={[
        attempt,
        walletAddress,
        sourceTokenAddress,
        destinationTokenAddress,
        sourceAmount,
        slippage,
      ].join()}
      trade={trade}
      ownLimit={{ limit, setLimit }}
      hasLeft={() => hasLeft.current}
      navigation={navigation}
      onRetry={() => setAttempt(attempt + 1)}
      onDone={closeFlow}
    />
  );
}
