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
  biometry: 'Fingerprint' as string | null,
  passcode: true,
  online: true,
};

const fresh = { ...phone };

export function resetPhone(): void {
  Object.assign(phone, fresh, { pushes: [], opened: [], shared: [] });
  phone.files.clear();
  phone.values.clear();
  phone.keychain.clear();
}
