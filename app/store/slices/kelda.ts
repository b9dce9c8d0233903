/** Flags of the marketplace. */
export interface KeldaState {
  /** The side drawer may switch networks. */
  allowChangeNetwork: boolean;
  /** A reload signal that toggles after a purchase. Its value has no meaning. */
  buyNftFinish: boolean;
  /** Signed in to the back end by signature. */
  signLoginedIn?: boolean;
}

const initialState: KeldaState = { allowChangeNetwork: true, buyNftFinish: false };

export const setSignLoginedIn = (payload: boolean) => ({ type: 'SET_SIGN_LOGINED_IN', payload }) as const;
export const setAllowChangeNetwork = (payload: boolean) =>
  ({ type: 'ALLOW_CHANGE_NETWORK', payload }) as const;
export const setBuyNftState = (payload: boolean) => ({ type: 'CHANNGE_BUY_NFT_STATE', payload }) as const;

type KeldaAction = ReturnType<typeof setSignLoginedIn | typeof setAllowChangeNetwork | typeof setBuyNftState>;

export function keldaReducer(state = initialState, action: KeldaAction): KeldaState {
  switch (action.type) {
    case 'SET_SIGN_LOGINED_IN':
      return { ...state, signLoginedIn: action.payload };
    case 'ALLOW_CHANGE_NETWORK':
      return { ...state, allowChangeNetwork: action.payload };
    case 'CHANNGE_BUY_NFT_STATE':
      return { ...state, buyNftFinish: action.payload };
    default:
      return state;
  }
}
