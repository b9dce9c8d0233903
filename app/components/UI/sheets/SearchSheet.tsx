/*
 * Shows a searchable list in a tall bottom sheet and hands the tapped item to the parent. Typed
 * text is kept together with the page it belongs to, and `find` derives the visible rows from
 * `items` and that text. Changing the page or hiding the sheet empties the search. A tap on a row
 * calls nothing but `onSelect`, so the parent decides whether the sheet closes.
 */
import { useContext, useMemo, useRef, useState, type ReactElement, type ReactNode } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View, type TextInput } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { IconButton } from '../buttons/IconButton';
import { TextField } from '../inputs/TextField';
import { Icon } from '../pictures/Icon';
import { BottomSheet } from './BottomSheet';

interface SearchSheetItem {
  /**
   * Must be unique within the list: it identifies the row to `FlatList` and is what `selectedKey`
   * is compared with.
   */
  key: string;
  label: string;
  detail?: string;
  /** Before the texts, 40 by 40. */
  picture?: ReactNode;
  /** After the texts. */
  right?: ReactNode;
  /** Found by these words too. */
  keywords?: string;
}

interface SearchSheetProps<Item extends SearchSheetItem> {
  isVisible: boolean;
  onClose: () => void;
  /** Takes the back button in place of `onClose`. */
  onBack?: () => void;
  /**
   * Runs after the search has been emptied.
   */
  onHidden?: () => void;
  title: string;
  description?: string;
  /** Above the search field. */
  header?: ReactNode;
  /** Names the list, for a sheet that shows several in turn: each begins with an empty search. */
  page?: string;
  /** In place of the search for whole words, such as one that `fuzzySearch` makes. */
  find?: (items: readonly Item[], search: string) => readonly Item[];
  items: readonly Item[];
  selectedKey?: string;
  onSelect: (item: Item) => void;
  /**
   * Also read out as the name of the field; without it the title serves.
   */
  placeholder?: string;
  /** Drawn when nothing fits the search. */
  emptyText?: string | ((search: string) => string);
  /** What it gives stands in the place of `emptyText`. */
  renderEmpty?: (search: string) => ReactElement | undefined;
  footer?: ReactElement | null;
  testID?: string;
}

/**
 * NFKD splits an accented letter into its base and combining marks, and the marks are then
 * dropped: "Zürich" becomes "zurich". Both the search and the item must pass through here, or they
 * would not meet.
 */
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
  // `filter(Boolean)` drops the empty pieces that spaces at either end leave behind, so a search
  // of nothing but spaces counts as empty.
  const words = plain(search).split(/\s+/).filter(Boolean);
  // The same array is returned, not a copy, so the list sees unchanged data.
  if (!words.length) return items;
  return items.filter(({ label, detail = '', keywords = '' }) => {
    // The spaces keep a word from matching across the border of two fields. With the label "US
    // Dollar" and the detail "USD", the search "usd dol" fits, since the order of words is free,
    // while "dollarusd" does not.
    const text = plain(`${label} ${detail} ${keywords}`);
    return words.every(word => text.includes(word));
  });
}

/** Picks one of many: tokens, networks, languages, currencies, countries. */
export function SearchSheet<Item extends SearchSheetItem>({
  isVisible,
  onClose,
  onBack,
  onHidden,
  title,
  description,
  header,
  page,
  find = searchItems,
  items,
  selectedKey,
  onSelect,
  placeholder,
  emptyText,
  renderEmpty,
  footer,
  testID,
}: SearchSheetProps<Item>) {
  const { colors } = useTheme();
  const insets = useContext(SafeAreaInsetsContext);
  // The page is stored beside the text so that a change of page can be noticed during rendering.
  const [typed, setTyped] = useState({ page, text: '' });
  // Setting state while rendering makes React render again before it draws, so the old text never
  // appears on the new page. An effect would come a frame too late. The next pass finds equal
  // pages, which ends the repetition.
  if (typed.page !== page) setTyped({ page, text: '' });
  const search = typed.text;
  // Runs again when `find` or `items` is a new object, so a parent should keep both stable; a
  // `find` created in each render would search each time.
  const found = useMemo(() => find(items, search), [find, items, search]);
  const field = useRef<TextInput>(null);
  const list = useRef<FlatList<Item>>(null);

  function setSearch(text: string) {
    setTyped({ page, text });
    // The results may be far shorter or in another order, so the list jumps back to its start
    // instead of keeping an offset that belonged to the old rows.
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }

  // The empty view is built on each render, even while there are matches, so `renderEmpty` and a
  // function in `emptyText` must have no side effects. `emptyText` is used when `renderEmpty` is
  // absent or gives undefined.
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      onBack={onBack}
      onHidden={() => {
        // Emptied here and not in `onClose`, so the rows stay as they are until the sheet reports
        // that it is hidden, and the next opening starts afresh.
        setSearch('');
        onHidden?.();
      }}
      title={title}
      tall
      testID={testID}
      // The list reaches down to the phone's own bar, and no further.
      style={{ paddingBottom: insets?.bottom ?? 0 }}
    >
      {description ? (
        <Text style={[typography.small, styles.description, { color: colors.text.alternative }]}>
          {description}
        </Text>
      ) : null}
      {header}
      <TextField
        ref={field}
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
              onPress={() => {
                setSearch('');
                // Pressing the button may take the focus from the field; giving it back lets the
                // user type on at once.
                field.current?.focus();
              }}
              style={styles.clear}
            />
          ) : null
        }
      />
      <FlatList
        key={page}
        ref={list}
        data={found}
        keyExtractor={item => item.key}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={14}
        style={styles.list}
        ListFooterComponent={footer}
        ListEmptyComponent={
          renderEmpty?.(search) ??
          (emptyText ? (
            <Text style={[typography.small, styles.empty, { color: colors.text.muted }]}>
              {typeof emptyText === 'string' ? emptyText : emptyText(search)}
            </Text>
          ) : null)
        }
        renderItem={({ item }) => {
          // Without a `selectedKey` no row matches. Selection shows as bold text, a checkmark and
          // the accessibility state.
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
              {item.right}
              {selected ? <Icon name="checkmark" size={22} color={colors.primary.default} /> : null}
            </Pressable>
          );
        }}
      />
    </BottomSheet>
  );
}

/**
 * `minWidth: 0` lets the texts shrink beside the picture and the right part, so a long label is
 * cut to its one line. `list` takes the height that the parts above it leave.
 */
const styles = StyleSheet.create({
  description: { marginHorizontal: space.xl, marginBottom: space.m },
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
