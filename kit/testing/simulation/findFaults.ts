import { sleep } from '../../controllers/sleep';

const { HISTORIES, HISTORY, FIRST = HISTORY ?? '1' } = process.env;

const countOf = (usual: number) => (HISTORY ? 1 : Number(HISTORIES ?? usual));

/** How long a test with so many histories may take, in milliseconds. */
export const patienceFor = (usual: number): number => 60_000 + countOf(usual) * 1000;

/**
 * Lives `usual` histories, or those that the environment names: `HISTORIES` how many, `FIRST` from which on, and `HISTORY` a
 * single one that is told step by step. Gives the numbers of those that end badly, by their fault.
 */
export async function findFaults(
  usual: number,
  live: (number: number) => Promise<{ fault?: string; story: string[] }>,
): Promise<Record<string, number[]>> {
  const faults: Record<string, number[]> = {};
  for (let number = Number(FIRST); number < Number(FIRST) + countOf(usual); number++) {
    const { fault, story } = await live(number);
    if (fault) (faults[fault] ??= []).push(number);
    if (HISTORY) console.log(story.join('\n'));
    // Lets go of what the history has left in memory.
    await sleep(0);
  }
  return faults;
}
