export const median = (values: number[]): number => [...values].sort((a, b) => a - b)[values.length >> 1];

/** Median times in milliseconds. Both take turns, so that a busy machine slows them alike. */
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
