import { useCallback, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import type { Shortfall } from 'app/send/transfer/validateAmount';
import { chainIdSelector } from 'app/store/slices/engine';
import type { AssetRecord, TransactionData } from 'app/store/slices/transaction';
import type { GasFeeState } from 'kit/controllers/GasFeeController';
import type { Fading } from './controls/FadeOnChange';
import {
  computeFee,
  isComplete,
  readNumbers,
  shownNumbers,
  type Fee,
  type FeeChoice,
  type FeeNumbers,
  type FeeOption,
} from './fees';
import { useFeeContext } from './useFeeContext';
import { useGasEstimates } from './useGasEstimates';
import { useGasLimit } from './useGasLimit';

export interface FeeRequest {
  /** What is sent: from whom, to whom, how much, with which data. */
  transaction?: TransactionData;
  asset?: AssetRecord;
  /** The gas limit, if already known. Otherwise it is estimated from `transaction`. */
  gasLimit?: bigint;
  /** The gas that is expected to be used, as decimal text. */
  estimatedGas?: string;
  /** The gas of transactions that are sent along, which the figures count too. */
  otherGas?: bigint;
  /**
   * Picks the initial choice, once per network and estimate type, when the estimates have loaded. The default is
   * "medium".
   */
  start?: (market: GasFeeState) => FeeChoice;
  recommended?: FeeOption;
  /** Validates a fee, usually by calling `validateAmount` with `fee.total`. */
  check?: (fee: Fee) => Shortfall | undefined;
  /** The figures count the fee alone, without what is sent. */
  onlyGas?: boolean;
  /** While something is being submitted the fee stays as the user saw it. */
  stopUpdateGas?: boolean;
}

export interface Fees {
  /** The fee in force: `fee.fields` go into the transaction. Missing until gas and prices are known. */
  fee?: Fee;
  /** The selected preset, or undefined for a custom fee. */
  option?: FeeOption;
  /** The result of `check` for the current fee, or else why the node has told no gas. */
  problem?: Shortfall;
  /** The node expects the transaction to fail, so its fee is only a guess and is not shown. */
  wouldRevert: boolean;
  market: GasFeeState;
  /** Figures fade in when the estimates change. Confirming should be disabled during that animation. */
  fading: Fading;
  isEditing: boolean;
  edit: () => void;
  /** For the open editor. */
  editor: FeeEditing;
}

interface FeeEditing {
  fee?: Fee;
  option?: FeeOption;
  /** As typed, where the user typed. */
  numbers: FeeNumbers;
  /** False while a number is half typed; the figures are then those of the last good one. */
  isComplete: boolean;
  problem?: Shortfall;
  change: (numbers: FeeNumbers, option?: FeeOption) => void;
  save: () => void;
  cancel: () => void;
}

interface Chosen {
  /** The network and kind of estimates to which the choice applies. */
  place: string;
  choice: FeeChoice;
  /** The user saved it. */
  isOwn?: boolean;
  /** The gas for which it was chosen. Other needs end a limit that the user typed, but not the price. */
  need: string;
}

interface Draft {
  /** As it stands in the fields. */
  shown: FeeChoice;
  /** The last one that could be sent. */
  good: FeeChoice;
}

const usual = (): FeeChoice => ({ option: 'medium' });

const withoutLimit = (choice: FeeChoice): FeeChoice =>
  choice.numbers ? { numbers: { ...choice.numbers, suggestedGasLimit: undefined } } : choice;

/** The fee of one transaction, from the estimate to what the user chose. Screens show it with `FeeSummary` and `GasEditor`. */
export function useFees({
  transaction,
  asset,
  gasLimit: knownGasLimit,
  estimatedGas,
  otherGas,
  start = usual,
  recommended,
  check,
  onlyGas,
  stopUpdateGas = false,
}: FeeRequest): Fees {
  const chainId = useSelector(chainIdSelector);
  const live = useGasEstimates();
  const [market, setMarket] = useState(live);
  const [animateOnChange, setAnimateOnChange] = useState(false);
  const [isAnimating, setAnimating] = useState(false);
  const place = `${chainId} ${market.gasEstimateType}`;
  const need = `${knownGasLimit} ${estimatedGas}`;
  const [chosen, setChosen] = useState<Chosen>();
  const [draft, setDraft] = useState<Draft>();
  // What the user chose keeps the estimates it was chosen from while a service fails and others take their place.
  const isOwn = !!draft || (chosen?.place === place && !!chosen.isOwn);
  const isOtherKind = live.gasEstimateType !== 'none' && live.gasEstimateType !== market.gasEstimateType;
  if (!stopUpdateGas && market !== live && !(isOwn && isOtherKind)) {
    setMarket(live);
    setAnimateOnChange(market.gasEstimateType !== 'none');
  }
  const needed = useGasLimit(knownGasLimit === undefined ? transaction : undefined, chainId);
  const gasLimit = knownGasLimit ?? needed?.gas;
  const wouldRevert = !!needed?.wouldRevert;
  // The open editor goes on with the last gas while the node is asked again or does not answer.
  const [lastGas, setLastGas] = useState(gasLimit);
  if (gasLimit !== undefined && gasLimit !== lastGas) setLastGas(gasLimit);
  const context = useFeeContext({
    asset,
    transaction: onlyGas ? undefined : transaction,
    recommended,
    estimatedGas,
    otherGas,
  });

  const [isEditing, setEditing] = useState(false);
  const isKnown = market.gasEstimateType !== 'none';
  if (isKnown && chosen?.place !== place) {
    setChosen({ place, need, choice: start(market) });
    setDraft(undefined);
  } else if (chosen && chosen.need !== need) {
    setChosen({ ...chosen, need, choice: withoutLimit(chosen.choice) });
  }
  const choice = chosen?.place === place ? chosen.choice : undefined;

  const compute = useCallback(
    (one: FeeChoice | undefined) =>
      one && lastGas !== undefined ? computeFee(one, market, lastGas, context) : undefined,
    [market, lastGas, context],
  );
  // The gas of a plain transfer does for a person, but not for a contract.
  const isTooLittle = !!needed?.failure && !choice?.numbers?.suggestedGasLimit;
  const noGas = wouldRevert
    ? strings('transaction.would_revert')
    : isTooLittle && explainFailure(needed.failure);
  const inForce = useMemo(() => compute(choice), [compute, choice]);
  const fee = gasLimit === undefined ? undefined : inForce;
  const good = draft?.good ?? choice;
  const edited = useMemo(() => (good === choice ? inForce : compute(good)), [compute, good, choice, inForce]);
  const shown = draft?.shown ?? choice;

  const change = (numbers: FeeNumbers, option?: FeeOption) => {
    if (!good) return;
    setAnimateOnChange(false);
    const next: FeeChoice = option ? { option } : { numbers: readNumbers(numbers, shown, lastGas) };
    const isGood = !next.numbers || isComplete(next.numbers);
    setDraft({ shown: next, good: isGood ? next : good });
  };
  const close = () => {
    setAnimateOnChange(false);
    setDraft(undefined);
    setEditing(false);
  };

  return {
    fee,
    option: choice?.option,
    problem:
      fee && (check?.(fee) ?? (noGas ? { message: noGas, over: false, hasNoRemedy: true } : undefined)),
    wouldRevert,
    market,
    fading: {
      animateOnChange,
      isAnimating,
      onUpdatingValuesStart: () => setAnimating(true),
      onUpdatingValuesEnd: () => setAnimating(false),
    },
    isEditing,
    edit: () => setEditing(true),
    editor: {
      fee: edited,
      option: shown?.option,
      numbers: shownNumbers(edited, shown?.numbers),
      isComplete: shown === good,
      problem: edited && check?.(edited),
      change,
      save: () => {
        if (good && shown === good) setChosen({ place, need, choice: good, isOwn: true });
        close();
      },
      cancel: close,
    },
  };
}
