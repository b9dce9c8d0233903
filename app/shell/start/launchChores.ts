/*
 * Runs the housekeeping of a launch: it records the app's versions and, on a first run, adds a
 * default network later. It also holds the step that clears the kept password, which the caller
 * runs separately. The returned promise does not wait for the network.
 */
import { PasswordKeychain } from 'app/access/PasswordKeychain';
import { settings } from 'app/buildSettings';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { isFirstRun } from 'app/engine/isFirstRun';
import { afterInteractions } from 'app/navigation/afterInteractions';
import { DEBUG, getContractConfig } from 'app/service/ChainConfig';
import { getNodeUrl } from 'app/service/nodeUrl';
import { StorageKeys } from 'app/StorageKeys';
import { appVersion } from 'platform/deviceInfo';
import { keyValueStore } from 'platform/storage';
import { startPause } from './startPause';

const FIRST_NETWORK_DELAY = 3000;

/** Remembers which version ran before this one. */
async function keepVersions(version: string, walletExists: boolean): Promise<void> {
  // The old value must move to LAST before CURRENT is overwritten. With 1.0.0 stored and 1.1.0
  // running, LAST becomes 1.0.0 and CURRENT 1.1.0; a further launch of 1.1.0 changes nothing.
  const current = await keyValueStore.getItem(StorageKeys.CURRENT_APP_VERSION);
  if (version !== current) {
    if (current) await keyValueStore.setItem(StorageKeys.LAST_APP_VERSION, current);
    await keyValueStore.setItem(StorageKeys.CURRENT_APP_VERSION, version);
  }
  // No earlier version is known: a wallet that exists already gets '0.0.1', a new install its own
  // version.
  if (!(await keyValueStore.getItem(StorageKeys.LAST_APP_VERSION)))
    await keyValueStore.setItem(StorageKeys.LAST_APP_VERSION, walletExists ? '0.0.1' : version);
}

async function firstNetwork() {
  const { rpcURL, chainId } = getContractConfig();
  const network = DEBUG
    ? { url: rpcURL, nickname: 'BSC Test Network', explorer: undefined }
    : { url: await getNodeUrl(), nickname: 'BSC Main Network', explorer: settings.bscExplorerUrl };
  return { ...network, chainId: String(chainId) };
}

/** Makes BNB Smart Chain the first entry of the saved networks and the current one. */
async function addFirstNetwork(): Promise<void> {
  const { PreferencesController, NetworkController } = Engine.context;
  const { url, chainId, nickname, explorer } = await firstNetwork();
  // Normalises the address, so both controllers get the same text, and throws if it is malformed.
  const { href } = new URL(url);
  PreferencesController.addToFrequentRpcList(href, chainId, 'BNB', nickname, { blockExplorerUrl: explorer });
  NetworkController.setRpcTarget(href, chainId, 'BNB', nickname);
}

/** Clears the password from the keychain, so that it must be typed again after every restart. */
export async function forgetKeptPassword(): Promise<void> {
  await PasswordKeychain.resetGenericPassword();
  // A failure here is only logged, whereas a failed reset above rejects and reaches the caller.
  await keyValueStore.setItem(StorageKeys.BIOMETRY_CHOICE_DISABLED, 'true').catch(AppLogger.error);
}

/** What every launch does once, beside the first screen. */
export async function launchChores(walletExists: boolean): Promise<void> {
  try {
    await keepVersions(appVersion(), walletExists);
  } catch (error) {
    // Failing storage must not keep the first network from being added.
    AppLogger.error(error as Error);
  }
  if (isFirstRun()) afterInteractions(() => startPause(FIRST_NETWORK_DELAY, addFirstNetwork));
  AppLogger.log('app started ...  ');
}
