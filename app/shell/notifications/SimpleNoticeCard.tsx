/*
 * Puts a notice that brings its own words into a card at the place for notices.
 */
import type { Animated } from 'react-native';
import type { SimpleNotice } from 'app/store/slices/notification';
import { NoticePlace } from './NoticePlace';
import { NotificationCard } from './NotificationCard';

interface SimpleNoticeCardProps {
  notificationAnimated: Animated.Value;
  currentNotification: SimpleNotice;
  hideCurrentNotification?: () => void;
}

/**
 * No `onPress` is handed on, so the card ignores taps. An empty title or description falls back to
 * the text of the status.
 */
export const SimpleNoticeCard = ({
  notificationAnimated,
  currentNotification: { status, title, description },
  hideCurrentNotification,
}: SimpleNoticeCardProps) => (
  <NoticePlace notificationAnimated={notificationAnimated}>
    <NotificationCard status={status} data={{ title, description }} onHide={hideCurrentNotification} />
  </NoticePlace>
);
