/*
 * Lets the user choose a token for one side of a trade, from a list, by search or by pasting an
 * address. `find` supplies the rows for each search text, and `renderLookup` supplies what appears
 * when there are none, so an address that no list knows leads to `PastedToken`. A picked row and
 * an imported token both end in `onItemPress`. Closing the sheet after a choice is left to the
 * parent.
 */
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { anonymous, track } from 'app/analytics/track';
import { Icon } from 'app/components/UI/pictures/Icon';
import { SearchSheet } from 'app/components/UI/sheets/SearchSheet';
import { AlertBanner } from 'app/components/UI/status/AlertBanner';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { TokenSymbolIcon } from 'app/components/UI/TokenLogos/TokenSymbolIcon';
import type { SwapsTokenInfo } from 'app/engine/swaps';
import { strings } from 'app/i18n/strings';
import { chainIdSelector } from 'app/store/slices/engine';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Link } from '../parts/Link';
import { useExplorerLinks } from '../parts/useExplorerLinks';
import { findTokens, pastedAddress } from './findTokens';
import { PastedToken } from './PastedToken';
import { TokenBalance } from './TokenBalance';

interface TokenPickerSheetProps {
  isVisible: boolean;
  dismiss: () => void;
  title: string;
  /** All that can be found. */
  tokens: readonly SwapsTokenInfo[];
  /** Shown before any search; all of them when there is nothing here to choose from. */
  initialTokens: readonly SwapsTokenInfo[];
  /** The token on the other side of the trade. */
  excludeAddress?: string;
  onItemPress: (token: SwapsTokenInfo) => void;
}

/**
 * The address serves as the key, so a list must not hold the same one twice. Each row mounts a
 * `TokenBalance`, which subscribes to the store, and this makes rows costly in large numbers.
 */
const toItem = (token: SwapsTokenInfo) => ({
  token,
  key: token.address,
  label: token.symbol,
  detail: token.name,
  picture: <TokenSymbolIcon medium icon={token.iconUrl} symbol={token.symbol} />,
  right: <TokenBalance token={token} />,
});

export function TokenPickerSheet(props: TokenPickerSheetProps) {
  const { isVisible, dismiss, title, tokens, initialTokens, excludeAddress, onItemPress } = props;
  const { colors } = useTheme();
  const chainId = useSelector(chainIdSelector);
  const explorer = useExplorerLinks();

  // The first argument, the sheet's own items, is ignored because that list is empty on purpose;
  // the tokens come from the props. The dependencies must name all three, or the search would go
  // on using an old list.
  const find = useCallback(
    (_: unknown, search: string) => {
      // The token on the other side is removed before the search, so it cannot take up one of the
      // limited number of matches.
      const offered = (list: readonly SwapsTokenInfo[]) =>
        list.filter(token => token.address !== excludeAddress);
      if (search.trim()) return findTokens(offered(tokens), search).map(toItem);
      // If `initialTokens` holds only the excluded token, `first` is empty and the full list is
      // shown instead.
      const first = offered(initialTokens);
      return (first.length ? first : offered(tokens)).map(toItem);
    },
    [tokens, initialTokens, excludeAddress],
  );

  // An import is reported first and then follows the same path as a pressed row.
  function importToken(token: SwapsTokenInfo) {
    const params = { address: token.address, symbol: token.symbol, chain_id: chainId };
    track('CUSTOM_TOKEN_IMPORTED', anonymous(params));
    onItemPress(token);
  }
  /** The sheet would cover the explorer's page. */
  const leaveFor = (open: () => void) => () => {
    open();
    dismiss();
  };

  function renderLookup(search: string) {
    const address = pastedAddress(search);
    // Text that is not an address gives nothing to look up. The other side's token is refused too,
    // as a token cannot be traded for itself. `pastedAddress` returns lower case, so
    // `excludeAddress` has to be in lower case for this comparison to match.
    if (!address || address === excludeAddress) return undefined;
    const link = explorer && { name: explorer.name, verify: leaveFor(() => explorer.openToken(address)) };
    return <PastedToken address={address} explorer={link} onImport={importToken} />;
  }

  return (
    <SearchSheet
      testID="token-picker"
      isVisible={isVisible}
      onClose={dismiss}
      title={title}
      placeholder={strings('swaps.search_token')}
      items={NO_ITEMS}
      find={find}
      onSelect={item => onItemPress(item.token)}
      emptyText={searchString => strings('swaps.no_tokens_result', { searchString })}
      renderEmpty={renderLookup}
      footer={
        <AlertBanner
          style={styles.hint}
          renderIcon={() => <Icon name="info-circle" size={18} color={colors.primary.default} />}
        >
          <Sentence reset end={explorer && strings('unit.point')}>
            <Bold>{strings('swaps.cant_find_token')}</Bold>
            {strings('swaps.manually_pasting')}
            {explorer && strings('swaps.token_address_can_be_found')}
            {explorer && (
              <Link underline onPress={leaveFor(explorer.openTokenList)}>
                {explorer.name}
              </Link>
            )}
          </Sentence>
        </AlertBanner>
      }
    />
  );
}

/** Rows are made only for what a search finds, not for each of thousands of tokens. */
const NO_ITEMS: ReturnType<typeof toItem>[] = [];

const styles = StyleSheet.create({ hint: { margin: space.l } });
