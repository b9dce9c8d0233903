/*
 * Lets code ask for a choice through a promise while a mounted host draws the sheet.
 * `showActionSheet` appends a request to a shared queue, the host shows the first entry, and a
 * press or dismissal calls its `answer`, which removes the entry and resolves the promise. The
 * next request then moves up. Requests wait in the queue until they are answered.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Signal } from 'kit/controllers/Signal';
import { useSignal } from '../../hooks/useSignal';
import { BottomSheet } from './BottomSheet';
import { useIsTopHost } from './useIsTopHost';

interface ActionSheetRequest {
  title?: string;
  message?: string;
  options: string[];
  /** Also the answer when the sheet is dismissed; -1 without it. */
  cancelIndex?: number;
  destructiveIndex?: number;
}

type Open = ActionSheetRequest & { answer: (index: number) => void };

/**
 * Requests are shown in the order of asking. The arrays in here are replaced, not changed in
 * place, so `dismissActionSheets` can loop over the old one while its answers set new ones.
 */
const queue = new Signal<readonly Open[]>([]);
const hosts = new Signal<readonly string[]>([]);

/** Asks the user to pick one of a few actions. Answers with the position of the pressed one. */
export const showActionSheet = (request: ActionSheetRequest): Promise<number> =>
  new Promise(resolve => {
    const open: Open = {
      ...request,
      answer: index => {
        // Compared by identity, so two requests with equal content stay apart. A second call finds
        // nothing to remove, and a settled promise ignores the later `resolve`.
        queue.set(queue.get().filter(other => other !== open));
        resolve(index);
      },
    };
    queue.set([...queue.get(), open]);
  });

/** Closes all open action sheets as if the user had cancelled them. */
export const dismissActionSheets = (): void =>
  queue.get().forEach(open => open.answer(open.cancelIndex ?? -1));

/** Mounted once by the app root. */
export function ActionSheetHost() {
  const isTop = useIsTopHost(hosts);
  const current = useSignal(queue)[0];
  const { colors } = useTheme();
  // What is drawn while the sheet slides away.
  const [last, setLast] = useState<Open | undefined>(current);
  // Set during rendering, so a new request replaces the old one before anything is drawn. When the
  // queue empties, `last` stays until `onHidden`, which keeps the text in the sheet as it slides
  // away.
  if (current && current !== last) setLast(current);
  if (!isTop || !last) return null;

  const { title, message, options, cancelIndex = -1, destructiveIndex } = last;
  // Presses go to `current`, not `last`: once a request is answered and none waits, they do
  // nothing.
  const row = (option: string, index: number) => (
    <Pressable
      key={index}
      accessibilityRole="button"
      onPress={() => current?.answer(index)}
      android_ripple={{ color: colors.border.muted }}
      style={({ pressed }) => [
        styles.row,
        index === cancelIndex && styles.cancel,
        index === cancelIndex && { backgroundColor: colors.background.alternative },
        pressed && styles.pressed,
      ]}
    >
      <Text
        style={[
          index === cancelIndex ? typography.bodyBold : typography.body,
          styles.label,
          { color: index === destructiveIndex ? colors.error.alternative : colors.text.default },
        ]}
      >
        {option}
      </Text>
    </Pressable>
  );

  // With the options Copy, Delete and Cancel and a `cancelIndex` of 2, rows 0 and 1 scroll, row 2
  // stays below them, and dismissing answers 2. With -1 all rows scroll and none is set apart.
  return (
    <BottomSheet
      isVisible={!!current}
      onClose={() => current?.answer(cancelIndex)}
      onHidden={() => setLast(undefined)}
      testID="action-sheet"
      style={styles.sheet}
    >
      {title || message ? (
        <View style={styles.header}>
          {title ? (
            <Text
              accessibilityRole="header"
              style={[typography.bodyBold, styles.label, { color: colors.text.default }]}
            >
              {title}
            </Text>
          ) : null}
          {message ? (
            <Text style={[typography.small, styles.label, { color: colors.text.alternative }]}>
              {message}
            </Text>
          ) : null}
        </View>
      ) : null}
      <ScrollView style={[styles.group, { backgroundColor: colors.background.alternative }]} bounces={false}>
        {options.map((option, index) => (index === cancelIndex ? null : row(option, index)))}
      </ScrollView>
      {cancelIndex >= 0 ? row(options[cancelIndex], cancelIndex) : null}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: space.l },
  header: { paddingHorizontal: space.l, paddingTop: space.s, paddingBottom: space.l, gap: space.xs },
  group: { flexGrow: 0, flexShrink: 1, borderRadius: radius.l },
  row: { minHeight: 56, justifyContent: 'center', paddingHorizontal: space.l, paddingVertical: space.m },
  cancel: { marginTop: space.m, borderRadius: radius.l, overflow: 'hidden' },
  pressed: { opacity: 0.6 },
  label: { textAlign: 'center' },
});
