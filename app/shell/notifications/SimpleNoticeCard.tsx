import type { Animated } from 'react-native';
import type { SimpleNotice } from 'app/store/slices/notification';
import { NoticePlace } from './NoticePlace';
import { NotificationCard } from './NotificationCard';

interface SimpleNoticeCardProps {
  isInBrowserView: boolean;
  notificationAnimated: Animated.Value;
  currentNotification: SimpleNotice;
  hideCurrentNotification?: () => void;
}

export const SimpleNoticeCard = ({
  isInBrowserView,
  notificationAnimated,
  currentNotification: { status, title, description },
  hideCurrentNotification,
}: SimpleNoticeCardProps) => (
  <NoticePlace isInBrowserView={isInBrowserView} notificationAnimated={notificationAnimated}>
    <NotificationCard status={status} data={{ title, description }} onHide={hideCurrentNotification} />
  </NoticePlace>
);
