/** The key of each kind's name. */
export const KIND_NAMES = { hospital: 'mechanism.hospital', foundation: 'mechanism.foundation' };

export type InstitutionKind = keyof typeof KIND_NAMES;
