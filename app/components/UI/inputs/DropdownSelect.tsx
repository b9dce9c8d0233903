/*
 * Shows the label of the current choice in a row and lets the user pick another from a modal list.
 * The caller owns the choice: it passes `selectedValue` and receives picks through
 * `onValueChange`, while the component keeps just the open state and one close timer. A press on
 * the row and the `open` method of the ref both lead to `show`. A pick is reported at once but the
 * list closes a moment later; the backdrop and the modal's own close request dismiss it without
 * reporting anything.
 */
import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Icon } from '../pictures/Icon';
import { AppModal } from '../sheets/AppModal';

/**
 * In milliseconds, counted from the latest pick.
 */
const CLOSE_DELAY = 1000;
/**
 * Shared by `getItemLayout` and `styles.option`, which must agree: the list computes where a row
 * lies from this number instead of measuring it, and would otherwise open at the wrong place.
 */
const OPTION_HEIGHT = 48;

/**
 * `key` identifies the row in the list and must be unique, `value` is compared with
 * `selectedValue` and handed to `onValueChange`, and `label` is what the user reads.
 */
export interface DropdownOption {
  key: string;
  value: string;
  label: string;
}

export interface DropdownSelectHandle {
  /** Shows the options without a press on the row. */
  open(): void;
}

export interface DropdownSelectProps {
  ref?: Ref<DropdownSelectHandle>;
  /** Heading of the list. */
  label?: string;
  options: readonly DropdownOption[];
  selectedValue?: string;
  /** Shown while no option is selected. */
  defaultValue?: string;
  onValueChange: (value: string) => void;
  /** No row of its own: the list opens through `ref`. */
  isListOnly?: boolean;
  testID?: string;
}

/** One row that shows the choice and opens the list of all options. */
export function DropdownSelect({
  ref,
  label,
  options,
  selectedValue,
  defaultValue,
  onValueChange,
  isListOnly,
  testID,
}: DropdownSelectProps) {
  const { colors } = useTheme();
  const [open, setOpen] = useState(false);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A timer still pending at unmount is cancelled, so `hide` does not run for a component that is
  // gone.
  useEffect(() => () => clearTimeout(closing.current), []);
  useImperativeHandle(ref, () => ({ open: show }));

  // Without a match this is -1, `options[-1]` is undefined, and the row falls back to
  // `defaultValue`, then to an empty text.
  const selected = options.findIndex(({ value }) => value === selectedValue);
  const shown = options[selected]?.label || defaultValue || '';

  // Drops a pending close first. Otherwise a list dismissed by the backdrop right after a pick,
  // then reopened, would be shut by the old timer.
  function show() {
    clearTimeout(closing.current);
    setOpen(true);
  }
  const hide = () => setOpen(false);
  // Another pick during the delay replaces the timer, so the full delay runs again from the last
  // one.
  const choose = (value: string) => {
    clearTimeout(closing.current);
    // The check mark is seen in its new place before the list goes.
    closing.current = setTimeout(hide, CLOSE_DELAY);
    onValueChange(value);
  };

  // The list starts with up to three options above the choice. With 20 options, index 10 gives
  // min(7, 12) = 7; index 18 gives min(15, 12) = 12, which leaves the last eight to fill the list;
  // no choice gives min(-4, 12) = -4, raised to 0.
  return (
    <>
      <Pressable
        testID={testID}
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityValue={{ text: shown }}
        onPress={show}
        style={({ pressed }) => [styles.row, pressed && styles.pressed, isListOnly && styles.absent]}
      >
        <Text numberOfLines={1} style={[typography.small, styles.text, { color: colors.text.default }]}>
          {shown}
        </Text>
        <Icon name="chevron-down" size={18} color={colors.icon.alternative} />
      </Pressable>
      <AppModal visible={open} animationType="fade" onRequestClose={hide}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={[styles.backdrop, { backgroundColor: colors.overlay.default }]}
          onPress={hide}
        />
        <View style={styles.place}>
          <View
            accessibilityViewIsModal
            style={[styles.card, { backgroundColor: colors.background.default }]}
          >
            <View style={[styles.heading, { borderBottomColor: colors.border.muted }]}>
              <Text
                numberOfLines={1}
                accessibilityRole="header"
                style={[typography.bodyBold, { color: colors.text.default }]}
              >
                {label}
              </Text>
            </View>
            <FlatList
              data={options}
              keyExtractor={({ key }) => key}
              getItemLayout={(_, index) => ({
                length: OPTION_HEIGHT,
                offset: OPTION_HEIGHT * index,
                index,
              })}
              initialScrollIndex={Math.max(0, Math.min(selected - 3, options.length - 8))}
              renderItem={({ item }) => (
                <Pressable
                  accessibilityRole="menuitem"
                  accessibilityState={{ selected: item.value === selectedValue }}
                  onPress={() => choose(item.value)}
                  style={({ pressed }) => [
                    styles.option,
                    pressed && { backgroundColor: colors.primary.muted },
                  ]}
                >
                  <Text
                    numberOfLines={1}
                    style={[typography.small, styles.text, { color: colors.text.default }]}
                  >
                    {item.label}
                  </Text>
                  {item.value === selectedValue ? (
                    <Icon name="checkmark" size={24} color={colors.primary.default} />
                  ) : null}
                </Pressable>
              )}
            />
          </View>
        </View>
      </AppModal>
    </>
  );
}

/**
 * `place` lies over the backdrop, so its `box-none` is what lets a tap beside the card reach the
 * backdrop and close the list.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: touchTarget, gap: space.xs },
  pressed: { opacity: 0.6 },
  absent: { display: 'none' },
  text: { flex: 1 },
  backdrop: { ...StyleSheet.absoluteFill },
  place: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 60,
    paddingVertical: 60,
    pointerEvents: 'box-none',
  },
  card: { width: '100%', maxWidth: 400, maxHeight: '100%', borderRadius: 10, overflow: 'hidden' },
  heading: {
    height: 50,
    paddingHorizontal: space.l,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  option: {
    height: OPTION_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.l,
    borderRadius: radius.s,
  },
});
