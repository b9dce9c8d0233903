const FRAGMENTS = [
  'ImportPrivateKey',
  'Send',
  'Amount',
  'Confirm',
  'Approval',
  'Approve',
  'AddBookmark',
  'RevealPrivateCredentialView',
  'AccountBackupStep',
  'ManualBackupStep',
];

/** Where the banner would cover the button that matters, or ask for what the user is doing already. */
export const hidesReminder = (route: string): boolean =>
  route === 'SetPasswordFlow' || FRAGMENTS.some(fragment => route.includes(fragment));
