export const INSTITUTION_KINDS = ['hospital', 'foundation'] as const;

export type InstitutionKind = (typeof INSTITUTION_KINDS)[number];
