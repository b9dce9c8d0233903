/** The link that waits for the wallet. It stands apart from the router, so that the start need not load that. */
export const pendingLink: { current: string | null } = { current: null };
