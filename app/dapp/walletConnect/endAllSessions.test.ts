/*
 * Checks what a change of wallet does to the connections of the old one, both WalletConnect peers
 * and approved sites. Each test restores one phrase and then another, so that the selected address
 * differs before and after. The relay socket is mocked, which lets the first test read what a peer
 * would have received.
 */
import { setEndPeerSessions } from 'app/access/endPeerSessions';
import { replaceWallet, restoreWallet } from 'app/access/replaceWallet';
import { Engine } from 'app/engine/Engine';
import { approveHost } from 'app/store/slices/privacy';
import { persistor, store } from 'app/store/store';
import { RelaySocket } from 'kit/relay/RelaySocket';
import { openEnvelope } from 'kit/walletConnect/envelope';
import { endAllSessions } from './endAllSessions';
import { readSessions, writeSessions } from './storedSessions';
import { WalletConnectManager } from './WalletConnectManager';

jest.mock('kit/relay/RelaySocket');

const key = 'ab'.repeat(32);
const restore = (phrase: string) => restoreWallet('correct horse', phrase, { phraseBackedUp: true });
const selected = () => Engine.context.PreferencesController.state.selectedAddress.toLowerCase();

test("the old wallet's peers are sent away, and never hear of the new address", async () => {
  setEndPeerSessions(endAllSessions);
  await persistor.start();
  await restore(`${'test '.repeat(11)}junk`);
  const peerMeta = { url: 'https://desk.example/' };
  // Written straight to storage, past the manager. The session must therefore be woken before it
  // can tell its peer that it has ended.
  await writeSessions([
    { bridge: 'https://relay.example', key, handshakeTopic: 't', clientId: 'c', peerId: 'p', peerMeta },
  ]);

  await restore(`${'abandon '.repeat(11)}about`);
  expect(await WalletConnectManager.getSessions()).toEqual([]);
  expect(await readSessions()).toEqual([]);
  const { calls } = jest.mocked(RelaySocket.prototype.publish).mock;
  const heard = calls.map(([, payload]) => openEnvelope(key, payload)?.message);
  expect(heard.at(-1)).toMatchObject({ method: 'wc_sessionUpdate', params: [{ approved: false }] });
  // `selected()` is read after the second restore, so this is the new address. The old one may be
  // heard, since a woken session sends its peer the current wallet state.
  expect(JSON.stringify(heard)).not.toContain(selected());
});

test('sites stay approved for as long as their wallet stays, and no longer', async () => {
  await persistor.start();
  await restore(`${'test '.repeat(11)}junk`);
  store.dispatch(approveHost('dapp.example'));
  const approved = () => Object.keys(store.getState().privacy.approvedHosts);

  const failing = replaceWallet(() => Promise.reject(new Error('no vault')), { phraseBackedUp: true });
  await expect(failing).rejects.toThrow('no vault');
  expect(approved()).toEqual(['dapp.example']);

  // An open page hears of every account that is selected while its host is approved.
  const seenBySite = new Set<string>();
  // Notes the selected address at each store change while a host is still approved. Were the
  // approvals cleared after the switch, the new address would end up in the set.
  const stop = store.subscribe(() => approved().length && seenBySite.add(selected()));
  await restore(`${'abandon '.repeat(11)}about`);
  stop();
  expect(approved()).toEqual([]);
  expect(seenBySite).not.toContain(selected());
});
