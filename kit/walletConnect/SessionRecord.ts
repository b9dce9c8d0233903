import { clipLabel } from '../rpc/clipLabel';
import {
  either,
  list,
  matching,
  number,
  record,
  required,
  text,
  webAddress,
  type Read,
  type Shape,
} from '../shape/shapes';

const words =
  (longest: number): Shape<string> =>
  value =>
    typeof value === 'string' ? clipLabel(value, longest) : undefined;

export const MOST_PAYMENTS = 100;

/** The id of a request, kept as it came. */
export const requestId: Shape<string | number> = either(text(128), number);

export const topic = matching(/^[\w-]{1,128}$/);

/** No host has a longer name. A sheet shows the whole of it, so a longer one would hide what is asked below it. */
const siteAddress: Shape<string> = value =>
  matching(/^https?:\/\/[^/?#]{1,260}([/?#].*)?$/i)(webAddress(value));

/** A peer's description of itself, which is not verified. */
export const peerMeta = record({
  url: required(siteAddress),
  name: words(100),
  description: words(300),
  icons: list(webAddress, 5),
  /** The scheme of the peer's app on this phone. */
  dappScheme: matching(/^[a-z][a-z0-9+.-]{0,63}$/i),
});

export type PeerMeta = Read<typeof peerMeta>;

/** The fields from which an approved session can be taken up again. */
export const sessionFields = {
  bridge: required(webAddress),
  key: required(matching(/^[0-9a-f]{64}$/)),
  handshakeTopic: required(topic),
  handshakeId: requestId,
  clientId: required(topic),
  peerId: required(topic),
  peerMeta: required(peerMeta),
  accounts: list(text(42)),
  chainId: number,
  /** The envelopes of the latest payments that the peer has asked for. */
  payments: list(text(64), MOST_PAYMENTS),
};

export type SessionRecord = Read<ReturnType<typeof record<typeof sessionFields>>>;
