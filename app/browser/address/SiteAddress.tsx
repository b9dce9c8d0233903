import { StyleSheet, Text, View } from 'react-native';
import { headEllipsis } from 'app/components/UI/text/headEllipsis';
import { getUrlObj } from 'app/engine/browserInput';
import { typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { asciiHost } from './isHostAllowed';

/** An address on one line. Where the host is too long, its end stays, which says whose it is. */
export function SiteAddress({ url }: { url: string }) {
  const { hostname, port, pathname, query, hash } = getUrlObj(url);
  const look = [typography.caption, { color: useTheme().colors.text.alternative }];
  return (
    <View style={styles.line}>
      <Text testID="site-host" numberOfLines={1} ellipsizeMode="head" style={[look, styles.host]}>
        {asciiHost(hostname) + (port && `:${port}`)}
      </Text>
      <Text numberOfLines={1} style={[look, styles.path]}>
        {pathname + query + hash}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  host: { flexShrink: 1, ...headEllipsis },
  path: { flex: 1 },
});
