import { useMemo, useRef } from 'react';
import { FlatList, StyleSheet, Text, View, type TextInput } from 'react-native';
import { useSelector } from 'react-redux';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { TextField } from 'app/components/UI/inputs/TextField';
import { longList } from 'app/components/UI/layout/longList';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { Icon } from 'app/components/UI/pictures/Icon';
import { getTokenListArray } from 'app/components/UI/TokenLogos/getTokenList';
import { searchTokens } from 'app/components/UI/TokenLogos/searchTokens';
import { AppDefaults } from 'app/engine/AppDefaults';
import { isMainnetByChainId } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { chainIdSelector } from 'app/store/slices/engine';
import type { AssetRecord } from 'app/store/slices/transaction';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { RequestAssetRow } from './RequestAssetRow';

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
  const own = useMemo(() => {
    const known = new Map(listed.map(one => [one.address.toLowerCase(), one]));
    return tokens.map(token => ({ ...known.get(token.address.toLowerCase()), ...token }));
  }, [tokens, listed]);
  const results = useMemo(
    () => (canSearch && search ? searchTokens(listed, search).slice(0, MOST_RESULTS) : undefined),
    [canSearch, listed, search],
  );
  const clear = () => {
    onSearch('');
    input.current?.focus();
  };
  const weak = { color: colors.text.alternative };
  const picks = results ?? (canSearch ? [coin, SAI] : [coin]);
  const head = (
    <>
      <View style={styles.top}>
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
      </View>
      <View testID="searched-asset-results">
        <Text style={[styles.heading, weak]}>
          {strings(results ? 'payment_request.search_results' : 'payment_request.search_top_picks')}
        </Text>
        {picks.map((asset, index) => (
          <RequestAssetRow
            key={asset.address ?? ''}
            asset={asset}
            index={index}
            count={picks.length}
            onSelect={onSelect}
          />
        ))}
        {picks.length ? null : (
          <Text style={[styles.empty, weak]}>{strings('payment_request.search_no_tokens_found')}</Text>
        )}
      </View>
      {own.length ? (
        <Text style={[styles.heading, weak]}>{strings('payment_request.your_tokens')}</Text>
      ) : null}
    </>
  );

  return (
    <MenuPage testID="request-screen" isList>
      <FlatList
        data={own}
        {...longList}
        keyExtractor={token => token.address}
        renderItem={({ item, index }) => (
          <RequestAssetRow asset={item} index={index} count={own.length} onSelect={onSelect} />
        )}
        ListHeaderComponent={head}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      />
    </MenuPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: space.s, paddingBottom: space.l },
  top: { gap: space.l, paddingHorizontal: space.l },
  heading: { ...typography.smallBold, padding: space.l, paddingBottom: space.s },
  empty: { ...typography.small, paddingHorizontal: space.l },
});
