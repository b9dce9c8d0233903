import { useMemo, useState, type ReactElement, type ReactNode } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { IconButton } from '../buttons/IconButton';
import { TextField } from '../inputs/TextField';
import { Icon } from '../pictures/Icon';
import { BottomSheet } from './BottomSheet';

export interface SearchSheetItem {
  key: string;
  label: string;
  detail?: string;
  /** Before the texts, 40 by 40. */
  picture?: ReactNode;
  /** Found by these words too. */
  keywords?: string;
}

export interface SearchSheetProps<Item extends SearchSheetItem> {
  isVisible: boolean;
  onClose: () => void;
  title: string;
  items: readonly Item[];
  selectedKey?: string;
  onSelect: (item: Item) => void;
  placeholder?: string;
  /** Drawn when nothing fits the search. */
  emptyText?: string;
  /** Off for short lists. */
  searchable?: boolean;
  footer?: ReactElement | null;
  testID?: string;
}

const plain = (text: string) =>
  text
    .normalize('NFKD')
    .replace(/\p{Mn}/gu, '')
    .toLowerCase();

/** Every word of the search occurs in the item; letter case and accents do not matter. */
export function searchItems<Item extends SearchSheetItem>(
  items: readonly Item[],
  search: string,
): readonly Item[] {
  const words = plain(search).split(/\s+/).filter(Boolean);
  if (!words.length) return items;
  return items.filter(({ label, detail = '', keywords = '' }) => {
    const text = plain(`${label} ${detail} ${keywords}`);
    return words.every(word => text.includes(word));
  });
}

/** Picks one of many: tokens, networks, languages, currencies, countries. */
export function SearchSheet<Item extends SearchSheetItem>({
  isVisible,
  onClose,
  title,
  items,
  selectedKey,
  onSelect,
  placeholder,
  emptyText,
  searchable = true,
  footer,
  testID,
}: SearchSheetProps<Item>) {
  const { colors } = useTheme();
  const [search, setSearch] = useState('');
  const found = useMemo(() => searchItems(items, search), [items, search]);

  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      onHidden={() => setSearch('')}
      title={title}
      tall={searchable}
      testID={testID}
      style={styles.sheet}
    >
      {searchable ? (
        <TextField
          value={search}
          onChangeText={setSearch}
          placeholder={placeholder}
          accessibilityLabel={placeholder ?? title}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          containerStyle={styles.search}
          left={<Icon name="search" size={20} color={colors.icon.alternative} />}
          right={
            search ? (
              <IconButton
                name="close"
                size={20}
                color={colors.icon.muted}
                label={strings('controls.clear')}
                onPress={() => setSearch('')}
                style={styles.clear}
              />
            ) : null
          }
        />
      ) : null}
      <FlatList
        data={found}
        keyExtractor={item => item.key}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={14}
        style={searchable ? styles.list : undefined}
        ListFooterComponent={footer}
        ListEmptyComponent={
          emptyText ? (
            <Text style={[typography.small, styles.empty, { color: colors.text.muted }]}>{emptyText}</Text>
          ) : null
        }
        renderItem={({ item }) => {
          const selected = item.key === selectedKey;
          return (
            <Pressable
              accessibilityRole="button"
              accessibilityState={{ selected }}
              onPress={() => onSelect(item)}
              android_ripple={{ color: colors.border.muted }}
              style={({ pressed }) => [
                styles.row,
                pressed && { backgroundColor: colors.background.alternative },
              ]}
            >
              {item.picture}
              <View style={styles.texts}>
                <Text
                  numberOfLines={1}
                  style={[selected ? typography.bodyBold : typography.body, { color: colors.text.default }]}
                >
                  {item.label}
                </Text>
                {item.detail ? (
                  <Text numberOfLines={1} style={[typography.caption, { color: colors.text.muted }]}>
                    {item.detail}
                  </Text>
                ) : null}
              </View>
              {selected ? <Icon name="checkmark" size={22} color={colors.primary.default} /> : null}
            </Pressable>
          );
        }}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingBottom: 0 },
  search: { marginHorizontal: space.l, marginBottom: space.s },
  clear: { marginRight: -space.m },
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 60,
    paddingHorizontal: space.xl,
    paddingVertical: space.s,
  },
  texts: { flex: 1, minWidth: 0 },
  empty: { textAlign: 'center', padding: space.xxl },
});
