/** A measurement together with its floors: the best achievable baselines, measured in the same run. */
export interface Figure {
  name: string;
  /** What is counted in, and what a reader might expect there but is not. */
  includes: string;
  value: number;
  unit: string;
  /** The baseline values, keyed by their description. */
  floors: Record<string, number>;
  /** The most that we allow ourselves. Only counts and sizes have one, since times depend on the machine. */
  goal?: number;
}
