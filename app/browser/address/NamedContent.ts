import { getUrlObj } from 'app/engine/browserInput';

/**
 * The ENS names under which one tab displays gateway content. All content on a gateway shares one origin, so a page can
 * take another's URL without loading it. A name is therefore valid only in the tab that resolved it, and only until
 * that tab shows other content from the same gateway.
 */
export class NamedContent {
  /** By the gateway address below which the name's content lies. */
  #names = new Map<string, string>();

  add(root: string, name: string): void {
    this.#names.set(root, name);
  }

  noteArrival(url: string): void {
    const { origin } = getUrlObj(url);
    for (const root of this.#names.keys())
      if (getUrlObj(root).origin === origin && !isBelow(root, url)) this.#names.delete(root);
  }

  /** The URL to display, with the ENS name in place of the gateway's address. */
  toDisplayUrl(url: string): string {
    for (const [root, name] of this.#names)
      if (isBelow(root, url)) return `https://${name}${url.slice(root.length)}`;
    return url;
  }
}

export const isBelow = (root: string, url: string): boolean => url.startsWith(`${root}/`);
