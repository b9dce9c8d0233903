import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { toggleNetworkModal } from 'app/store/slices/modals';
import { fontStyles, useTheme } from 'app/theme/theme';
import { useGuardedToggle } from '../inputs/useGuardedToggle';
import { networkLabel } from './networkLabel';

interface NetworkNavbarTitleProps {
  /** A text key, or the text itself when `translate` is off. */
  title?: string;
  translate?: boolean;
  disableNetwork?: boolean;
}

/** A screen's title over the network that it works on; a tap offers the other networks. */
export function NetworkNavbarTitle({
  title,
  translate = true,
  disableNetwork = false,
}: NetworkNavbarTitleProps) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const network = useSelector(({ engine }: RootState) => engine.backgroundState.NetworkController);
  const openNetworks = useGuardedToggle(() => dispatch(toggleNetworkModal()));
  const { name, color } = networkLabel(network);
  const text = title && (translate ? strings(title) : title);

  return (
    <Pressable
      testID="open-networks-button"
      accessibilityRole={disableNetwork ? 'header' : 'button'}
      accessibilityLabel={[text, name].filter(Boolean).join(', ')}
      disabled={disableNetwork}
      onPress={openNetworks}
      hitSlop={8}
      style={({ pressed }) => [styles.area, pressed && styles.pressed]}
    >
      {text ? (
        <Text numberOfLines={1} style={[styles.title, { color: colors.text.default }]}>
          {text}
        </Text>
      ) : null}
      <View style={styles.network}>
        <View
          style={[
            styles.dot,
            { borderColor: colors.border.default },
            color ? { backgroundColor: color, borderWidth: StyleSheet.hairlineWidth } : { borderWidth: 1 },
          ]}
        />
        <Text
          testID="navbar-title-network"
          numberOfLines={1}
          style={[styles.name, { color: colors.text.alternative }]}
        >
          {name}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.2 },
  title: { ...fontStyles.normal, fontSize: 18 },
  network: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 5, height: 5, borderRadius: 2.5, marginRight: 5 },
  name: { ...fontStyles.normal, fontSize: 11, flexShrink: 1 },
});
