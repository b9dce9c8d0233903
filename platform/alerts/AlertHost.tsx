import { useEffect, useRef, useState, useSyncExternalStore, type Ref } from 'react';
import {
  Modal,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  TextInput,
  useColorScheme,
  View,
} from 'react-native';
import { AboveKeyboard } from '../keyboard';
import { dialogs, type Dialog } from './dialogs';

const looks = {
  light: {
    card: '#ffffff',
    text: '#1c1c1e',
    quiet: '#55555c',
    line: '#d8d8dd',
    press: '#f0f0f3',
    action: '#0a5fd1',
    danger: '#c6281e',
  },
  dark: {
    card: '#2a2a2e',
    text: '#f5f5f7',
    quiet: '#b9b9c1',
    line: '#48484f',
    press: '#3a3a40',
    action: '#7db4ff',
    danger: '#ff8a80',
  },
};
type Look = (typeof looks)['light'];

/** Mounted once, by the root of the app. Draws one waiting dialog after another, above everything else. */
export function AlertHost({ dark }: { dark?: boolean }) {
  const [dialog] = useSyncExternalStore(dialogs.subscribe, dialogs.list, dialogs.list);
  const scheme = useColorScheme();
  const look = looks[(dark ?? scheme === 'dark') ? 'dark' : 'light'];
  return dialog ? <DialogView key={dialog.id} dialog={dialog} look={look} /> : null;
}

function DialogView({ dialog, look }: { dialog: Dialog; look: Look }) {
  const { title, message, buttons, entry, cancelable } = dialog;
  const [text, setText] = useState(entry?.initial ?? '');
  const answered = useRef(false);
  /** The element that gets the keyboard focus first. */
  const first = useRef<View>(null);

  const focusFirst = () => first.current?.focus();

  const answer = (act?: () => void) => {
    if (answered.current) return;
    answered.current = true;
    // Removed before the callback runs, so that an alert opened by the callback is the only one.
    dialogs.remove(dialog.id);
    act?.();
  };
  const press = (button: Dialog['buttons'][number] | undefined) => answer(() => button?.onPress?.(text));

  /** Escape and the back button only ever cancel. */
  const turnAway = () => {
    const cancel = buttons.find(button => button.style === 'cancel') ?? (buttons.length === 1 && buttons[0]);
    if (cancelable) answer(dialog.onDismiss);
    else if (cancel) press(cancel);
  };

  const stacked = buttons.length > 2 || buttons.some(button => button.text.length > 16);
  const confirmButton = buttons.findLast(button => button.style !== 'cancel');
  const focused = confirmButton?.style === 'destructive' ? buttons[0] : (confirmButton ?? buttons[0]);

  return (
    <Modal transparent visible statusBarTranslucent onRequestClose={turnAway} onShow={focusFirst}>
      <WhenDrawn act={focusFirst} />
      <AboveKeyboard style={styles.screen}>
        {/* Pressable, since a browser's click comes after the touch and would land on what lies below. */}
        <Pressable
          aria-hidden
          focusable={false}
          style={styles.shade}
          onPress={() => cancelable && turnAway()}
        />
        <View
          role="alertdialog"
          aria-label={title || message}
          accessibilityViewIsModal
          style={[styles.card, { backgroundColor: look.card }]}
        >
          <ScrollView style={styles.texts} contentContainerStyle={styles.textsInside}>
            {title ? (
              <Text role="heading" style={[styles.title, { color: look.text }]}>
                {title}
              </Text>
            ) : null}
            {message ? <Text style={[styles.message, { color: look.quiet }]}>{message}</Text> : null}
            {entry ? (
              <TextInput
                ref={first as Ref<TextInput>}
                aria-label={message || title}
                value={text}
                onChangeText={setText}
                placeholder={entry.placeholder}
                placeholderTextColor={look.quiet}
                secureTextEntry={entry.secure}
                autoCapitalize="none"
                autoCorrect={false}
                onSubmitEditing={() => press(confirmButton)}
                style={[styles.entry, { color: look.text, borderColor: look.line }]}
              />
            ) : null}
          </ScrollView>
          <View style={[stacked ? styles.column : styles.row, { borderColor: look.line }]}>
            {buttons.map((button, index) => (
              <Pressable
                key={index}
                role="button"
                ref={button === focused && !entry ? first : undefined}
                onPress={() => press(button)}
                style={({ pressed }) => [
                  styles.button,
                  !stacked && styles.half,
                  !stacked && index > 0 && { borderLeftWidth: 1, borderColor: look.line },
                  stacked && index > 0 && { borderTopWidth: 1, borderColor: look.line },
                  pressed && { backgroundColor: look.press },
                ]}
              >
                <Text
                  style={[
                    styles.buttonText,
                    { color: button.style === 'destructive' ? look.danger : look.action },
                    button.style === 'cancel' && styles.cancel,
                  ]}
                >
                  {button.text}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
      </AboveKeyboard>
    </Modal>
  );
}

/**
 * Calls `act` once the dialog can take the focus. A browser reports the dialog before its content exists, and a dialog
 * below keeps the focus for a moment; the phone can focus it only once it is shown.
 */
function WhenDrawn({ act }: { act(): void }) {
  const first = useRef(act);
  useEffect(() => {
    const timer = setTimeout(first.current, 50);
    return () => clearTimeout(timer);
  }, []);
  return null;
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  shade: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  card: { width: '100%', maxWidth: 340, maxHeight: '90%', borderRadius: 16, overflow: 'hidden' },
  texts: { flexGrow: 0 },
  textsInside: { padding: 22, gap: 8 },
  title: { fontSize: 17, lineHeight: 23, fontWeight: '600', textAlign: 'center' },
  message: { fontSize: 15, lineHeight: 21, textAlign: 'center' },
  entry: { marginTop: 8, borderWidth: 1, borderRadius: 8, padding: 10, minHeight: 44, fontSize: 16 },
  row: { flexDirection: 'row', borderTopWidth: 1 },
  column: { borderTopWidth: 1 },
  button: {
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 12,
    justifyContent: 'center',
    outlineOffset: -4,
  },
  half: { flex: 1 },
  buttonText: { fontSize: 16, fontWeight: '600', textAlign: 'center' },
  cancel: { fontWeight: '400' },
});
