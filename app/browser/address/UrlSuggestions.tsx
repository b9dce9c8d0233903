import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useStore } from 'react-redux';
import { SiteFavicon } from 'app/components/UI/pictures/SiteFavicon';
import { getHost } from 'app/engine/browserInput';
import type { RootState } from 'app/store/RootState';
import type { Bookmark } from 'app/store/slices/bookmarks';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { SiteAddress } from './SiteAddress';
import { suggestSites } from './suggestSites';

const TYPING_PAUSE = 500;
const SHORTEST_INPUT = 2;

interface Props {
  input: string;
  onSubmit(url: string): void;
  onDismiss(): void;
}

/** Up to three sites for what is being typed, or the text itself. A tap below them closes the entry. */
export function UrlSuggestions({ input, onSubmit, onDismiss }: Props) {
  const { colors } = useTheme();
  const store = useStore<RootState>();
  const [search] = useState(() => suggestSites(store.getState().browser.history));
  const [results, setResults] = useState<Bookmark[]>([]);
  // The address that the entry opens with is no search: its rows would make way under the finger once somebody types.
  const searched = useRef(input);
  useEffect(() => {
    if (input === searched.current) return;
    searched.current = input;
    const timer = setTimeout(() => setResults(search(input)), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [input, search]);

  const row = (target: string, title: string, url?: string) => (
    <Pressable
      key={target}
      testID="url-suggestion"
      role="button"
      onPress={() => onSubmit(target)}
      style={({ pressed }) => [styles.row, pressed && { backgroundColor: colors.background.alternative }]}
    >
      {url ? <SiteFavicon url={url} title={title} size={26} /> : null}
      <View style={styles.fill}>
        <Text numberOfLines={1} style={[typography.small, { color: colors.text.default }]}>
          {title}
        </Text>
        {url ? <SiteAddress url={url} /> : null}
      </View>
    </Pressable>
  );
  const rows = results.length
    ? results.map(({ url, name }) => row(url, name || getHost(url), url))
    : row(input, input);

  return (
    <View style={styles.fill}>
      {input.length >= SHORTEST_INPUT ? rows : null}
      <Pressable accessible={false} focusable={false} onPress={onDismiss} style={styles.fill} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 56,
    paddingHorizontal: space.xl,
  },
});
