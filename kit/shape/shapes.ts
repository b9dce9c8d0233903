/**
 * Checks data from outside where it enters. A shape takes any value and gives it back in the form that the app relies
 * on, or `undefined` when it is something else. So a wrong field becomes absent, and a broken record spoils only
 * itself.
 *
 * @example
 * const post = record({ postId: required(id), title: text(200), tags: json(list(text(40))) });
 * type Post = Read<typeof post>;
 * list(post)([{ postId: 1, title: {} }, null]); // [{ postId: 1 }]
 */
export type Shape<Value> = (value: unknown) => Value | undefined;

/** The type of what a shape lets through. */
export type Read<Of extends Shape<unknown>> = Exclude<ReturnType<Of>, undefined>;

/** A text of this form. */
export const matching = (pattern: RegExp) => (value: unknown) =>
  typeof value === 'string' && pattern.test(value) ? value : undefined;

/** A text that is longer than `limit` is absent: half of an address or a name would be a wrong one. */
export const text =
  (limit = 500): Shape<string> =>
  value =>
    typeof value === 'string' && value.length <= limit ? value : undefined;

/** A finite number, also when it comes as decimal text. */
export const number: Shape<number> = value => {
  const given = matching(/^-?\d{1,40}(\.\d{1,40})?(e[+-]?\d{1,2})?$/i)(value);
  const read = given === undefined ? value : Number(given);
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined;
};

/** Something that is only shown, and comes as a text or as a number. */
export const label =
  (limit = 500): Shape<string> =>
  value =>
    text(limit)(Number.isFinite(value) ? String(value) : value);

/** A whole number of any size, as decimal text. A JSON number too large to be exact is absent. */
export const digits: Shape<string> = value =>
  matching(/^\d{1,78}$/)(Number.isSafeInteger(value) ? String(value) : value)?.replace(/^0+(?=\d)/, '');

/** The key of a record, kept as it came. It is safe as a part of a path. */
export const id: Shape<string | number> = value =>
  Number.isSafeInteger(value) ? (value as number) : matching(/^[\w-]{1,80}$/)(value);

/** Yes or no, also as 1 and 0, and as the texts of these. */
export const flag: Shape<boolean> = value => {
  const word = typeof value === 'object' ? '' : String(value);
  return word === 'true' || word === '1' ? true : word === 'false' || word === '0' ? false : undefined;
};

/** An http or https address. */
export const webAddress: Shape<string> = value =>
  matching(/^https?:\/\/[^\s/?#]+([/?#].*)?$/i)(text(2000)(value)?.trim());

/** The address of an account or a contract, in the letter case in which it came. */
export const chainAddress = matching(/^0x[0-9a-fA-F]{40}$/) as Shape<`0x${string}`>;

export const oneOf =
  <const Value>(...values: Value[]): Shape<Value> =>
  value =>
    values.find(one => one === value);

/** The first of the two shapes that fits. */
export const either =
  <First, Second>(first: Shape<First>, second: Shape<Second>): Shape<First | Second> =>
  value =>
    first(value) ?? second(value);

/** The first `limit` elements, without those that do not fit. */
export const list =
  <Value>(element: Shape<Value>, limit = 1000): Shape<Value[]> =>
  value =>
    Array.isArray(value)
      ? value
          .slice(0, limit)
          .map(one => element(one))
          .filter(one => one !== undefined)
      : undefined;

/** A list that comes as one text with a separator between its elements. */
export const joined =
  <Value>(separator: string, element: Shape<Value>, limit = 50): Shape<Value[]> =>
  value =>
    list(element, limit)(text(100_000)(value)?.split(separator));

/** A value that comes as JSON text inside a field. */
export const json =
  <Value>(inner: Shape<Value>, limit = 100_000): Shape<Value> =>
  value => {
    try {
      return inner(JSON.parse(text(limit)(value) ?? ''));
    } catch {
      return undefined;
    }
  };

type Needed = { required: true };

/** Marks a field without which its record is of no use. */
export const required = <Value>(shape: Shape<Value>): Shape<Value> & Needed =>
  Object.assign((value: unknown) => shape(value), { required: true } as const);

type Fields = Record<string, Shape<unknown>>;
type Flat<Value> = { [Name in keyof Value]: Value[Name] };
type RecordOf<Of extends Fields> = Flat<
  { [Name in keyof Of as Of[Name] extends Needed ? Name : never]: Read<Of[Name]> } & {
    [Name in keyof Of as Of[Name] extends Needed ? never : Name]?: Read<Of[Name]>;
  }
>;

/** Only the named fields come through. */
export const record =
  <Of extends Fields>(fields: Of): Shape<RecordOf<Of>> =>
  value => {
    if (typeof value !== 'object' || value === null || Array.isArray(value)) return undefined;
    const checked: Record<string, unknown> = {};
    for (const [name, shape] of Object.entries(fields)) {
      const field = shape((value as Record<string, unknown>)[name]);
      if (field !== undefined) checked[name] = field;
      else if ('required' in shape) return undefined;
    }
    return checked as RecordOf<Of>;
  };
