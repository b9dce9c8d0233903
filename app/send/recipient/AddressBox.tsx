import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AccountIdenticon } from 'app/components/UI/pictures/AccountIdenticon';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface AddressBoxProps {
  label: string;
  /** Its picture stands at the head of the box. */
  address?: string;
  highlighted?: boolean;
  children: ReactNode;
  /** At the end of the box. */
  button?: ReactNode;
}

/** The frame around the sender or the recipient. */
export function AddressBox({ label, address, highlighted, children, button }: AddressBoxProps) {
  const { colors } = useTheme();
  const edge = highlighted ? colors.primary.default : colors.border.muted;
  return (
    <View>
      <Text style={[typography.smallBold, styles.label, { color: colors.text.alternative }]}>{label}</Text>
      <View
        style={[
          styles.box,
          { borderColor: edge, backgroundColor: colors.background.alternative },
          highlighted && { boxShadow: `0 0 0 1px ${edge}` },
        ]}
      >
        {address ? <AccountIdenticon address={address} diameter={32} /> : null}
        <View style={styles.content}>{children}</View>
        {button}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: space.xs },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingLeft: space.m,
    paddingRight: space.m,
    paddingVertical: space.s,
    borderWidth: 1,
    borderRadius: radius.m,
  },
  content: { flex: 1, minWidth: 0 },
});
