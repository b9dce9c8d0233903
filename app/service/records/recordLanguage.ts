import { strings } from 'app/i18n/strings';
import type { Shape } from 'kit/shape/shapes';

/** The code by which the texts of a record are picked. */
export const recordLanguage = () => strings('borvik.language');

/** The suffixes of each record kind's translated fields, by language. `other` is the fallback. */
const endings = {
  package: { zh: '', en: '_en', ja: '_jp', ko: '_ko', other: '' },
  product: { zh: '', en: 'En', ja: 'Ja', ko: 'Kr', other: 'En' },
  content: { zh: '', en: 'En', ja: 'Jap', ko: 'Kor', other: '' },
} as const;

type Kind = keyof typeof endings;
type Ending<Of extends Kind> = (typeof endings)[Of][keyof (typeof endings)[Of]] & string;

/** The shapes of one field in all its languages. */
export const translated = <Of extends Kind, Name extends string>(
  kind: Of,
  name: Name,
  shape: Shape<string>,
) =>
  Object.fromEntries(Object.values(endings[kind]).map(ending => [name + ending, shape])) as Record<
    `${Name}${Ending<Of>}`,
    Shape<string>
  >;

const textsOf =
  (kind: Kind) =>
  <Name extends string>(
    record: { [Field in NoInfer<Name>]?: string } | undefined,
    name: Name,
    language = recordLanguage(),
  ): string => {
    const table: Record<string, string> = endings[kind];
    return record?.[(name + (table[language] ?? table.other)) as Name] ?? '';
  };

/** A text of a package or its group in the user's language; empty when the record lacks it. */
export const packageText = textsOf('package');

/** The same for an institution's product. */
export const productText = textsOf('product');

/** The same for a notice or a banner. */
export const contentText = textsOf('content');
