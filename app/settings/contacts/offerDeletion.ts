import { askToRemove } from 'app/components/UI/sheets/askToRemove';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';

const text = (name: string) => strings(`address_book.${name}`);

/** Deletes a contact if the user agrees; true if they did. */
export async function offerDeletion(network: string, address: string): Promise<boolean> {
  const isAgreed = await askToRemove(text('delete_contact'), text('delete'), text('cancel'));
  if (isAgreed) Engine.context.AddressBookController.delete(network, address);
  return isAgreed;
}
