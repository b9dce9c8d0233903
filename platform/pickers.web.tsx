import { useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import type { DateTimePickerProps } from './pickers';

export { pickImages, pickVideo, type PickedFile } from './pickFiles';
export type { DateTimePickerProps };

const types = { date: 'date', time: 'time', datetime: 'datetime-local' };

/** The local time as the browser's fields write it. */
const written = (date: Date | undefined, mode: keyof typeof types) => {
  if (!date) return undefined;
  const local = new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString();
  return { date: local.slice(0, 10), time: local.slice(11, 16), datetime: local.slice(0, 16) }[mode];
};

export function DateTimePicker(props: DateTimePickerProps) {
  return props.visible ? <Dialog {...props} /> : null;
}

function Dialog({
  mode = 'date',
  value,
  minimum,
  maximum,
  title,
  ok,
  cancel,
  onPick,
  onCancel,
}: DateTimePickerProps) {
  const [text, setText] = useState(written(value, mode)!);
  const dark = document.documentElement.style.colorScheme === 'dark';
  const color = dark ? '#f5f5f7' : '#1c1c1e';
  const picked = () => {
    const [day, time] = mode === 'time' ? [written(value, 'date'), text] : text.split('T');
    const date = new Date(`${day}T${time ?? written(value, 'time')}`);
    if (!Number.isNaN(date.getTime())) onPick(date);
  };
  return (
    <Modal transparent visible animationType="fade" onRequestClose={onCancel}>
      <View style={styles.screen}>
        <View role="dialog" aria-label={title} style={[styles.card, dark && styles.dark]}>
          {title ? <Text style={[styles.title, { color }]}>{title}</Text> : null}
          <input
            type={types[mode]}
            aria-label={title}
            value={text}
            min={mode === 'time' ? undefined : written(minimum, mode)}
            max={mode === 'time' ? undefined : written(maximum, mode)}
            onChange={event => setText(event.target.value)}
            style={{
              fontFamily: 'system-ui, sans-serif',
              fontSize: 18,
              padding: 10,
              colorScheme: dark ? 'dark' : 'light',
            }}
          />
          <View style={styles.row}>
            <Pressable role="button" onPress={onCancel} style={styles.button}>
              <Text style={{ color }}>{cancel}</Text>
            </Pressable>
            <Pressable role="button" onPress={picked} style={styles.button}>
              <Text style={[styles.ok, { color }]}>{ok}</Text>
            </Pressable>
          </View>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  card: { padding: 20, gap: 16, borderRadius: 16, backgroundColor: '#ffffff', minWidth: 280 },
  dark: { backgroundColor: '#2a2a2e' },
  title: { fontSize: 17, fontWeight: '600' },
  row: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
  button: { minHeight: 44, minWidth: 64, alignItems: 'center', justifyContent: 'center' },
  ok: { fontWeight: '600' },
});
