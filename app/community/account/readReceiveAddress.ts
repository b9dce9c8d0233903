import { toLowerCaseEquals } from 'app/engine/general';
import { LOGIN_EMAIL, readLoginData } from 'app/service/accountSession';
import { keyValueStore } from 'platform/storage';

export const NO_ADDRESS = 'No Address';

/** What the receive card shows: the selected address, but only to an e-mail account that it belongs to. */
export async function readReceiveAddress(selectedAddress: string): Promise<string> {
  try {
    if (!selectedAddress || !(await keyValueStore.getItem(LOGIN_EMAIL))) return NO_ADDRESS;
    const session = await readLoginData();
    return !session || toLowerCaseEquals(session.data?.address, selectedAddress)
      ? selectedAddress
      : NO_ADDRESS;
  } catch {
    return NO_ADDRESS;
  }
}
