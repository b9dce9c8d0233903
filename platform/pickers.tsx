import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useRef, type ReactNode } from 'react';

export { pickImages, pickVideo, type PickedFile } from './pickFiles';

export interface DateTimePickerProps {
  /** Each time it becomes true, the user is asked once. */
  visible: boolean;
  mode?: 'date' | 'time' | 'datetime';
  value: Date;
  minimum?: Date;
  maximum?: Date;
  title?: string;
  ok: string;
  cancel: string;
  onPick(date: Date): void;
  onCancel?(): void;
}

/** The phone has one dialog for the day and one for the time: they come one after the other. */
async function ask(props: DateTimePickerProps): Promise<Date | null> {
  const { mode = 'date', minimum, maximum, ok, cancel, title } = props;
  let { value } = props;
  for (const part of ['date', 'time'] as const) {
    if (mode !== part && mode !== 'datetime') continue;
    const picked = await new Promise<Date | null>((resolve, reject) =>
      DateTimePickerAndroid.open({
        mode: part,
        value,
        title,
        is24Hour: true,
        minimumDate: minimum,
        maximumDate: maximum,
        positiveButton: { label: ok },
        negativeButton: { label: cancel },
        onValueChange: (_event, date) => resolve(date),
        onDismiss: () => resolve(null),
        onError: reject,
      }),
    );
    if (!picked) return null;
    value = picked;
  }
  return value;
}

export function DateTimePicker(props: DateTimePickerProps): ReactNode {
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });
  useEffect(() => {
    if (!props.visible) return;
    ask(newest.current).then(
      date => (date ? newest.current.onPick(date) : newest.current.onCancel?.()),
      () => newest.current.onCancel?.(),
    );
  }, [props.visible]);
  return null;
}
