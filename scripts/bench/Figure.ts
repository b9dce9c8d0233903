/** A measurement beside the least that it could be, taken in the same run. */
export interface Figure {
  name: string;
  value: number;
  floor: number;
  unit: string;
}
