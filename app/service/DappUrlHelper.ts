import { settings } from 'app/buildSettings';
import type { Navigation } from 'app/navigation/routeTypes';
import { keyValueStore } from 'platform/storage';

const TEST_CHAIN = 97;
const HISTORY_LENGTH = 5;

/** "://", perhaps a user, and a numbered host or a domain in lower case, anywhere in a text. */
const ADDRESS =
  /:\/\/(?:[\da-z_!~*'().&=+$%-]+@)?(?:(?:\d{1,3}\.){3}\d|(?:[\da-z_!~*'()-]+\.)*[\da-z](?:[\da-z-]{0,61}[\da-z])?\.[a-z]{2})/;

type ChainId = string | number | undefined;

/** Each addition reads the whole list and writes it back, so they wait for each other. */
let lastAddition: Promise<unknown> = Promise.resolve();

export const DappUrlHelper = {
  isUrl: (text: string): boolean => ADDRESS.test(text),

  /**
   * Opens a dapp in a new tab, above all other screens. The scheme is dropped so that the tab uses https, except for
   * our own site (`settings.makerUrl`), which is opened as configured.
   */
  gotoSimpleUrl(url: string | undefined, navigation?: Navigation): void {
    const newTabUrl = url?.startsWith(`${settings.makerUrl}/`) ? url : url?.replace(/^https?:\/\//i, '');
    navigation?.navigate('BrowserFlowModal', {
      screen: 'DappView',
      params: { newTabUrl, timestamp: Date.now() },
    });
  },

  /** Keeps the dapps that were last opened on a chain, oldest first. */
  addDappHistory(entry: object, chainId: ChainId): Promise<void> {
    const key = `dappViewHistory${chainId}`;
    const addition = lastAddition.then(async () => {
      const earlier: unknown = JSON.parse((await keyValueStore.getItem(key)) ?? '[]');
      if (!Array.isArray(earlier)) throw new Error('The dapp history is no list');
      await keyValueStore.setItem(key, JSON.stringify([...earlier, entry].slice(-HISTORY_LENGTH)));
    });
    lastAddition = addition.catch(() => undefined);
    return addition;
  },

  /** The home page of the NFT web app. It has a query already; the caller adds the language to it. */
  getNFTUrlByLang: (_lang?: string, chainId?: ChainId): string =>
    `${DappUrlHelper.getApiHostByChainId(chainId, settings.nftWebAppTestUrl, settings.nftWebAppUrl)}/home?from=app`,

  getApiHostByChainId: (chainId: ChainId, testHost: string, mainHost: string, forceTest = false): string =>
    forceTest || Number(chainId) === TEST_CHAIN ? testHost : mainHost,
};
