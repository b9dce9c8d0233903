import { useCallback, useEffect, useRef } from 'react';
import { Animated } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from 'app/store/RootState';
import {
  currentNotificationSelector,
  hideCurrentNotification,
  NotificationKind,
  removeCurrentNotification,
  type Notification,
} from 'app/store/slices/notification';
import { SimpleNoticeCard } from './SimpleNoticeCard';
import { animatedTimingStart, HIDDEN } from './slide';
import { TransactionNoticeCard } from './TransactionNoticeCard';

const SHOWN_FOR = 5000;

/** Shows one notice after the other, in the order of their arrival. */
export function InAppNotificationHost() {
  const notice = useSelector((state: RootState) => currentNotificationSelector(state.notification));
  if (!notice.type) return null;
  return <ShownNotice key={`${notice.type} ${notice.id}`} notice={notice as Notification} />;
}

/** One notification with its own timer, so that an earlier notification's timer cannot dismiss it. */
function ShownNotice({ notice }: { notice: Notification }) {
  const dispatch = useDispatch();
  const slide = useRef(new Animated.Value(HIDDEN)).current;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { isVisible, autodismiss } = notice;

  const leaveAfter = useCallback(
    (ms: number) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(
        () => animatedTimingStart(slide, HIDDEN, () => dispatch(removeCurrentNotification())),
        ms,
      );
    },
    [dispatch, slide],
  );

  useEffect(() => {
    // `isVisible` is cleared here, and the store sets it again whenever the notification is updated.
    if (isVisible) dispatch(hideCurrentNotification());
    // A notification that the lock interrupted has no timer. It is shown again, or it would block the queue.
    else if (timer.current) return;
    animatedTimingStart(slide, 0);
    leaveAfter(autodismiss || SHOWN_FOR);
  }, [isVisible, autodismiss, dispatch, leaveAfter, slide]);

  useEffect(
    () => () => {
      clearTimeout(timer.current);
      slide.stopAnimation();
    },
    [slide],
  );

  /** The notification is not dismissed while its details are open. */
  const onDetails = useCallback(
    (open: boolean) => {
      if (!open) return leaveAfter(autodismiss || SHOWN_FOR);
      clearTimeout(timer.current);
      // It may have been on its way out.
      animatedTimingStart(slide, 0);
    },
    [autodismiss, leaveAfter, slide],
  );

  return notice.type === NotificationKind.SIMPLE ? (
    <SimpleNoticeCard notificationAnimated={slide} currentNotification={notice} />
  ) : (
    <TransactionNoticeCard notificationAnimated={slide} currentNotification={notice} onDetails={onDetails} />
  );
}
