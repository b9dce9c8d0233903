/** The query that follows a provider's redirect address within the address at which the buyer came back. */
export function returnQuery(address: string, redirect: string): Record<string, string | undefined> {
  const query = address.split(redirect)[1] ?? '';
  return Object.fromEntries(new URLSearchParams(query.replace(/^[?#&]/, '')));
}
