import { Image } from 'expo-image';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import { fontStyles, useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';
import { headEllipsis } from '../text/headEllipsis';
import { networkLabel } from './networkLabel';
import { NetworkLine } from './NetworkLine';

interface BrowserNavbarTitleProps {
  hostname: string;
  https: boolean;
  error: boolean;
  /** Address of the site's picture. */
  icon?: string;
  route: { params?: { showUrlModal?: () => void } };
}

/** Whose page is open, and on which network; a tap opens the address bar. */
export function BrowserNavbarTitle({ hostname, https, error, icon, route }: BrowserNavbarTitleProps) {
  const { colors } = useTheme();
  const { name, color } = networkLabel(
    useSelector(({ engine }: RootState) => engine.backgroundState.NetworkController),
  );

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${hostname}, ${name}`}
      onPress={() => route.params?.showUrlModal?.()}
      hitSlop={8}
      style={({ pressed }) => [styles.area, pressed && styles.pressed]}
    >
      <View style={styles.row}>
        {icon ? <Image source={{ uri: icon }} style={styles.icon} alt="" /> : null}
        <Text numberOfLines={1} ellipsizeMode="head" style={[styles.host, { color: colors.text.default }]}>
          {hostname}
        </Text>
        {https && !error ? (
          <Icon name="lock" size={14} color={colors.text.default} style={styles.lock} />
        ) : null}
      </View>
      <NetworkLine name={name} color={color ?? colors.error.default} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.2 },
  row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { width: 16, height: 16, marginRight: 6 },
  host: { ...fontStyles.normal, fontSize: 14, textAlign: 'center', flexShrink: 1, ...headEllipsis },
  lock: { marginLeft: 4 },
});
