export const appIdentity = {
  /** The host starts the app root by this name. */
  name: 'TAVRIN',
  displayName: 'Lumacor',
} as const;
