export const median = (values: number[]): number => [...values].sort((a, b) => a - b)[values.length >> 1];

/** Median time of one run, in milliseconds. */
export function time(run: (round: number) => unknown, rounds = 60): number {
  return median(
    Array.from({ length: rounds }, (_, round) => {
      const start = performance.now();
      run(round);
      return performance.now() - start;
    }),
  );
}

/** The same for work that is awaited. Both take turns, so that a busy machine slows them alike. */
export async function timeBeside(run: () => Promise<unknown>, least: () => Promise<unknown>, rounds = 21) {
  const times: number[][] = [[], []];
  for (let round = 0; round < rounds; round++)
    for (const [side, work] of [run, least].entries()) {
      const start = performance.now();
      await work();
      times[side].push(performance.now() - start);
    }
  return { value: median(times[0]), floor: median(times[1]) };
}
