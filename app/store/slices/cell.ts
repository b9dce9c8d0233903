/** A service NFT of the marketplace's own collection that the selected account holds. */
export interface ProductNft {
  /** Decimal text. */
  nftId: string;
  /** 1 while it is listed for sale. */
  isSell?: number;
  /** The listed price in wei, or 0. */
  price?: string | number;
  nftIdText?: string;
  owner?: string;
  /** 0 not yet used, 1 reserved, 2 used. */
  status?: number;
  /** 1 to 6. */
  stage?: number;
  tcImage?: string;
  /** The group of its package: 1 to 3 for A to C. */
  stageText?: number;
  typeName?: string;
}

/** An NFT that was bought from an institution's collection. */
export interface FactoryNft extends Omit<ProductNft, 'stageText'> {
  /** The back end's id of the purchase. */
  id?: string;
  /** What it cost. */
  lmrPrice1?: string;
  /** Its collection. */
  address?: string;
}

type Figure = string | number;

/** Balances and prices on the home page. */
export interface CoinBalance {
  lmr?: Figure;
  bnb?: Figure;
  usdt?: Figure;
  busd?: Figure;
  /** Points of the account. */
  jifen?: Figure;
  pricebnb?: Figure;
  pricelmr?: Figure;
}

/** The signed-in user's profile as the back end tells it. */
export interface UserInfo {
  image?: string;
  userName?: string;
  introduce?: string;
}

export interface CellState {
  nftData: ProductNft[];
  /** Whether the chain has told the NFTs. Until then, an empty list says nothing. */
  hasNftData?: boolean;
  factoryNftData: FactoryNft[];
  /** A reload signal: pages reload whenever it toggles. Its value has no meaning. */
  flag: boolean;
  coinBalance: CoinBalance;
  userInfo: UserInfo;
  loginEmail?: string;
  /** The account whose NFTs and balances these are. */
  holder?: string;
}

const initialState: CellState = {
  nftData: [],
  factoryNftData: [],
  flag: true,
  coinBalance: {},
  // A truthy placeholder until the first profile arrives. Every profile field reads as undefined on it.
  userInfo: '-----------------dddddddddd' as unknown as UserInfo,
};

export const getNftData = (payload: ProductNft[]) => ({ type: 'GET_NFT_DATA', payload }) as const;
export const updateFactoryNftData = (payload: FactoryNft[]) =>
  ({ type: 'UPDATE_FACTORY_NFT_DATA', payload }) as const;
/** Marks an NFT as listed for sale, or as no longer listed. */
export const updateNftData = (payload: Pick<ProductNft, 'nftId'>) =>
  ({ type: 'UPDATE_NFT_DATA', payload }) as const;
export const updateUserInfo = (payload: UserInfo) => ({ type: 'UPDATE_USER_INFO', payload }) as const;
/** Tells the pages that watch the flag to reload. */
export const updateFlagData = (payload?: unknown) => ({ type: 'UPDATE_FLAG_DATA', payload }) as const;
export const setLoginEmail = (payload: string) => ({ type: 'SET_LOGIN_EMAIL', payload }) as const;
export const setBalance = (payload: CoinBalance) => ({ type: 'UPDATE_BALANCE', payload }) as const;
/** Forgets the NFTs and balances unless they are this account's. */
export const setHolder = (payload: string) => ({ type: 'SET_HOLDER', payload }) as const;
/** Clears the data of the account that was signed in. */
export const forgetAccountData = () => ({ type: 'FORGET_ACCOUNT_DATA' }) as const;

type CellAction = ReturnType<
  | typeof getNftData
  | typeof updateFactoryNftData
  | typeof updateNftData
  | typeof updateUserInfo
  | typeof updateFlagData
  | typeof setLoginEmail
  | typeof setBalance
  | typeof setHolder
  | typeof forgetAccountData
>;

export function cellReducer(state = initialState, action: CellAction): CellState {
  switch (action.type) {
    case 'GET_NFT_DATA':
      return { ...state, nftData: action.payload, hasNftData: true };
    case 'UPDATE_FACTORY_NFT_DATA':
      return { ...state, factoryNftData: action.payload };
    case 'UPDATE_NFT_DATA': {
      // Compared as texts: as numbers, two long ids could look the same.
      const id = String(action.payload.nftId);
      return {
        ...state,
        nftData: state.nftData.map(nft =>
          String(nft.nftId) === id ? { ...nft, isSell: nft.isSell ? 0 : 1 } : nft,
        ),
      };
    }
    case 'UPDATE_USER_INFO':
      return { ...state, userInfo: action.payload };
    case 'UPDATE_FLAG_DATA':
      return { ...state, flag: !state.flag };
    case 'FORGET_ACCOUNT_DATA':
      return { ...initialState, flag: state.flag };
    case 'SET_LOGIN_EMAIL':
      return { ...state, loginEmail: action.payload };
    case 'SET_HOLDER':
      return state.holder === action.payload
        ? state
        : {
            ...state,
            holder: action.payload,
            nftData: [],
            hasNftData: false,
            factoryNftData: [],
            coinBalance: {},
          };
    case 'UPDATE_BALANCE': {
      const old = state.coinBalance;
      const given = action.payload;
      return {
        ...state,
        coinBalance: {
          lmr: given.lmr || (old.lmr ?? 0),
          bnb: given.bnb || (old.bnb ?? 0),
          usdt: given.usdt || (old.usdt ?? 0),
          busd: given.busd || (old.busd ?? 0),
          jifen: given.jifen || (old.jifen ?? 0),
          pricelmr: given.pricelmr || (old.pricelmr ?? 0),
          pricebnb: given.pricebnb || old.pricebnb,
        },
      };
    }
    default:
      return state;
  }
}
