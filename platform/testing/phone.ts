/** What the phone of a unit test remembers and shows. All of it starts anew with each test. */
export const phone = {
  files: new Map<string, string>(),
  values: new Map<string, string>(),
  keychain: new Map<string, { username: string; password: string; options: object }>(),
  clipboard: '',
  /** Notices of the phone, newest last. */
  pushes: [] as { title: string; message: string; tag?: string }[],
  /** Addresses handed to the system. */
  opened: [] as string[],
  /** What was handed to the share sheet. */
  shared: [] as object[],
  /** What the user picks from the library, and the days and times that they choose. */
  pictures: [] as { uri: string; width: number; height: number; mimeType?: string; fileName?: string }[],
  dates: [] as Date[],
  /** What was put into the library. */
  saved: [] as string[],
  biometry: 'Fingerprint' as string | null,
  passcode: true,
  /** While it is false, the user turns the phone's question for a finger away. */
  givesFinger: true,
  /** While it is false, the user says yes to the phone's question. */
  mayPush: true,
  online: true,
};

const fresh = { ...phone };

export function resetPhone(): void {
  Object.assign(phone, fresh, { pushes: [], opened: [], shared: [], pictures: [], dates: [], saved: [] });
  phone.files.clear();
  phone.values.clear();
  phone.keychain.clear();
}
