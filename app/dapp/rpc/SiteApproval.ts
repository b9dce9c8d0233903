import { AppDefaults } from 'app/engine/AppDefaults';
import { getUrlObj } from 'app/engine/browserInput';
import { Engine } from 'app/engine/Engine';
import { ipfsGatewayTable } from 'app/engine/ipfsGatewayTable';
import { approveHost } from 'app/store/slices/privacy';
import { store } from 'app/store/store';

/** Matches the whole gateway host and not only its content paths, because a page can change its own path at will. */
function isGateway(origin: string): boolean {
  const { host } = getUrlObj(origin);
  const gateways = [
    ...ipfsGatewayTable.map(({ value }) => value),
    AppDefaults.SWARM_DEFAULT_GATEWAY_URL,
    Engine.context.PreferencesController.state.ipfsGateway,
  ];
  return !!host && gateways.some(gateway => getUrlObj(gateway).host === host);
}

/** The beginning of a path that says which content a gateway serves. */
const contentOf = (url: string) =>
  /^(.*?\/(ipfs|ipns|bzz:?))?\/[^/]*/.exec(getUrlObj(url).pathname)?.[0] ?? '';

const approvedHosts = () => store.getState().privacy.approvedHosts;

/**
 * Whether the user lets one page see the account. An approval is saved under the page's host. On a gateway, where
 * anybody can publish under the same host, it is not saved and ends when the tab leaves the approved content.
 */
export class SiteApproval {
  readonly #hostname: string;
  readonly #isGateway: boolean;
  #visit?: { content: string; hostsThen: object };

  constructor(
    origin: string,
    private readonly getPageUrl: () => string,
    private readonly onGiven: () => void,
  ) {
    this.#hostname = getUrlObj(origin).hostname;
    this.#isGateway = isGateway(origin);
  }

  /** Records the approval. `url` is the page's URL at the time of its request. */
  give(url: string): void {
    if (this.#isGateway) this.#visit = { content: contentOf(url), hostsThen: approvedHosts() };
    else store.dispatch(approveHost(this.#hostname));
    this.onGiven();
  }

  /**
   * Whether the page is approved. It also revokes a gateway approval once the tab has left that content, so that other
   * content cannot reuse it by claiming the old URL.
   */
  check(): boolean {
    const hosts = approvedHosts();
    if (!this.#isGateway) return Object.hasOwn(hosts, this.#hostname);
    if (!this.#visit) return false;
    const wereHostsCleared = hosts !== this.#visit.hostsThen && !Object.keys(hosts).length;
    if (wereHostsCleared || contentOf(this.getPageUrl()) !== this.#visit.content) this.#visit = undefined;
    return !!this.#visit;
  }
}
