import type { RestoreAction } from '../restoreAction';

export interface AlertState {
  isVisible: boolean;
  /** Milliseconds until the alert goes. */
  autodismiss: number | null;
  /** What kind of alert: "clipboard-alert". */
  content: string | null;
  data: { msg: string; width?: string | number } | null;
}

const initialState: AlertState = { isVisible: false, autodismiss: null, content: null, data: null };

export const showAlert = ({ isVisible, autodismiss, content, data }: AlertState) =>
  ({ type: 'SHOW_ALERT', isVisible, autodismiss, content, data }) as const;
/** A short message over the screen, such as that something was copied. */
export const showClipboardAlert = (data: NonNullable<AlertState['data']>, autodismiss = 1500) =>
  showAlert({ isVisible: true, autodismiss, content: 'clipboard-alert', data });
export const dismissAlert = () => ({ type: 'HIDE_ALERT' }) as const;

type AlertAction = RestoreAction | ReturnType<typeof showAlert | typeof dismissAlert>;

export function alertReducer(state = initialState, action: AlertAction): AlertState {
  switch (action.type) {
    case 'RESTORE':
      return { ...initialState };
    case 'SHOW_ALERT':
      return {
        ...state,
        isVisible: true,
        autodismiss: action.autodismiss,
        content: action.content,
        data: action.data,
      };
    case 'HIDE_ALERT':
      return { ...state, isVisible: false, autodismiss: null };
    default:
      return state;
  }
}
