import { strings } from 'app/i18n/strings';
import { failureToast } from 'app/service/texts/notices';

/** In the order in which the back end gets it. */
export const blankSubmission = {
  productLogo: '',
  language: '2',
  productName: '',
  pathologicalTreatment: '',
  /** In USDT, as it was typed. The back end judges it. */
  productPrice: '',
  packageLevel: '1',
  productIntroduction: '',
  productParameter: '7',
  productQualification: '',
  productIntroductionPic: '',
  productSpecification: '',
};

export type ProductSubmission = typeof blankSubmission & { institutionId?: string | number };

/** The text that names what a submission still lacks. */
export function missingInSubmission(form: ProductSubmission): string | undefined {
  const texts = [form.productName, form.productPrice, form.productIntroduction];
  const pictures = [
    form.productLogo,
    form.productQualification,
    form.productIntroductionPic,
    form.productSpecification,
  ];
  if (texts.some(text => !text.trim())) return strings('mechanism.texts_missing');
  return pictures.includes('') ? strings('mechanism.pictures_missing') : undefined;
}

/** Why a product was not published, as far as the back end says. */
export const tellUnpublished = ({ message }: { message?: string }) =>
  failureToast([strings('mechanism.unpublished'), message].filter(Boolean).join(' '));
