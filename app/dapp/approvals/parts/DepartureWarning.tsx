import { useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { WarningNotice } from 'app/components/UI/status/WarningNotice';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { openQuestions, questionOf } from '../../rpc/openQuestions';

/**
 * Warns that the requesting page has navigated away. Otherwise its request could seem to come from the trusted site now
 * shown.
 */
export function DepartureWarning({ id }: { id: string }) {
  const hasLeft = useSyncExternalStore(openQuestions.subscribe, () => questionOf(id)?.hasLeft);
  return hasLeft ? (
    <View testID="requester-left" style={{ paddingHorizontal: space.l, paddingBottom: space.s }}>
      <WarningNotice warningMessage={strings('approval.page_left')} />
    </View>
  ) : null;
}
