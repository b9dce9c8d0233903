import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useEnsName } from 'app/components/hooks/useEnsName';
import { AccountIdenticon } from 'app/components/UI/pictures/AccountIdenticon';
import { renderShortAddress } from 'app/engine/addresses';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface ContactAddressRowProps {
  address: string;
  name?: string;
  onAccountPress?: (address: string) => void;
  onAccountLongPress?: (address: string) => void;
}

export const ContactAddressRow = memo(function ContactAddressRow({
  address,
  name,
  onAccountPress,
  onAccountLongPress,
}: ContactAddressRowProps) {
  const { colors } = useTheme();
  const found = useEnsName(name ? undefined : address);

  const title = name || found;
  const short = renderShortAddress(address);
  const hasName = !!title && !title.startsWith(' ');
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onAccountPress?.(address)}
      onLongPress={() => onAccountLongPress?.(address)}
      android_ripple={{ color: colors.border.muted }}
      style={({ pressed }) => [styles.row, pressed && { backgroundColor: colors.background.alternative }]}
    >
      <AccountIdenticon address={address} diameter={28} noFadeIn />
      <View style={styles.texts}>
        <Text
          numberOfLines={1}
          style={[
            typography.small,
            title === address ? styles.address : styles.title,
            { color: colors.text.default },
          ]}
        >
          {hasName ? title : short}
        </Text>
        {hasName ? (
          <Text numberOfLines={1} style={[typography.caption, { color: colors.text.alternative }]}>
            {short}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 60,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  texts: { flex: 1, minWidth: 0 },
  title: { fontSize: 15 },
  address: { fontSize: 13 },
});
