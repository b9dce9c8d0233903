import type { Hex } from 'viem';
import {
  concatHex,
  encodeAbiParameters,
  encodePacked,
  isHex,
  keccak256,
  stringToHex,
  toHex,
} from 'viem/utils';

export type TypedDataVersion = 'V1' | 'V3' | 'V4';

interface TypedValue {
  type: string;
  name: string;
  value: unknown;
}

interface TypedMessage {
  types: Record<string, readonly { name: string; type: string }[]>;
  primaryType: string;
  domain: Record<string, unknown>;
  message: Record<string, unknown>;
}

const ZERO = `0x${'0'.repeat(64)}` as const;

/** The hash that an account signs for typed data: V1 is a list of values, V3 and V4 are EIP-712 structures. */
export function hashTypedData(data: unknown, version: TypedDataVersion): Hex {
  if (version === 'V1') return hashTypedValues(readTypedValues(data));
  if (version !== 'V3' && version !== 'V4') throw new Error(`There is no typed data of version ${version}`);
  const { types, primaryType, domain, message } = readTypedMessage(data);
  const parts: Hex[] = ['0x1901', hashStruct('EIP712Domain', domain, types, version)];
  if (primaryType !== 'EIP712Domain') parts.push(hashStruct(primaryType, message, types, version));
  return keccak256(concatHex(parts));
}

export function readTypedValues(data: unknown): TypedValue[] {
  const values = parse(data);
  const isValue = (one: any) =>
    typeof one?.type === 'string' && typeof one.name === 'string' && 'value' in one;
  if (!Array.isArray(values) || values.length === 0 || !values.every(isValue))
    throw new Error('Typed data must be a list of values with type and name');
  for (const { type } of values) checkType(type);
  return values;
}

