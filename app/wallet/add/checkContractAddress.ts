import { isValidAddress } from 'app/engine/addresses';
import { isSmartContractAddress } from 'app/engine/classifyTransaction';
import { strings } from 'app/i18n/strings';

/** Why no token or collectible can live at this address; nothing when a contract does. */
export async function checkContractAddress(
  kind: 'token' | 'collectible',
  address: string,
  chainId: string,
): Promise<string | undefined> {
  if (!address) return strings(`${kind}.address_cant_be_empty`);
  if (!isValidAddress(address)) return strings(`${kind}.address_must_be_valid`);
  try {
    const isContract = await isSmartContractAddress(address, chainId);
    return isContract ? undefined : strings(`${kind}.address_must_be_smart_contract`);
  } catch {
    return strings('add_asset.no_answer');
  }
}
