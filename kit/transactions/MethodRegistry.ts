import { fetchJson, HttpError } from '../rpc/fetchJson';

export interface MethodData {
  /** As registries write it: `Transfer(address,uint256)`. */
  registryMethod: string;
  parsedRegistryMethod: { name: string; args: { type: string }[] };
}

/** The names of contract methods, as a service knows them. Each is asked for once. */
export class MethodRegistry {
  #requests = new Map<string, Promise<MethodData | undefined>>();

  constructor(
    private readonly getUrl: () => string | undefined,
    private readonly getKnown: () => Record<string, MethodData>,
    private readonly save: (known: Record<string, MethodData>) => void,
  ) {}

  async find(fourBytes: string): Promise<MethodData | undefined> {
    const key = fourBytes.toLowerCase();
    if (!/^0x[0-9a-f]{8}$/.test(key)) return undefined;
    const known = this.getKnown()[key];
    if (known) return known;
    let request = this.#requests.get(key);
    if (!request) {
      this.#requests.set(key, (request = this.#ask(key)));
      request.catch(() => this.#requests.delete(key));
    }
    return request;
  }

  async #ask(key: string): Promise<MethodData | undefined> {
    const url = this.getUrl();
    if (!url) return undefined;
    let answer: { name?: string; args?: { type: string }[] };
    try {
      answer = await fetchJson(`${url}/methods/${key}`, { limit: 4000 });
    } catch (error) {
      if (error instanceof HttpError && error.status === 404) return undefined;
      throw error;
    }
    const { name, args = [] } = answer;
    if (typeof name !== 'string') throw new Error('The method registry gave no answer');
    const registryMethod = `${name}(${args.map(one => one.type).join(',')})`;
    const method: MethodData = { registryMethod, parsedRegistryMethod: { name, args } };
    this.save({ ...this.getKnown(), [key]: method });
    return method;
  }
}
