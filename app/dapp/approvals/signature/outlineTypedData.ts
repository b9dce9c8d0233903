import { atom, readTypedMessage, readTypedValues, type TypedDataVersion } from 'kit/keyrings/typedData';
import { isRecord } from 'kit/rpc/engine/Middleware';

/** One line of a message. A name without a value heads the deeper lines that follow. */
export interface MessageLine {
  depth: number;
  name?: string;
  value?: string;
}

const MOST_LINES = 5000;
const MOST_TYPES = 100;
const DEEPEST = 16;

/**
 * Shows values as they will be signed: the string "0" is signed as `true`, and a huge amount in hex could pass for an
 * address.
 */
const asSigned = (type: string, value: unknown) =>
  String(/^(bool|u?int\d*)$/.test(type) ? atom(type, value) : value);

/**
 * Typed data as lines to read. It follows the types, as the signature does: what a page adds beside them is not
 * signed and could only mislead. Fails for data of a wrong shape, or too large to be shown.
 */
export function outlineTypedData(data: unknown, version: TypedDataVersion): MessageLine[] {
  const lines: MessageLine[] = [];
  let visited = 0;
  const count = (depth: number) => {
    if (++visited > MOST_LINES || depth > DEEPEST) throw new Error('the typed data is too large to be shown');
  };

  if (version === 'V1') {
    for (const { name, type, value } of readTypedValues(data)) {
      count(0);
      lines.push({ depth: 0, name }, { depth: 1, value: asSigned(type, value) });
    }
    return lines;
  }

  const { types, primaryType, domain, message } = readTypedMessage(data);
  if (Object.keys(types).length > MOST_TYPES) throw new Error('the typed data has too many types');

  function addFields(type: string, record: unknown, depth: number) {
    if (!isRecord(record)) throw new Error(`a value of the type "${type}" must be an object`);
    for (const field of types[type])
      addValue(
        field.name,
        field.type,
        Object.hasOwn(record, field.name) ? record[field.name] : undefined,
        depth,
      );
  }

  function addValue(name: string, type: string, value: unknown, depth: number) {
    count(depth);
    if (value === undefined) return;
    const itemType = /^(.*)\[\d*\]$/.exec(type)?.[1];
    const hasParts = value !== null && (itemType !== undefined || Object.hasOwn(types, type));
    lines.push(hasParts ? { depth, name } : { depth, name, value: asSigned(type, value) });
    if (!hasParts) return;
    if (itemType === undefined) return addFields(type, value, depth + 1);
    if (!Array.isArray(value)) throw new Error(`a value of the type "${type}" must be a list`);
    value.forEach((item, position) => addValue(String(position), itemType, item, depth + 1));
  }

  if (primaryType !== 'EIP712Domain') addFields(primaryType, message, 0);
  // The domain says for which contract the signature is good: for a permit, which token is given away.
  if (types.EIP712Domain.length) addValue('domain', 'EIP712Domain', domain, 0);
  return lines;
}
