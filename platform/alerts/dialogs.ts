/** One button of a system alert. */
export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?(): void;
}

export interface AlertOptions {
  /** Whether the back button or a tap beside the alert closes it. */
  cancelable?: boolean;
  onDismiss?(): void;
  /** Takes the alert away unanswered. */
  signal?: AbortSignal;
}

/** A dialog that we draw ourselves. */
export interface Dialog {
  id: number;
  title: string;
  message?: string;
  buttons: { text: string; style?: AlertButton['style']; onPress?(entry: string): void }[];
  cancelable?: boolean;
  onDismiss?(): void;
  /** Called when the dialog is removed without an answer. */
  onTakenAway?(): void;
  /** A field to type into, for prompts. */
  entry?: { secure?: boolean; initial?: string; placeholder?: string };
}

let lastId = 0;
let waiting: readonly Dialog[] = [];
const listeners = new Set<() => void>();

function change(dialogs: readonly Dialog[]) {
  waiting = dialogs;
  listeners.forEach(listener => listener());
}

/** The dialogs that wait for an answer, one shown at a time, oldest first. */
export const dialogs = {
  list: () => waiting,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  add({ signal, ...dialog }: Omit<Dialog, 'id'> & Pick<AlertOptions, 'signal'>) {
    const id = ++lastId;
    change([...waiting, { ...dialog, id }]);
    signal?.addEventListener('abort', () => dialogs.remove(id));
  },
  remove: (id: number) => change(waiting.filter(dialog => dialog.id !== id)),
};