/** The types that are no structures. */
const ATOM = /^(u?int\d*|bytes\d*|bool|string|address)$/;
/** What a list, or a list of lists, is made of; for any other type, the type itself. */
export const itemType = (type: string): string => /^([^[]*)(\[\d*\])*$/.exec(type)?.[1] ?? '';

/**
 * Fails unless each field has a name of its own and a type that is described or atomic. What is signed of the types is one
 * text: with marks of `describeType` in a word, it would be that of another message than the one that is shown, such as one
 * that gives tokens away.
 */
export function readTypedMessage(data: unknown): TypedMessage {
  const { types, primaryType, domain, message } = (parse(data) ?? {}) as Partial<TypedMessage>;
  const isTypes =
    typeof types === 'object' &&
    types !== null &&
    Object.values(types).every(
      fields =>
        Array.isArray(fields) &&
        fields.every(field => typeof field?.name === 'string' && typeof field.type === 'string'),
    );
  if (!isTypes || typeof primaryType !== 'string' || typeof message !== 'object' || !message)
    throw new Error('Typed data must be an EIP-712 message');
  if (!Object.hasOwn(types, primaryType)) throw new Error(`The type "${primaryType}" is not described`);
  for (const [type, fields] of Object.entries(types)) {
    const names = new Set(fields.map(field => field.name));
    const wrong = ATOM.test(type) ? type : [type, ...names].find(name => /[(),]/.test(name));
    if (wrong !== undefined) throw new Error(`"${wrong}" cannot be the name of a type or a field`);
    if (names.size < fields.length) throw new Error(`Two fields of "${type}" have the same name`);
    for (const field of fields) checkType(field.type, types);
  }
  return { types: { EIP712Domain: [], ...types }, primaryType, domain: domain ?? {}, message };
}

function checkType(type: string, types = {}): void {
  const item = itemType(type);
  if (!ATOM.test(item) && !Object.hasOwn(types, item)) throw new Error(`There is no type "${type}"`);
}

function parse(data: unknown): unknown {
  if (typeof data !== 'string') return data;
  try {
    return JSON.parse(data);
  } catch {
    throw new Error('Typed data must be JSON');
  }
}

/** V1 hashes two hashes: that of the types and names, and that of the packed values. */
function hashTypedValues(values: TypedValue[]): Hex {
  const schema = values.map(({ type, name }) => `${type} ${name}`);
  const schemaHash = keccak256(
    encodePacked(
      schema.map(() => 'string'),
      schema,
    ),
  );
  const valuesHash = keccak256(
    encodePacked(
      values.map(({ type }) => type),
      values.map(({ type, value }) => packable(type, value)),
    ),
  );
  return keccak256(concatHex([schemaHash, valuesHash]));
}

function packable(type: string, value: any): unknown {
  const list = /^(.*)\[\d*\]$/.exec(type);
  if (list) return asList(type, value).map(item => packable(list[1], item));
  return atom(type, value);
}

const asList = (type: string, value: unknown): unknown[] => {
  if (!Array.isArray(value)) throw new Error(`A value of the type "${type}" must be a list`);
  return value;
};

/** The fields of a type and of all types in it: the type itself first, the others by name. */
function describeType(primaryType: string, types: TypedMessage['types']): string {
  const found = new Set<string>();
  const visit = (type: string) => {
    const name = itemType(type);
    if (found.has(name) || !Object.hasOwn(types, name)) return;
    found.add(name);
    for (const field of types[name]) visit(field.type);
  };
  visit(primaryType);
  found.delete(primaryType);
  return [primaryType, ...[...found].sort()]
    .map(name => `${name}(${types[name].map(field => `${field.type} ${field.name}`).join(',')})`)
    .join('');
}

const typeHashes = new WeakMap<object, Map<string, Hex>>();

/** Remembered, since a long list of structures would have the same description hashed for each entry. */
function hashType(type: string, types: TypedMessage['types']): Hex {
  const known = typeHashes.get(types) ?? new Map<string, Hex>();
  if (!known.has(type)) {
    const text = describeType(type, types);
    // Of types that name each other in a ring, each is described with all the others.
    if (text.length * (known.size + 1) > 100_000) throw new Error('The types are too long');
    typeHashes.set(types, known.set(type, keccak256(stringToHex(text))));
  }
  return known.get(type)!;
}

function hashStruct(
  type: string,
  data: Record<string, unknown>,
  types: TypedMessage['types'],
  version: TypedDataVersion,
): Hex {
  const words = types[type].map(field => {
    const value = Object.hasOwn(data, field.name) ? data[field.name] : undefined;
    return encodeField(field.type, value, types, version, field.name);
  });
  return keccak256(concatHex([hashType(type, types), ...words]));
}

/** One field as a word of 32 bytes. */
function encodeField(
  type: string,
  value: any,
  types: TypedMessage['types'],
  version: TypedDataVersion,
  name: string,
): Hex {
  const list = /^(.*)\[(\d*)\]$/.exec(type);
  if (list) {
    if (version === 'V3') throw new Error('Lists are not part of typed data V3; use V4');
    const items = asList(type, value);
    if (list[2] && items.length !== Number(list[2]))
      throw new Error(`"${name}" must have ${list[2]} entries and has ${items.length}`);
    if (items.length === 0) return keccak256('0x');
    return keccak256(concatHex(items.map(item => encodeField(list[1], item, types, version, name))));
  }
  if (Object.hasOwn(types, type)) {
    if (value === undefined || value === null) {
      if (version === 'V4') return ZERO;
      throw new Error(`"${name}" is missing`);
    }
    return hashStruct(type, value, types, version);
  }
  if (value === undefined) throw new Error(`"${name}" of the type ${type} is missing`);
  if (type === 'string') return keccak256(stringToHex(String(value ?? '')));
  if (type === 'bytes') return keccak256(bytesOf(value));
  return encodeAbiParameters([{ type }], [atom(type, value)]);
}

/** A text that is not hexadecimal counts with its own bytes. */
function bytesOf(value: any): Hex {
  if (value === null || value === undefined || value === '') return '0x';
  if (value instanceof Uint8Array || Array.isArray(value)) return toHex(Uint8Array.from(value));
  const text = String(value);
  if (!isHex(text)) return stringToHex(text);
  return text.length % 2 ? `0x0${text.slice(2)}` : text;
}

/** Converts a JSON value to the value of an atomic EIP-712 type. */
export function atom(type: string, value: any): unknown {
  if (/^u?int\d*$/.test(type)) return wholeNumber(type, value);
  if (type === 'bool') return typeof value === 'string' ? value !== 'false' && value !== '' : Boolean(value);
  if (type === 'string') return String(value ?? '');
  if (type === 'bytes') return bytesOf(value);
  const fixed = /^bytes(\d+)$/.exec(type);
  if (fixed) {
    const bytes = bytesOf(value);
    const size = Number(fixed[1]) * 2 + 2;
    if (bytes.length > size) throw new Error(`A value is too long for ${type}`);
    return bytes.padEnd(size, '0');
  }
  if (type === 'address') return String(value).toLowerCase();
  throw new Error(`There is no type "${type}"`);
}

function wholeNumber(type: string, value: any): bigint {
  try {
    if (value === null || value === '' || typeof value === 'boolean') throw new Error();
    return typeof value === 'string' && value.startsWith('-0x') ? -BigInt(value.slice(1)) : BigInt(value);
  } catch {
    throw new Error(`"${String(value)}" is no value of the type ${type}`);
  }
}
