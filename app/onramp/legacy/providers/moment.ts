import { text, type Shape } from 'kit/shape/shapes';

/** A date text, as milliseconds. */
export const moment: Shape<number> = value => Date.parse(text(40)(value) ?? '') || undefined;
