export type InstitutionKind = 'hospital' | 'foundation';
