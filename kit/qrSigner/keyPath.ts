import { Tagged } from 'cborg';
import { fieldsOf, TAGS } from './cbor';

/** The steps of a key path (BCR-2020-007) as text, such as `44'/60'/0'`, with a star where any index may stand. */
export function readKeyPath(value: unknown): string {
  const components = fieldsOf(value).get(1) ?? [];
  if (!Array.isArray(components) || components.length % 2) throw new Error('The key path is damaged');
  const steps: string[] = [];
  for (let at = 0; at < components.length; at += 2) {
    const index: unknown = components[at];
    const isIndex = typeof index === 'number' && index === (index & 0x7fffffff);
    if (!isIndex && !(Array.isArray(index) && !index.length)) throw new Error('The key path is damaged');
    steps.push(`${isIndex ? index : '*'}${components[at + 1] ? "'" : ''}`);
  }
  return steps.join('/');
}

/** `xfp` is the fingerprint of the master key, by which a device knows that the path is meant for it. */
export function writeKeyPath(path: string, xfp?: string): Tagged {
  const components = path
    .replace(/^m\//, '')
    .split('/')
    .flatMap(step => [step.startsWith('*') ? [] : parseInt(step, 10), step.endsWith("'")]);
  const fields = new Map<number, unknown>([[1, components]]);
  return new Tagged(TAGS.keyPath, xfp ? fields.set(2, parseInt(xfp, 16)) : fields);
}
