import type { Address, Hex } from 'viem';
import type { Ledger } from './Ledger';
import type { Market } from './market/openMarket';
import type { Chain } from './startChain';

export interface WorldToken {
  address: Address;
  symbol: string;
  name: string;
  decimals: number;
}

export interface WorldChain extends Chain {
  name: string;
  /** The native coin's symbol. */
  ticker: string;
  accounts: { address: Address; privateKey: Hex }[];
  tokens: WorldToken[];
  collectibles: { address: Address; name: string; standard: 'ERC721' | 'ERC1155' }[];
  /** On chains 56 and 97. */
  market?: Market;
  /** What its blocks hold. */
  ledger: Ledger;
}

interface Mail {
  to: string;
  subject: string;
  text: string;
  code: string;
}

/** What the back end says about a newer version of the app. */
export interface Update {
  isUpdate: boolean;
  title?: string;
  updateContent?: string;
  updateUrl?: string;
  forceUpdate?: boolean;
}

/** Callbacks for the script that runs the sandbox for a person trying the app. */
export interface Host {
  onMail?(mail: Mail): void;
  /** Called when the sandbox has done something on its own that the person should be told about. */
  onHint?(text: string): void;
  /** An account has got its wallet. The back end answers when this is done. */
  onWallet?(address: Address, world: World): Promise<void>;
}

/** What a service can see of the world that it belongs to. Everything in here ends with that world. */
export interface World extends Host {
  url: string;
  secureUrl: string;
  /** Where the browser build is served, once it is: pages load their provider from there. */
  appUrl?: string;
  phrase: string;
  chains: Record<number, WorldChain>;
  /** Every mail that was sent, oldest first. */
  mails: Mail[];
  /** None is due until a tester says so by `PUT /update`. */
  update: Update;
}
