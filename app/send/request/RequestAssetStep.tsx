import { useMemo, useRef } from 'react';
import { StyleSheet, Text, View, type TextInput } from 'react-native';
import { useSelector } from 'react-redux';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { TextField } from 'app/components/UI/inputs/TextField';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { Icon } from 'app/components/UI/pictures/Icon';
import { getTokenListArray } from 'app/components/UI/TokenLogos/getTokenList';
import { searchTokens } from 'app/components/UI/TokenLogos/searchTokens';
import { AppDefaults } from 'app/engine/AppDefaults';
import { toLowerCaseEquals } from 'app/engine/general';
import { isMainnetByChainId } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector } from 'app/store/slices/engine';
import type { AssetRecord } from 'app/store/slices/transaction';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { RequestAssetList } from './RequestAssetList';

const MOST_RESULTS = 6;
const SAI: AssetRecord = {
  address: AppDefaults.SAI_ADDRESS,
  decimals: 18,
  erc20: true,
  name: 'Sai Stablecoin v1.0',
  symbol: 'SAI',
};

interface Props {
  coin: AssetRecord;
  search: string;
  onSearch: (text: string) => void;
  onSelect: (asset: AssetRecord) => void;
}

/** The coin and the account's tokens; on the main network also whatever the token list knows. */
export function RequestAssetStep({ coin, search, onSearch, onSelect }: Props) {
  const { colors } = useTheme();
  const input = useRef<TextInput>(null);
  const canSearch = isMainnetByChainId(useSelector(chainIdSelector));
  const listed = useSelector(getTokenListArray);
  const tokens = useSelector(({ engine }: RootState) => engine.backgroundState.TokensController.tokens);
  const own = useMemo(
    () =>
      tokens.map(token => ({
        ...listed.find(one => toLowerCaseEquals(one.address, token.address)),
        ...token,
      })),
    [tokens, listed],
  );
  const results = useMemo(
    () => (canSearch && search ? searchTokens(listed, search).slice(0, MOST_RESULTS) : undefined),
    [canSearch, listed, search],
  );
  const clear = () => {
    onSearch('');
    input.current?.focus();
  };
  const heading = [typography.smallBold, { color: colors.text.alternative }];

  return (
    <MenuPage testID="request-screen">
      <Text accessibilityRole="header" style={[typography.heading, { color: colors.text.default }]}>
        {strings('payment_request.choose_asset')}
      </Text>
      {canSearch ? (
        <TextField
          ref={input}
          testID="request-search-asset-input"
          placeholder={strings('payment_request.search_assets')}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="go"
          value={search}
          onChangeText={onSearch}
          left={<Icon name="search" size={20} color={colors.text.alternative} />}
          right={
            search ? (
              <IconButton name="close-circle" size={20} label={strings('controls.clear')} onPress={clear} />
            ) : null
          }
        />
      ) : null}
      <View testID="searched-asset-results" style={styles.section}>
        <Text style={heading}>
          {strings(results ? 'payment_request.search_results' : 'payment_request.search_top_picks')}
        </Text>
        <RequestAssetList
          searchResults={results ?? (canSearch ? [coin, SAI] : [coin])}
          handleSelectAsset={onSelect}
          emptyMessage={strings('payment_request.search_no_tokens_found')}
        />
      </View>
      {own.length ? (
        <View testID="own-assets" style={styles.section}>
          <Text style={heading}>{strings('payment_request.your_tokens')}</Text>
          <RequestAssetList searchResults={own} handleSelectAsset={onSelect} />
        </View>
      ) : null}
    </MenuPage>
  );
}

const styles = StyleSheet.create({ section: { gap: space.s } });
