import type { InstitutionKind } from './InstitutionKind';

/** In the order in which the back end gets it. */
export const blankApplication = {
  businessLicense: '',
  otherMaterials: '',
  logo: '',
  institutionName: '',
  introduction: '',
  institutionFullName: '',
  /** The back end wants the field; nobody is asked for it. */
  institutionType: '',
  institutionIdentity: '' as InstitutionKind | '',
  institutionCreditCode: '',
  registeredAddress: '',
  operatorName: '',
  phoneNumber: '',
  idCard: '',
  insWalletAddress: '',
};

export type InstitutionApplication = typeof blankApplication;

const checks: [text: string, needed: (keyof InstitutionApplication)[]][] = [
  ['mechanism.info1', ['businessLicense', 'logo']],
  ['mechanism.info2', ['institutionName', 'introduction']],
  [
    'mechanism.info3',
    ['institutionFullName', 'institutionIdentity', 'institutionCreditCode', 'registeredAddress'],
  ],
  ['mechanism.info4', ['operatorName', 'idCard', 'phoneNumber']],
];

/** The key of the text that names the first part of an application that is not filled in. */
export const missingInApplication = (application: InstitutionApplication): string | undefined =>
  checks.find(([, needed]) => needed.some(name => !application[name].trim()))?.[0];

const refusals: Record<number, string> = { 1: 'mechanism.info6', 2: 'mechanism.info7', 3: 'mechanism.info8' };

/** The key of the text for the back end's reason code. */
export const refusalText = (errorMsg?: string | number): string =>
  refusals[Number(errorMsg)] ?? 'mechanism.info9';
