import { track } from 'app/analytics/track';
import { showToast } from 'app/components/UI/sheets/Toast';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { TokenInput } from 'kit/controllers/TokensController';
import { alert } from 'platform/alert';

function network() {
  const { type, chainId } = Engine.context.NetworkController.state.provider;
  return { network_name: type, chain_id: chainId };
}

/** Adds a token to the selected account's list, or tells the user that its contract does not answer. */
export async function importToken(
  { address, symbol, decimals, image }: TokenInput,
  source: 'Custom token' | 'Add token dropdown',
): Promise<boolean> {
  try {
    await Engine.context.TokensController.addToken(address, symbol, decimals, image);
  } catch (error) {
    void AppLogger.error(error, 'The token cannot be imported');
    showToast(strings('add_asset.no_answer'), { type: 'error' });
    return false;
  }
  const token = { token_address: address, token_symbol: symbol };
  track('TOKEN_ADDED', { ...token, ...network(), source });
  return true;
}

/** Adds a collectible if the chain gives it to the selected account, and else tells the user why not. */
export async function importCollectible(
  address: string,
  tokenId: string,
  isStillWanted: () => boolean,
): Promise<boolean> {
  const { CollectiblesController, PreferencesController } = Engine.context;
  const refuse = (reason: string) => {
    alert(strings(`collectible.${reason}_title`), strings(`collectible.${reason}`));
    return false;
  };
  try {
    const owner = PreferencesController.state.selectedAddress;
    const isOwner = await CollectiblesController.isCollectibleOwner(owner, address, tokenId);
    if (!isStillWanted()) return false;
    if (!isOwner) return refuse('not_owner_error');
    await CollectiblesController.addCollectible(address, tokenId);
  } catch {
    return refuse('ownership_verification_error');
  }
  track('COLLECTIBLE_ADDED', network());
  return true;
}
