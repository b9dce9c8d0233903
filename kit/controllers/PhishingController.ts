import { fetchJson } from '../rpc/fetchJson';
import { Controller } from './Controller';
import { elapsedSince } from './elapsedSince';
import { later } from './later';

interface PhishingState {
  /** Host names. One that is blocked covers its subdomains; an allowed one is never blocked. */
  phishing: { blocked: string[]; allowed: string[] };
  /** Hosts that the user chose to open all the same. */
  whitelist: string[];
}

interface PhishingOptions {
  /** Address of the list. Nothing is blocked without it. */
  listUrl?: string;
  /** Milliseconds after which the list is too old. */
  refreshInterval?: number;
  /** Milliseconds from a failure to the next try. */
  pause?: number;
}

const MINUTE = 60_000;

/**
 * Checks hosts against the phishing list. It does not poll: the list is fetched at construction, and again when `test`
 * finds it outdated. After a failure it is fetched again by itself.
 */
export class PhishingController extends Controller<PhishingState> {
  readonly name = 'PhishingController';
  #heard = 0;
  /** Fetching the list, or resting after a failure. */
  #isBusy = false;
  #hosts?: { list: PhishingState['phishing']; blocked: Set<string>; allowed: Set<string> };

  constructor(
    private readonly options: PhishingOptions = {},
    _config: object = {},
    state: Partial<PhishingState> = {},
  ) {
    super({ phishing: { blocked: [], allowed: [] }, whitelist: [], ...state });
    this.#refresh();
  }

  /** Whether the host is on the list. */
  test(hostname: string): boolean {
    this.#refresh();
    const host = hostname.toLowerCase().replace(/\.$/, '');
    if (this.state.whitelist.includes(host)) return false;
    const { blocked, allowed } = this.#readHosts();
    const labels = host.split('.');
    const domains = labels.map((_, index) => labels.slice(index).join('.'));
    return !domains.some(domain => allowed.has(domain)) && domains.some(domain => blocked.has(domain));
  }

  /** Rejects, and keeps the old list, when there is no new one to be had. */
  async updatePhishingLists(): Promise<void> {
    const { listUrl } = this.options;
    if (!listUrl) return;
    const { blocked, allowed = [] } = (await fetchJson(listUrl)) ?? {};
    const isList = (value: unknown) => Array.isArray(value) && value.every(host => typeof host === 'string');
    if (!isList(blocked) || !isList(allowed)) throw new Error('The phishing list cannot be read');
    this.#heard = Date.now();
    this.update({ phishing: { blocked, allowed } });
  }

  #refresh(): void {
    const { refreshInterval = 60 * MINUTE, pause = MINUTE } = this.options;
    if (this.#isBusy || elapsedSince(this.#heard) < refreshInterval) return;
    this.#isBusy = true;
    const end = () => {
      this.#isBusy = false;
    };
    // Hosts are tested at every message of a page, so without a pause a page could ask for the list at will.
    const tryAgain = () => {
      end();
      this.#refresh();
    };
    this.updatePhishingLists().then(end, () => later(tryAgain, pause));
  }

  #readHosts() {
    const list = this.state.phishing;
    if (this.#hosts?.list !== list) {
      const toSet = (hosts: string[]) => new Set(hosts.map(host => host.toLowerCase()));
      this.#hosts = { list, blocked: toSet(list.blocked), allowed: toSet(list.allowed) };
    }
    return this.#hosts;
  }
}
