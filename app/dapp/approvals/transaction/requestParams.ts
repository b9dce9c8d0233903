import type { EventParams } from 'app/analytics/Analytics';
import { Engine } from 'app/engine/Engine';
import { getAddressAccountType } from 'app/engine/keyrings';
import type { Fees } from 'app/send/fees/useFees';
import type { ApprovalRequest } from '../queue/ApprovalRequest';

export type TransactionRequest = ApprovalRequest<'TRANSACTION' | 'TOKEN_APPROVE'>;

/** What the gas editors report of a request. */
export const gasParams = (
  { origin, page }: TransactionRequest,
  fees: Fees,
  symbol?: string,
): EventParams => ({
  dapp_host_name: origin,
  dapp_url: page?.url,
  network_name: Engine.context.NetworkController.state.provider.type,
  active_currency: { value: symbol, anonymous: true },
  gas_estimate_type: fees.market.gasEstimateType,
});

/** What both transaction sheets report of a request; nothing for a sender that the wallet does not hold. */
export function requestParams(
  request: TransactionRequest,
  fees: Fees,
  symbol: string | undefined,
  own: EventParams,
): EventParams {
  try {
    return {
      ...gasParams(request, fees, symbol),
      ...own,
      account_type: getAddressAccountType(request.data.transaction.from),
      chain_id: request.data.chainId,
      gas_mode: fees.option ? 'Basic' : 'Advanced',
      speed_set: fees.option,
    };
  } catch {
    return {};
  }
}
