/** Which field takes the payload of which action. */
const fields = {
  MINT_CONNECT: 'address',
  SET_MINT_MOVING_TIME: 'countDownTime',
  SET_STEP: 'step',
  SET_MY_ASSETS: 'myassets',
  SET_PROFILE: 'profile',
  SET_PROFILE_ASSETS: 'profileAssets',
  SET_PROFILE_MYDATA: 'profileMyData',
  SET_MOVE_RECORD: 'moveRecords',
  SET_CURRENT_LOCATION: 'location',
  SET_IS_SHOW_BUY_ENERGY_MODAL: 'isShowBuyEnergyModal',
  SET_STEP_REPONSE: 'stepResponse',
  SET_EARN: 'stepEarn',
  SET_IS_MOVING: 'isMoving',
  SET_SIGN_LOGINED_IN: 'signLoginedIn',
  SET_SHOW_BUY_NFT: 'showBuyNFTModal',
  SET_HAS_GPS: 'gps',
} as const;

/** Step counting and its earnings. */
export type MintState = Partial<Record<(typeof fields)[keyof typeof fields], unknown>>;

/**
 * Starts empty: each field reads as undefined until its action has come.
 */
const initialState: MintState = {};

/**
 * Stores the payload as it is, without checks. SET_STEP with 120, for example, gives { step: 120 }
 * beside the fields already set. SET_SIGN_LOGINED_IN is a type that keldaReducer handles too.
 */
export function mintReducer(
  state = initialState,
  action: { type: keyof typeof fields; payload: unknown },
): MintState {
  const field = fields[action.type];
  // A type that the table lacks finds no field and returns the same state.
  return field ? { ...state, [field]: action.payload } : state;
}
