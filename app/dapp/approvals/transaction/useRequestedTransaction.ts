import { useEffect, useMemo } from 'react';
import { useSelector } from 'react-redux';
import { toChecksumAddress } from 'app/engine/addresses';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { explainFailure } from 'app/engine/explainFailure';
import type { GasNeed } from 'app/engine/gas';
import { getEther } from 'app/engine/transactionData';
import type { FeeChoice } from 'app/fees/fees';
import { useFees } from 'app/fees/useFees';
import { useGasLimit } from 'app/fees/useGasLimit';
import { strings } from 'app/i18n/strings';
import { nodeUnreachable, validateAmount, type Shortfall } from 'app/send/transfer/validateAmount';
import type { RootState } from 'app/store/RootState';
import { tickerSelector } from 'app/store/slices/engine';
import type { AssetRecord } from 'app/store/slices/transaction';
import { alertSendFailure } from 'app/transactions/alertSendFailure';
import { approveTransaction } from 'app/transactions/submitTransaction';
import type { GasFeeState } from 'kit/controllers/GasFeeController';
import { toBigInt } from 'kit/units/toBigInt';
import { toHex } from 'kit/units/toHex';
import type { ApprovalSheetProps } from '../queue/ApprovalRequest';

interface Options {
  /** Names the sheet in error reports. */
  view: string;
  /** The token that is sent, where one is. */
  token?: AssetRecord;
  /** The call data as the user changed it. */
  data?: string;
  nonce?: number;
  start?: (market: GasFeeState) => FeeChoice;
  /** The sheet shows all that the user must know. */
  isShown: boolean;
  /** Any error other than insufficient funds. */
  problem?: Shortfall;
}

/** For a call that fails at present, and so does not tell what it needs. Most need less. */
const UNTRIED_GAS = 500_000n;

/** The gas that came with a request holds for its own data; changed data may need more. */
function limitFor(trial: GasNeed, given: bigint, isChanged: boolean): bigint | undefined {
  if (given) return isChanged && trial.gas > given ? trial.gas : given;
  if (trial.failure) return undefined;
  return trial.wouldRevert ? UNTRIED_GAS : trial.gas;
}

/** What both transaction sheets do with their request: find its fee, check the balance, and send what was shown. */
export function useRequestedTransaction(
  { request, confirm, isBusy }: ApprovalSheetProps<'TRANSACTION' | 'TOKEN_APPROVE'>,
  options: Options,
) {
  const record = request.data;
  const { from, to, value, gas } = record.transaction;
  const data = options.data ?? record.transaction.data;
  const transaction = useMemo(() => ({ from, to, value: toBigInt(value), data }), [from, to, value, data]);

  const ticker = useSelector(tickerSelector);
  const coin: AssetRecord = useMemo(() => getEther(ticker), [ticker]);
  const accounts = useSelector(
    ({ engine }: RootState) => engine.backgroundState.AccountTrackerController.accounts,
  );
  // Refreshes the balances, since pages can send transactions faster than balances are polled.
  useEffect(() => void Engine.context.AccountTrackerController.refresh().catch(AppLogger.log), []);

  const { balance, balanceError } = accounts[toChecksumAddress(from)] ?? {};
  const isBalanceLoading = balance === undefined && !balanceError;

  const trial = useGasLimit(transaction, record.chainId ?? '');
  const gasLimit = trial && limitFor(trial, toBigInt(gas), data !== record.transaction.data);

  const fees = useFees({
    transaction: gasLimit === undefined ? undefined : transaction,
    gasLimit,
    asset: options.token ?? coin,
    start: options.start,
    stopUpdateGas: isBusy,
    check: ({ total }) =>
      isBalanceLoading ? undefined : validateAmount({ asset: coin, transaction, total, accounts, ticker }),
  });
  const { fee } = fees;
  const problem = isBusy
    ? undefined
    : !fee && trial?.failure
      ? { message: explainFailure(trial.failure), over: false, hasNoRemedy: true }
      : (fees.problem ?? options.problem);
  // Both are only warnings: the node may be back in a moment, and a call may depend on one that is not mined yet.
  const mayRevert = trial?.wouldRevert ? strings('approval.may_revert') : undefined;
  const warning = balanceError ? nodeUnreachable().message : mayRevert;
  const canConfirm = options.isShown && !isBalanceLoading && !!fee && !problem && !fees.fading.isAnimating;

  const send = (onSent: () => void) => {
    if (!canConfirm) return;
    const nonce = options.nonce === undefined ? undefined : toHex(BigInt(options.nonce));
    confirm(() => {
      // Built anew, so that nothing is signed but what the sheet showed.
      const shown = { from, to, value, data, nonce, ...fee.fields };
      Engine.context.TransactionController.updateTransaction({ ...record, transaction: shown });
      return approveTransaction(record, options.token ? 'ERC20' : 'ETH').then(onSent);
    }).catch(error => alertSendFailure(error, options.view));
  };

  return { coin, fees, doubts: { problem, warning }, canConfirm, send };
}
