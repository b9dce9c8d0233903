/*
 * Checks the preferences and the address book purely through their state, without a node. Steps
 * within a test build on each other, so their order matters. Addresses go in as lower case and are
 * expected back in checksummed form.
 */
import { AddressBookController } from './AddressBookController';
import { PreferencesController } from './PreferencesController';

const [A, B, C] = ['a', 'b', 'c'].map(letter => `0x${letter.repeat(40)}`);
const checksummed = '0xaAaAaAaaAaAaAaaAaAAAAAAAAaaaAaAaAaaAaaAa';

it('names accounts, keeps their names, and always has one selected', () => {
  const preferences = new PreferencesController();
  const names = () => Object.values(preferences.state.identities).map(identity => identity.name);
  preferences.updateIdentities([A, B]);
  expect(preferences.state.selectedAddress).toBe(checksummed);
  preferences.setAccountLabel(A, 'Savings');
  preferences.removeIdentity(B);
  preferences.updateIdentities([A, B, C]);
  expect(names()).toEqual(['Savings', 'Account 2', 'Account 3']);
  preferences.updateIdentities([A, C]);
  preferences.updateIdentities([A, C, B]);
  // B lost its name when it left the list. On its return it is the third account, but C still
  // holds Account 3, so it becomes Account 4; the freed Account 2 is not reused.
  expect(names()).toEqual(['Savings', 'Account 3', 'Account 4']);
  preferences.setSelectedAddress(C);
  preferences.removeIdentity(C);
  // Removing the selected account moves the selection to A, the first one left.
  expect(preferences.state.selectedAddress).toBe(checksummed);

  const { state } = preferences;
  expect(preferences.syncIdentities(Object.keys(state.identities))).toBe(checksummed);
  expect(() => preferences.setSelectedAddress('bob')).toThrow();
  expect(preferences.state).toBe(state);
  // Another wallet takes the place of this one.
  preferences.setAccountLabel(A, 'Account 1');
  preferences.updateIdentities([B]);
  expect(names()).toEqual(['Account 4']);
  // No earlier account stays, so numbering starts again at 1, the name A gave up when it left.
  preferences.updateIdentities([C]);
  expect(names()).toEqual(['Account 1']);
  preferences.updateIdentities([]);
  expect(preferences.state.selectedAddress).toBe('');
});

it('keeps each custom network once, in its place', () => {
  const preferences = new PreferencesController();
  preferences.addToFrequentRpcList('https://one', '1');
  preferences.addToFrequentRpcList('https://two', '2');
  // The same URL replaces its entry in place instead of adding a third.
  preferences.addToFrequentRpcList('https://one', '1', 'ONE', 'First', { blockExplorerUrl: 'https://seen' });
  expect(preferences.state.frequentRpcList.map(one => one.nickname)).toEqual(['First', undefined]);
  preferences.removeFromFrequentRpcList('https://one');
  expect(preferences.state.frequentRpcList.map(one => one.rpcUrl)).toEqual(['https://two']);
});

it('looks for collectibles only where the index may be asked', () => {
  const preferences = new PreferencesController();
  expect(() => preferences.setUseCollectibleDetection(true)).toThrow(
    'useCollectibleDetection cannot be enabled if openSeaEnabled is false',
  );
  preferences.setOpenSeaEnabled(true);
  preferences.setUseCollectibleDetection(true);
  // Detection depends on this setting, so switching it off switches off both.
  preferences.setOpenSeaEnabled(false);
  expect(preferences.state.useCollectibleDetection).toBe(false);
});

it('keeps contacts apart for each network', () => {
  const book = new AddressBookController();
  expect(book.set(A, 'Ann', '56', 'rent')).toBe(true);
  expect(book.set(A, 'Anna', '1')).toBe(true);
  expect(book.set('ann', 'Ann')).toBe(false);
  expect(book.state.addressBook['56'][checksummed]).toMatchObject({
    name: 'Ann',
    memo: 'rent',
    chainId: '56',
  });
  // Upper-casing also turns the prefix into 0X, which is put back. The contact is found whatever
  // the case of its letters.
  expect(book.delete('56', A.toUpperCase().replace('0X', '0x'))).toBe(true);
  expect(book.delete('56', A)).toBe(false);
  // Network 56 disappears along with its last contact.
  expect(Object.keys(book.state.addressBook)).toEqual(['1']);
});
