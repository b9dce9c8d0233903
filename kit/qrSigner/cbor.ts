import { decode, type TagDecodeControl } from 'cborg';

export const TAGS = { uuid: 37, hdKey: 303, keyPath: 304, coinInfo: 305, output: 308 } as const;
/** The CBOR tags of the script types that may wrap a key in a `crypto-account`. */
const SCRIPT_TAGS = [400, 401, 402, 403, 404, 405, 406, 407, 408, 409, 410];

// A field's number already says what it holds, so its tag is passed over.
const tags = Object.fromEntries(
  [...Object.values(TAGS), ...SCRIPT_TAGS].map(tag => [
    tag,
    (content: TagDecodeControl): unknown => content(),
  ]),
);

/** The numbered fields of a record; anything else has none. */
export const fieldsOf = (value: unknown): Map<number, unknown> => (value instanceof Map ? value : new Map());

/** The fields of a body that a device has shown. */
export const readBody = (cbor: Uint8Array) => fieldsOf(decode(cbor, { useMaps: true, tags }));
