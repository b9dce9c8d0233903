import { strings } from 'app/i18n/strings';
import type { RebateSummary } from 'app/service/records/community';
import { Decimal } from 'kit/units/Decimal';

/** Rounded, since the back end adds fractions up as floating-point numbers. */
export const plain = (amount?: number | string) =>
  amount === undefined ? '' : new Decimal(amount).decimalPlaces(8).toFixed();

/** The overview of the rebates. An agent's has fewer rows. */
export function summaryRows(invitations: number, summary: RebateSummary = {}, isAgent = false) {
  const { buyLMR, pledgeLMR = 0, buyLM, verificationLMR } = summary;
  const total = new Decimal(pledgeLMR).plus(buyLM ?? 0).plus(verificationLMR ?? 0);
  const rows = [
    { label: strings('borvik.invitepeople'), value: String(invitations) },
    // Despite its name, the back end counts `buyLMR` in USDT.
    !isAgent && { label: `${strings('shequ.rebate')}（USDT）`, value: plain(buyLMR) },
    !isAgent && { label: strings('borvik.inviterebate'), value: plain(buyLMR) },
    { label: `${strings('shequ.rebate')}（LMR）`, value: total.toFixed(3, Decimal.ROUND_HALF_UP) },
    !isAgent && { label: `${strings('borvik.pledge')} LMR`, value: plain(pledgeLMR) },
    { label: strings('borvik.gobuy'), value: plain(buyLM) },
    { label: `${strings('borvik.writeoff')} LM NFT`, value: plain(verificationLMR) },
  ];
  return rows.filter(row => !!row);
}
