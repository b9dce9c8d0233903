import {
  chainAddress,
  id,
  joined,
  json,
  label,
  list,
  number,
  record,
  required,
  text,
  webAddress,
  type Read,
} from 'kit/shape/shapes';
import { translated } from './recordLanguage';

const line = <Name extends string>(name: Name) => translated('package', name, label());
const paragraph = <Name extends string>(name: Name) => translated('package', name, label(5000));

const servicePackage = record({
  /** 1 to 6: which service NFT the package sells. */
  stage: number,
  tcImage: webAddress,
  /** The label on its ribbon. */
  ...line('combo'),
  ...line('name'),
  ...line('version'),
  /** Price texts: before the discount, paid with LMR, paid with cash. */
  ...line('lmrPrice1'),
  ...line('lmrPrice2'),
  ...line('lmrPrice3'),
  ...line('originLmrPrice'),
  content: list(record({ ...line('name'), ...paragraph('cellCount') }), 50),
  process: record({
    ...paragraph('plan'),
    // The back end spells it so.
    days: list(record({ ...line('name'), ...paragraph('dettails') }), 50),
  }),
});

export const packageGroup = record({ type: label(), ...line('name'), detail: list(servicePackage, 50) });

const pictures = joined(',', webAddress);

export const institutionProduct = record({
  productId: required(id),
  stage: number,
  /** In US dollars, paid with LMR: half of the list price. */
  productPrice: number,
  inventory: number,
  productLogo: webAddress,
  ...translated('product', 'productName', text()),
  ...translated('product', 'productIntroduction', text(10_000)),
  productIntroductionPic: pictures,
  productSpecification: pictures,
  productQualification: pictures,
  productSpecifications: json(
    list(record({ specificationName: label(), specificationParams: list(label(), 50) }), 20),
  ),
  personalizeLabel: json(list(record({ en: text(), zh: text(), kr: text(), ja: text() }), 20)),
});

export const institution = record({
  id,
  logo: webAddress,
  institutionName: text(),
  introduction: text(10_000),
  /** The account that its application named. The collection is that account's. */
  insWalletAddress: chainAddress,
  /** Its collection on the chain; absent until it has one. */
  insCollectionAddr: chainAddress,
});

export const productEntry = record({ product: required(institutionProduct), institutionEntity: institution });

export const institutionEntry = record({
  institutionEntity: required(institution),
  products: list(institutionProduct),
});

/** One of the marketplace's own service packages. */
export type ServicePackage = Read<typeof servicePackage>;
export type PackageGroup = Read<typeof packageGroup>;
/** Its pictures, specifications and labels are lists here; the back end packs each into one text. */
export type InstitutionProduct = Read<typeof institutionProduct>;
export type Institution = Read<typeof institution>;
export type ProductEntry = Read<typeof productEntry>;
export type InstitutionEntry = Read<typeof institutionEntry>;
