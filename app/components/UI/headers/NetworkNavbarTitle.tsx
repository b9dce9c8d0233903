import { Pressable, StyleSheet, Text } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { toggleNetworkModal } from 'app/store/slices/modals';
import { fontStyles, useTheme } from 'app/theme/theme';
import { useGuardedToggle } from '../inputs/useGuardedToggle';
import { networkLabel } from './networkLabel';
import { NetworkLine } from './NetworkLine';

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
      <NetworkLine name={name} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.2 },
  title: { ...fontStyles.normal, fontSize: 18 },
});
