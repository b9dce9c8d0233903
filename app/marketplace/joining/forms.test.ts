import { setLocale } from 'app/i18n/strings';
import {
  blankApplication,
  missingInApplication,
  refusalText,
  type InstitutionApplication,
} from './application';
import { blankSubmission, missingInSubmission } from './submission';

const filled = <Form extends object>(blank: Form) =>
  Object.fromEntries(Object.keys(blank).map(name => [name, 'x'])) as Form;

test.each<[Partial<InstitutionApplication>, string | undefined]>([
  [{ otherMaterials: '', institutionType: '' }, undefined],
  [{ logo: '', institutionName: '' }, 'mechanism.info1'],
  [{ businessLicense: '' }, 'mechanism.info1'],
  [{ introduction: ' \n', registeredAddress: '' }, 'mechanism.info2'],
  [{ institutionIdentity: '', idCard: '' }, 'mechanism.info3'],
  [{ phoneNumber: '' }, 'mechanism.info4'],
])('an application with %j is stopped by %s', (gaps, text) => {
  expect(missingInApplication({ ...filled(blankApplication), ...gaps })).toBe(text);
});

test.each([
  [1, 'mechanism.info6'],
  ['2', 'mechanism.info7'],
  [3, 'mechanism.info8'],
  ['', 'mechanism.info9'],
  [undefined, 'mechanism.info9'],
])('the reason code %j is told as %s', (code, text) => expect(refusalText(code)).toBe(text));

test.each([
  [{ pathologicalTreatment: '', productPrice: 'abc' }, undefined],
  [{ productIntroduction: '', productLogo: '' }, 'Please fill in the name, the price and the description'],
  [{ productLogo: '' }, 'Please add all pictures of the product'],
  [{ productSpecification: '' }, 'Please add all pictures of the product'],
])('a product with %j is stopped by %s', async (gaps, text) => {
  await setLocale('en');
  expect(missingInSubmission({ ...filled(blankSubmission), ...gaps })).toBe(text);
});
