export const MIN_PASSWORD_LENGTH = 8;

export const passwordRequirementsMet = (password: string): boolean => password.length >= MIN_PASSWORD_LENGTH;

/** The word of a strength from 0 to 4, which completes a text key: `choose_password.strength_weak`. */
export const getPasswordStrengthWord = (score?: number): 'weak' | 'good' | 'strong' | undefined =>
  (['weak', 'weak', 'weak', 'good', 'strong'] as const)[score ?? -1];
