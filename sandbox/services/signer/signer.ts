/*
 * Serves a hardware wallet as a web page, with a QRSigner as the device behind it. The key route
 * and the sign route both answer with a UR as text frames and one SVG picture for each, which the
 * page shows in turn. Signing keeps no frames between requests: the page sends all that it has,
 * and a new decoder reads them from the start. The device and the funding of its first account are
 * made once and shared by later requests.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { toString as drawCode } from 'qrcode';
import type { UR } from '../../../kit/ur/UR';
import { URDecoder } from '../../../kit/ur/URDecoder';
import { framesOf, QRSigner, SIGNER_PHRASE, type SignerFault } from '../../QRSigner';
import { html, json, Reply, type Service } from '../../Service';
import { giveMoney } from '../../settleChain';
import type { World } from '../../World';
import { page } from '../page';

const script = (file: string) => new Reply(readFileSync(file), 'text/javascript');

async function shown(ur: UR) {
  const frames = framesOf(ur);
  return {
    frames,
    pictures: await Promise.all(frames.map(one => drawCode(one, { type: 'svg', width: 340 }))),
  };
}

const screen = (address: string) => `
<div id="code"></div>
<p id="status" role="status"></p>
<button id="key">Show my key</button> <button id="camera">Scan a request</button>
<label><select id="fault">
  <option value="">Sign as asked</option>
  <option value="request">Answer another request</option>
  <option value="key">Sign with another key</option>
</select></label>
<video id="video" muted playsinline width="340" hidden></video>
<p>Without a camera, paste screenshots or texts of the wallet's code into this page.</p>
<p>Phrase: ${SIGNER_PHRASE}<br>First account, with money: <small>${address}</small></p>
<script src="reader.js"></script><script src="screen.js"></script>`;

/** The page of a hardware wallet with a known phrase. `POST /sign` takes the frames that were read so far. */
export function signer(world: World): Service {
  let made: QRSigner | undefined;
  let funded: Promise<unknown> | undefined;
  // The signer is made when a request first needs it, and later requests get the same one.
  const device = () => (made ??= new QRSigner());
  return {
    routes: {
      'GET /': async () => {
        // Keeping the promise itself lets two page loads at the same time share one funding, and
        // both wait until the money is there.
        await (funded ??= giveMoney(device().address(), world));
        return html(page('Hardware wallet', screen(device().address())));
      },
      'GET /reader.js': () => script(require.resolve('jsqr')),
      'GET /screen.js': () => script(path.join(__dirname, 'screen.js')),
      'GET /key': ({ query }) =>
        shown(query.get('form') === 'account' ? device().account() : device().hdKey()),
      'POST /sign': async request => {
        const { frames, fault } = request.json<{ frames: string[]; fault?: SignerFault }>();
        const decoder = new URDecoder();
        try {
          // All frames are fed to the decoder before find picks the first finished UR, so without
          // one the progress covers everything that was sent.
          const ur = frames.map(frame => decoder.receive(frame)).find(Boolean);
          return ur ? await shown(await device().sign(ur, fault)) : { progress: decoder.progress };
        } catch (error) {
          return json({ error: (error as Error).message }, 400);
        }
      },
    },
  };
}
