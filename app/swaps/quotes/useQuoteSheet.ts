import { useState } from 'react';
import type { Topic } from '../sheets/ExplanationSheet';

/** The sheet that is open above the quotes. One about a round of quotes closes when the next round arrives. */
export function useQuoteSheet(round: number) {
  const [opened, setOpened] = useState<{ sheet: Topic | 'quotes' | 'allowance'; round: number }>();
  const isTimeless = opened?.sheet === 'gas' || opened?.sheet === 'updates';
  const sheet = isTimeless || opened?.round === round ? opened?.sheet : undefined;
  return {
    sheet,
    open: (name: NonNullable<typeof sheet>) => setOpened({ sheet: name, round }),
    close: () => setOpened(undefined),
  };
}
