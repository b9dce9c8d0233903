import { useSelector } from 'react-redux';
import { ConfirmCancelModal } from 'app/components/UI/sheets/ConfirmCancelModal';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { SpeedUpCancelFeeContent } from 'app/transactions/SpeedUpCancelFeeContent';
import type { ReplacementQuestion } from './ReplacementQuestion';
import { replacementFeeText, replacementRates, validateTransactionActionBalance } from './replaceTransaction';

/** Asks whether to replace a transaction at the least price that does it. */
export function SpeedUpCancelModal({
  record,
  kind,
  isVisible,
  isSending,
  onConfirm,
  onDismiss,
}: ReplacementQuestion) {
  const confirmDisabled = useSelector(({ engine }: RootState) =>
    validateTransactionActionBalance(
      record,
      replacementRates[kind],
      engine.backgroundState.AccountTrackerController.accounts,
    ),
  );
  const ticker = useSelector(
    ({ engine }: RootState) => engine.backgroundState.NetworkController.provider.ticker,
  );
  return (
    <ConfirmCancelModal
      modalVisible={isVisible}
      onRequestClose={onDismiss}
      cancelText={strings('transaction.nevermind')}
      cancelButtonDisabled={isSending}
      onCancelPress={onDismiss}
      confirmText={strings('transaction.lets_try')}
      confirmButtonMode="confirm"
      confirmDisabled={confirmDisabled || isSending}
      onConfirmPress={() => isVisible && onConfirm()}
    >
      <SpeedUpCancelFeeContent
        titleText={strings(`transaction.${kind}_tx_title`)}
        gasTitleText={strings(`transaction.gas_${kind}_fee`)}
        feeText={replacementFeeText(record, kind, ticker)}
        descriptionText={strings(`transaction.${kind}_tx_message`)}
        confirmDisabled={confirmDisabled}
      />
    </ConfirmCancelModal>
  );
}
