import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useLoaded } from 'app/components/hooks/useLoaded';
import { useSignal } from 'app/components/hooks/useSignal';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { SheetLink } from 'app/components/UI/text/SheetLink';
import { strings } from 'app/i18n/strings';
import { approvalSheets, type SheetLoader } from './approvalSheets';
import { DepartureWarning } from './parts/DepartureWarning';
import type { ApprovalQueue } from './queue/ApprovalQueue';
import type { ApprovalKind, ApprovalRequest } from './queue/ApprovalRequest';
import { showPeerRefusal } from './showPeerNotice';
import { SheetBackContext } from './useSheetBack';

interface Props {
  queue: ApprovalQueue;
  request: ApprovalRequest;
  onHidden: () => void;
}

/** The sheet of one request. Every way to close it rejects the request. */
export function ApprovalSheet({ queue, request, onHidden }: Props) {
  const { requests, answering, isInsistent } = useSignal(queue.state);
  const Content = useLoaded(approvalSheets[request.kind] as SheetLoader<ApprovalKind>);
  const onBack = useRef<() => void>(undefined);
  useEffect(() => Keyboard.dismiss(), []);
  if (!Content) return null;

  const isVisible = requests[0] === request;
  const isBusy = answering === request;
  const reject = () => {
    if (queue.reject(request)) showPeerRefusal(request);
  };
  return (
    <BottomSheet
      testID="approval-sheet"
      isVisible={isVisible}
      dismissable={!isBusy}
      onClose={reject}
      onBack={isBusy ? undefined : () => (onBack.current ?? reject)()}
      onHidden={onHidden}
    >
      {/* A browser would else focus the first button, and scroll the requester's name away to show it. */}
      <View tabIndex={-1} style={[styles.content, { outlineWidth: 0 }, !isVisible && styles.untouchable]}>
        {/* Nothing may come or go below the buttons: it would push them under a finger that aims at something else. */}
        {isInsistent ? (
          <SheetLink
            testID="approval-reject-all"
            text={strings('approval.reject_all')}
            onPress={() => queue.rejectAll()}
          />
        ) : null}
        <DepartureWarning id={request.id} />
        <SheetBackContext value={onBack}>
          <Content
            request={request}
            confirm={answer => queue.confirm(request, answer)}
            reject={reject}
            isBusy={isBusy}
          />
        </SheetBackContext>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { flexShrink: 1 },
  untouchable: { pointerEvents: 'none' },
});
