import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { TextField } from 'app/components/UI/inputs/TextField';
import { Icon } from 'app/components/UI/pictures/Icon';
import { getTokenListArray } from 'app/components/UI/TokenLogos/getTokenList';
import { searchTokens } from 'app/components/UI/TokenLogos/searchTokens';
import { strings } from 'app/i18n/strings';
import { useTheme } from 'app/theme/theme';
import type { ListedToken } from 'kit/controllers/TokenListController';

export interface TokenSearch {
  searchQuery: string;
  results: ListedToken[];
}

interface TokenSearchFieldProps {
  /** Called again when the token list loads after the text was typed. Must be a stable function. */
  onSearch: (search: TokenSearch) => void;
  onFocus?: () => void;
  onBlur?: () => void;
}

/** Searches the chain's list of tokens while the user types. */
export function TokenSearchField({ onSearch, ...field }: TokenSearchFieldProps) {
  const { colors } = useTheme();
  const tokens = useSelector(getTokenListArray);
  const [searchQuery, setSearchQuery] = useState('');
  useEffect(
    () => onSearch({ searchQuery, results: searchTokens(tokens, searchQuery) }),
    [onSearch, searchQuery, tokens],
  );
  return (
    <TextField
      {...field}
      accessibilityLabel={strings('token.search_tokens_placeholder')}
      placeholder={strings('token.search_tokens_placeholder')}
      left={<Icon name="search" size={22} color={colors.icon.alternative} />}
      autoCapitalize="none"
      autoCorrect={false}
      value={searchQuery}
      onChangeText={setSearchQuery}
    />
  );
}
