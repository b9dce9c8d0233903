/*
 * Maps the id of a time estimate to a warning and shows it in a sheet. The same table decides,
 * through `isDoubtfulTime`, whether `TimeEstimate` offers the button that opens the sheet, so the
 * two cannot disagree.
 */
import { InfoSheet } from 'app/components/UI/sheets/InfoSheet';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';

/**
 * Each key needs a second translation ending in `_title`, such as
 * `times_eip1559.warning_low_title`.
 */
const warnings: Record<string, string | undefined> = {
  maybe: 'times_eip1559.warning_low',
  unknown: 'times_eip1559.warning_unknown',
};

export const isDoubtfulTime = (timeEstimateId = '') => !!warnings[timeEstimateId];

/** Says why a transaction may have to wait long. */
export function TimeEstimateInfoModal({
  timeEstimateId = '',
  isVisible,
  onHideModal,
}: {
  timeEstimateId?: string;
  isVisible: boolean;
  onHideModal: () => void;
}) {
  const key = warnings[timeEstimateId];
  return (
    <InfoSheet
      isVisible={isVisible}
      toggleModal={onHideModal}
      title={key && strings(`${key}_title`)}
      body={
        key && (
          <ThemedText grey infoModal>
            {strings(key)}
          </ThemedText>
        )
      }
    />
  );
}
