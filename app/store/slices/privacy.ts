/**
 * Holds the user's privacy choices: the hosts that were approved and two switches. Each action
 * creator returns a plain action, and the reducer answers it with a new state object in which one
 * field is replaced. The fields are not linked: turning `privacyMode` off and on again keeps the
 * approved hosts.
 */
export interface PrivacyState {
  /** Hosts of pages that may see the accounts. */
  approvedHosts: Record<string, true>;
  /** Pages see the accounts only after the user has approved their host. */
  privacyMode: boolean;
  /** The app may ask outside services, such as a block explorer. */
  thirdPartyApiMode: boolean;
}

const initialState: PrivacyState = { approvedHosts: {}, privacyMode: true, thirdPartyApiMode: true };

export const approveHost = (hostname: string) => ({ type: 'APPROVE_HOST', hostname }) as const;
export const rejectHost = (hostname: string) => ({ type: 'REJECT_HOST', hostname }) as const;
export const clearHosts = () => ({ type: 'CLEAR_HOSTS' }) as const;
export const setPrivacyMode = (enabled: boolean) => ({ type: 'SET_PRIVACY_MODE', enabled }) as const;
export const setThirdPartyApiMode = (enabled: boolean) =>
  ({ type: 'SET_THIRD_PARTY_API_MODE', enabled }) as const;

type PrivacyAction = ReturnType<
  | typeof approveHost
  | typeof rejectHost
  | typeof clearHosts
  | typeof setPrivacyMode
  | typeof setThirdPartyApiMode
>;

export function privacyReducer(state = initialState, action: PrivacyAction): PrivacyState {
  switch (action.type) {
    case 'APPROVE_HOST':
      // The host is the key exactly as given, so approving it twice leaves one entry, and
      // rejecting it needs the same spelling.
      return { ...state, approvedHosts: { ...state.approvedHosts, [action.hostname]: true } };
    case 'REJECT_HOST': {
      // Copies all hosts but this one and leaves the old record unchanged. A host that was not
      // approved yields an equal copy.
      const { [action.hostname]: _, ...approvedHosts } = state.approvedHosts;
      return { ...state, approvedHosts };
    }
    case 'CLEAR_HOSTS':
      return { ...state, approvedHosts: {} };
    case 'SET_PRIVACY_MODE':
      return { ...state, privacyMode: action.enabled };
    case 'SET_THIRD_PARTY_API_MODE':
      return { ...state, thirdPartyApiMode: action.enabled };
    default:
      return state;
  }
}
