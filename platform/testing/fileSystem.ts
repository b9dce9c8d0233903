import { phone } from './phone';

type Part = string | { uri: string };
const joined = (parts: Part[]) =>
  parts
    .map(part => (typeof part === 'string' ? part : part.uri))
    .join('/')
    .replace(/(?<!:|:\/)\/+/g, '/');

/** The few operations of `expo-file-system` that the phone layer uses, in memory. */
export class File {
  uri: string;
  constructor(...parts: Part[]) {
    this.uri = joined(parts);
  }
  get name() {
    return this.uri.split('/').at(-1)!;
  }
  get exists() {
    return phone.files.has(this.uri);
  }
  text = async () => phone.files.get(this.uri)!;
  bytes = async () => new TextEncoder().encode(phone.files.get(this.uri));
  write = (content: string) => void phone.files.set(this.uri, content);
  delete = () => void phone.files.delete(this.uri);
  static downloadFileAsync = async (url: string, target: File) => {
    const reply = await fetch(url);
    if (!reply.ok) throw new Error(`The download failed: ${reply.status}`);
    target.write(await reply.text());
    return target;
  };
}

export class Directory {
  uri: string;
  exists = true;
  constructor(...parts: Part[]) {
    this.uri = joined(parts);
  }
  create = () => {};
  list = () =>
    [...phone.files.keys()].filter(uri => uri.startsWith(`${this.uri}/`)).map(uri => new File(uri));
}

export const Paths = { document: new Directory('file:///documents'), cache: new Directory('file:///cache') };
