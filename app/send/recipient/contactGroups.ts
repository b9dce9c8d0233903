export interface ContactEntry {
  address: string;
  name?: string;
}

/** Contacts under their initials, in whichever case they are written; whatever has none stands under `others`. */
export function groupContacts<Entry extends ContactEntry>(
  contacts: readonly Entry[],
  others: string,
): { title: string; contacts: Entry[] }[] {
  const groups = new Map<string, Entry[]>();
  for (const contact of contacts) {
    const title = /^[a-z]/i.exec(contact.name ?? '')?.[0].toUpperCase() ?? others;
    groups.set(title, [...(groups.get(title) ?? []), contact]);
  }
  return [...groups]
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([title, entries]) => ({ title, contacts: entries }));
}
