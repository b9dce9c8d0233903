export interface LinkOptions {
  /** Takes a browser link in place of the in-app browser. */
  browserCallBack?(url: string): void;
  /** Where the link comes from. */
  origin?: string;
  /** Called once, before the work, for every scheme that the app knows. */
  onHandled?(): void;
}

/** True when the link was taken, false for a scheme that the app does not know, nothing for a dropped link. */
type OpenLink = (link: string, options?: LinkOptions) => boolean | undefined;

let router: OpenLink | undefined;

/** The shell injects the link router, because screens that open links, such as the scanner, may not import it. */
export function setLinkRouter(open: OpenLink): void {
  router = open;
}

/** False until the signed-in app has been drawn once. */
export const canOpenLinks = (): boolean => !!router;

export const openLink: OpenLink = (link, options) => (router ? router(link, options) : false);
