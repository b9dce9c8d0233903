import { useState } from 'react';
import { usePrimaryCurrency } from 'app/fees/usePrimaryCurrency';
import type { AmountEntry, Price } from './amountEntry';

/** What stands in an `AmountField`, from the start or from an amount of the asset that is known already. */
export function useAmountEntry(price?: Price, known?: string) {
  // The unit is fixed before anything is typed, so that a price that loads later cannot reinterpret the input as fiat.
  const prefersFiat = usePrimaryCurrency() !== 'ETH';
  const emptyEntry = (worth?: Price): AmountEntry => ({ text: '', inFiat: prefersFiat && !!worth });
  const [entry, setEntry] = useState(() => (known ? { text: known, inFiat: false } : emptyEntry(price)));
  if (entry.inFiat && !price) setEntry({ text: '', inFiat: false });
  return { entry, setEntry, emptyEntry };
}
