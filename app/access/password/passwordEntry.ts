/** For the field of a new password: also while it is shown, no keyboard or spell checker may work on it. */
export const passwordEntry = {
  secureTextEntry: true,
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
  autoComplete: 'new-password',
} as const;
