/** Chain ids of the networks known by type, as decimal text. */
export const NetworksChainId = {
  mainnet: '1',
  ropsten: '3',
  rinkeby: '4',
  goerli: '5',
  kovan: '42',
} as const;

export type BuiltInNetwork = keyof typeof NetworksChainId;
/** `rpc` is the type of every custom network, which is defined by its RPC URL. */
export type NetworkType = BuiltInNetwork | 'rpc';

export const isBuiltInNetwork = (type: string): type is BuiltInNetwork =>
  Object.hasOwn(NetworksChainId, type);
