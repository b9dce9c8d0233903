import { phone } from './phone';

/** The phone's picker gives what the test has put into `phone.pictures`; an empty list turns away. */
export const imagePicker = {
  launchImageLibraryAsync: async () =>
    phone.pictures.length ? { canceled: false, assets: phone.pictures } : { canceled: true, assets: null },
};

/** Each question for a day or a time takes the next of `phone.dates`; without one, the user turns away. */
export const datePicker = {
  DateTimePickerAndroid: {
    open({
      onValueChange,
      onDismiss,
    }: {
      onValueChange(event: object, date: Date): void;
      onDismiss(): void;
    }) {
      const date = phone.dates.shift();
      if (date) onValueChange({}, date);
      else onDismiss();
    },
  },
};

/** Pictures and videos that the app has put among the user's own. */
export const mediaLibrary = {
  requestPermissionsAsync: async () => ({ granted: true }),
  Asset: { create: async (uri: string) => void phone.saved.push(uri) },
};
