/** What a phone keeps from one start of the app to the next. */
export class Disk {
  readonly files = new Map<string, string>();
  readonly values = new Map<string, string>();
  readonly keychain = new Map<string, { service: string; username: string; password: string }>();
}
