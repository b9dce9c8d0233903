import { hasWrongChecksum, isValidAddress, toChecksumAddress } from 'app/engine/addresses';
import { isKnownAddress, type KnownPeople } from 'app/send/recipient/resolveRecipient';
import { useRecipient } from 'app/send/recipient/useRecipient';

/**
 * Where the text in a contact's address field leads, and the key of the text that says why it cannot be saved.
 * `opened` is the contact that is being edited, which alone may be saved over.
 */
export function useContactAddress(entry: string, people: KnownPeople, opened?: string) {
  const text = entry.trim();
  // A plain address needs no answer of a node.
  const isPlain = isValidAddress(text);
  const { recipient, isLoading } = useRecipient(isPlain ? '' : entry, people);
  const address = isPlain ? toChecksumAddress(text) : recipient?.address;
  const isTaken = !!address && address !== opened && isKnownAddress(people, address);
  return {
    address,
    isName: !!address && !isPlain,
    isLoading,
    error: isTaken
      ? 'address_book.address_already_saved'
      : hasWrongChecksum(text)
        ? 'transaction.mistyped_address'
        : recipient?.error,
  };
}
