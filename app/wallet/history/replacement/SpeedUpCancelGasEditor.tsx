import { useSelector } from 'react-redux';
import { getEther } from 'app/engine/transactionData';
import { GasEditor } from 'app/fees/GasEditor';
import { useFees } from 'app/fees/useFees';
import { validateAmount } from 'app/send/transfer/validateAmount';
import type { RootState } from 'app/store/RootState';
import { marketMeetsFloors, missedFloor, replacementFloors } from './replacementFloors';
import type { ReplacementQuestion } from './ReplacementQuestion';
import { gasOfReplacement, valueOfReplacement } from './replaceTransaction';

/** Lets the user choose the fees of a replacement on a chain with a fee market, no lower than the network takes. */
export function SpeedUpCancelGasEditor({
  record,
  kind,
  isVisible,
  isSending,
  onConfirm,
  onDismiss,
}: ReplacementQuestion) {
  const { accounts } = useSelector(
    ({ engine }: RootState) => engine.backgroundState.AccountTrackerController,
  );
  const { ticker } = useSelector(
    ({ engine }: RootState) => engine.backgroundState.NetworkController.provider,
  );
  const floors = replacementFloors(record, kind);
  const isCancel = kind === 'cancel';

  const fees = useFees({
    gasLimit: BigInt(gasOfReplacement(record, kind)),
    stopUpdateGas: isSending,
    start: market => (marketMeetsFloors(market, floors, kind) ? { option: 'medium' } : { numbers: floors }),
    check: fee => {
      const transaction = { from: record.transaction.from, value: '0x0' };
      const total = fee.total + valueOfReplacement(record, kind);
      const message = missedFloor(fee.figures, floors, kind);
      return (
        validateAmount({ asset: getEther(ticker), transaction, total, accounts, ticker }) ??
        (message ? { message, over: false } : undefined)
      );
    },
  });
  const isAboveMarket = !marketMeetsFloors(fees.market, floors, kind);

  return (
    <GasEditor
      fees={fees}
      view={isCancel ? 'Transactions (Cancel)' : 'Transactions (Speed Up)'}
      analyticsParams={{ gas_estimate_type: fees.market.gasEstimateType }}
      ignoreOptions={
        fees.market.gasEstimateType !== 'fee-market'
          ? ['low', 'medium', 'high']
          : isAboveMarket
            ? ['low', 'medium']
            : ['low']
      }
      updateOption={{
        isCancel,
        showAdvanced: isAboveMarket,
        maxFeeThreshold: floors.suggestedMaxFeePerGas,
        maxPriortyFeeThreshold: floors.suggestedMaxPriorityFeePerGas,
      }}
      error={isSending || !isVisible}
      onSave={({ fields }) => onConfirm(fields)}
      onCancel={onDismiss}
    />
  );
}
