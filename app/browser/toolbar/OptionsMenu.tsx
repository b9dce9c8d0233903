/*
 * Lays a screen-wide close target into a modal and, over it, a card with one row for each option.
 * The caller owns the list and decides whether the menu is mounted; the code here only asks for
 * closing through `onClose`. Labels serve as React keys, so they must differ within one list.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { Icon } from 'app/components/UI/pictures/Icon';
import { AppModal } from 'app/components/UI/sheets/AppModal';
import { strings } from 'app/i18n/strings';
import { radius, shadow, space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { BOTTOM_BAR_HEIGHT } from './BottomBar';
import type { BrowserOption } from './browserOptions';

/** A card above the toolbar's right end. A tap anywhere closes it. */
export function OptionsMenu({ options, onClose }: { options: BrowserOption[]; onClose(): void }) {
  const { colors } = useTheme();
  // The card is positioned absolutely, so this sum alone keeps it clear of the toolbar: the room
  // below, the bar's height and a small gap.
  const bottom = useBottomRoom() + BOTTOM_BAR_HEIGHT + space.xs;
  const { background, border, text } = colors;
  return (
    <AppModal onRequestClose={onClose}>
      <Pressable aria-label={strings('navigation.close')} onPress={onClose} style={StyleSheet.absoluteFill} />
      <View
        role="menu"
        style={[
          styles.card,
          shadow.toast,
          { bottom, backgroundColor: background.default, borderColor: border.muted },
        ]}
      >
        {options.map(({ label, icon, onPress }) => (
          <Pressable
            key={label}
            role="menuitem"
            onPress={() => {
              // Closing comes first, so the menu has already been told to go when the entry opens
              // a screen or another modal.
              onClose();
              onPress();
            }}
            style={({ pressed }) => [styles.entry, pressed && { backgroundColor: background.alternative }]}
          >
            <Icon name={icon} size={20} color={colors.primary.default} />
            <Text numberOfLines={2} style={[typography.small, styles.label, { color: text.default }]}>
              {label}
            </Text>
          </Pressable>
        ))}
      </View>
    </AppModal>
  );
}

/**
 * The card is between 200 and 280 wide; a longer label shrinks and wraps to its second line.
 */
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    right: space.s,
    minWidth: 200,
    maxWidth: 280,
    paddingVertical: space.s,
    borderRadius: radius.l,
    borderWidth: StyleSheet.hairlineWidth,
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: touchTarget,
    paddingHorizontal: space.l,
  },
  label: { flexShrink: 1 },
});
