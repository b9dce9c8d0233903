import { keyValueStore } from 'platform/storage';
import { ChainConfig } from './ChainConfig';

/** The BNB Smart Chain node that the user chose, else the one of this build. */
export const getNodeUrl = async (): Promise<string> =>
  (await keyValueStore.getItem(ChainConfig.CURRENT_NODE_URL_KEY)) || ChainConfig.CURRENT_NODE_URL;
