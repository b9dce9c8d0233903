import { getAddress, isAddress } from 'viem/utils';
import { Controller } from './Controller';

interface Contact {
  address: string;
  name: string;
  /** The network id as decimal text. */
  chainId: string;
  memo: string;
  isEns: boolean;
}

interface AddressBookState {
  /** By network id and checksummed address. */
  addressBook: Record<string, Record<string, Contact>>;
}

/** The contacts, kept apart for each network. */
export class AddressBookController extends Controller<AddressBookState> {
  readonly name = 'AddressBookController';

  constructor(_options: object = {}, _config: object = {}, state: Partial<AddressBookState> = {}) {
    super({ addressBook: {}, ...state });
  }

  /** Adds a contact, or replaces the one with the same address. Returns false for an invalid address. */
  set(address: string, name: string, chainId = '1', memo = ''): boolean {
    if (!isAddress(address, { strict: false })) return false;
    const key = getAddress(address);
    const { addressBook } = this.state;
    const contact: Contact = { address: key, name, chainId, memo, isEns: /^[^\s.]+(\.[^\s.]+)+$/.test(name) };
    this.update({ addressBook: { ...addressBook, [chainId]: { ...addressBook[chainId], [key]: contact } } });
    return true;
  }

  /** False when there is no such contact. */
  delete(chainId: string, address: string): boolean {
    if (!isAddress(address, { strict: false })) return false;
    const { addressBook } = this.state;
    const { [getAddress(address)]: removed, ...others } = addressBook[chainId] ?? {};
    if (!removed) return false;
    const { [chainId]: _, ...otherNetworks } = addressBook;
    const isEmpty = Object.keys(others).length === 0;
    this.update({ addressBook: isEmpty ? otherNetworks : { ...addressBook, [chainId]: others } });
    return true;
  }

  clear(): void {
    this.update({ addressBook: {} });
  }
}
