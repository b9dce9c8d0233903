/** A measurement beside the least that it could be, taken in the same run. */
export interface Figure {
  name: string;
  /** What is counted in, and what a reader might expect there but is not. */
  includes: string;
  value: number;
  unit: string;
  /** Each floor under the words that say what it is. */
  floors: Record<string, number>;
  /** The most that we allow ourselves. Only counts and sizes have one, since times depend on the machine. */
  goal?: number;
}
