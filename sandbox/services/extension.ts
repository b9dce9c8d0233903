/*
 * Plays a desktop wallet that hands its accounts to a phone over a relay. Asking for a code opens
 * a socket, subscribes to a random channel and returns that channel with its key. The phone's
 * messages on the channel then drive the rest: it may move the talk to a channel and key of its
 * own, ask for the wallet, which is sent in numbered pieces, and end the session. Everything
 * published is sealed with the key that is current at that time.
 */
import { createCipheriv, createDecipheriv, createHash, randomBytes, randomUUID } from 'node:crypto';
import { toString as drawCode } from 'qrcode';
import Socket from 'ws';
import { html, type Service } from '../Service';
import type { World } from '../World';
import { escapeHtml, page } from './page';

export const EXTENSION_PASSWORD = 'desktop horse';
const PIECE = 200;

/**
 * Hashing turns a key text of any length into the 32 bytes that AES-256 needs.
 */
const keyOf = (cipher: string) => createHash('sha256').update(cipher).digest();

function seal(cipher: string, body: object): string {
  const nonce = randomBytes(12);
  const aes = createCipheriv('aes-256-gcm', keyOf(cipher), nonce);
  // The layout is a 12 byte nonce, the ciphertext, then the 16 byte tag. unseal cuts at the same
  // places, so the two must change together.
  return Buffer.concat([nonce, aes.update(JSON.stringify(body)), aes.final(), aes.getAuthTag()]).toString(
    'base64',
  );
}

/**
 * Throws if the key is wrong or a byte was changed, since final() checks the tag. The socket's
 * listener relies on this to ignore what it cannot read.
 */
function unseal(cipher: string, payload: string): Record<string, string> {
  const bytes = Buffer.from(payload, 'base64');
  const aes = createDecipheriv('aes-256-gcm', keyOf(cipher), bytes.subarray(0, 12));
  aes.setAuthTag(bytes.subarray(-16));
  return JSON.parse(Buffer.concat([aes.update(bytes.subarray(12, -16)), aes.final()]).toString());
}

/** Two accounts of the world's phrase, and one more as an imported key. */
function walletOf(world: World) {
  // The gap skips the third account, so the imported key is not one of the next in line from the
  // phrase.
  const [first, second, , imported] = world.chains[1].accounts;
  const names = { [first.address]: 'Desk', [second.address]: 'Savings', [imported.address]: 'Old key' };
  // Keyed by lower case address, while the entry keeps the address as written.
  const identities = Object.entries(names).map(([address, name]) => [
    address.toLowerCase(),
    { address, name },
  ]);
  return {
    udata: { pwd: EXTENSION_PASSWORD, seed: world.phrase, importedAccounts: [imported.privateKey.slice(2)] },
    accounts: { hd: [first.address, second.address], simpleKeyPair: [imported.address] },
    preferences: { identities: Object.fromEntries(identities), selectedAddress: second.address },
    network: { provider: { type: 'mainnet' } },
    tokens: { allTokens: {}, allIgnoredTokens: {} },
    transactions: [],
  };
}

/** Waits on the relay for one phone. `?fault=` makes it give up ("error") or send a key that is none ("key"). */
function offerWallet(world: World, fault: string | null): string {
  const socket = new Socket(`${world.url.replace('http', 'ws')}/relay`);
  // Both can be replaced by the phone later. send and publish read them at each call, so they
  // follow the change.
  let [channel, cipher]: string[] = [randomUUID(), randomUUID()];
  const send = (type: string, payload = '') => socket.send(JSON.stringify({ topic: channel, type, payload }));
  const publish = (body: object) => send('pub', seal(cipher, body));

  function sendWallet() {
    if (fault === 'error') return publish({ event: 'error-sync' });
    const wallet = walletOf(world);
    if (fault === 'key') wallet.udata.importedAccounts.push('no key');
    // The dot matches no line break, but JSON text has none unescaped, so no character is lost. A
    // wallet of 450 characters makes pieces of 200, 200 and 50.
    const pieces = JSON.stringify(wallet).match(new RegExp(`.{1,${PIECE}}`, 'g'))!;
    // Both numbers count from zero: three pieces are sent as 0, 1 and 2 with a totalPkg of 2.
    pieces.forEach((data, currentPkg) =>
      publish({ event: 'syncing-data', data, currentPkg, totalPkg: pieces.length - 1 }),
    );
  }

  socket.on('open', () => send('sub'));
  socket.on('error', () => socket.close());
  socket.on('message', text => {
    try {
      const body = unseal(cipher, JSON.parse(String(text)).payload);
      if (body.event === 'start-sync') sendWallet();
      else if (body.event === 'end-sync') socket.close();
      else if (body.event === 'connection-info') {
        // The new channel must be set before `sub`, because send takes its topic from it.
        ({ channel, cipher } = body);
        send('sub');
      }
    } catch {
      // Sealed with another key: not for this wallet.
    }
  });
  // Returned before the socket is open, so the code holds the first channel and key.
  return `vexel-sync:${channel}|@|${cipher}`;
}

/** The desktop extension, as far as it hands its wallet to a phone. Each code is good for one. */
export const extension = (world: World): Service => ({
  routes: {
    'GET /code': ({ query }) => ({ code: offerWallet(world, query.get('fault')) }),
    'GET /': async ({ query }) => {
      const code = offerWallet(world, query.get('fault'));
      const picture = await drawCode(code, { type: 'svg', width: 320 });
      const note = `<p>${escapeHtml(code)}</p><p>Password: ${EXTENSION_PASSWORD}</p>`;
      return html(page('Sync with Mobile', picture + note));
    },
  },
});
