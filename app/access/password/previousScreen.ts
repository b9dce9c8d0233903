/** Name of the route parameter that tells the password screen where the user came from. */
export const PREVIOUS_SCREEN = 'previous_screen';
/** From onboarding: the password is for a new wallet. */
export const ONBOARDING = 'onboarding';
/** From the reminder to protect the wallet that is there. */
export const PROTECT = 'protect';
