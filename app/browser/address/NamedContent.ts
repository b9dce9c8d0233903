import { getUrlObj } from 'app/engine/browserInput';

/**
 * The names under which one tab shows content of a gateway. All content there has the same origin, so any of it can
 * give itself the address of another without loading that. A name therefore counts only in the tab that looked it up,
 * and only until that tab has shown other content of the same gateway.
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

  /** The address as the user knows it. */
  toDisplayUrl(url: string): string {
    for (const [root, name] of this.#names)
      if (isBelow(root, url)) return `https://${name}${url.slice(root.length)}`;
    return url;
  }
}

export const isBelow = (root: string, url: string): boolean => url.startsWith(`${root}/`);
