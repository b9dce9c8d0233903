import { strings } from 'app/i18n/strings';
import type { ReviewNotice } from 'app/service/records/community';
import { dateTimeText } from 'app/service/texts/dateTimeText';

/** What the row of a notice shows. */
interface NoticeRow {
  /** Only an approval leads further. */
  outcome: 'refused' | 'approved' | 'other';
  picture?: string;
  title: string;
  text?: string;
  time?: string;
}

const line = (label: string, value = '') => `${strings(label)}:${value}`;

/** A time comes as text, with or without a zone, or in milliseconds. */
function timeLine(time = '') {
  const date = new Date(/^\d+$/.test(time) ? Number(time) : time.replace(' ', 'T'));
  return Number.isNaN(date.getTime()) ? undefined : line('shequ.time', dateTimeText(date));
}

export const isReleased = ({ status }: ReviewNotice) => ![0, 1, 2, undefined].includes(status);

export function describeNotice(notice: ReviewNotice): NoticeRow {
  const { status, productId, insId } = notice;
  const picture = notice.productLogo?.replace(/;+$/, '');
  const time = timeLine(notice.createTime);
  const ofProduct = (outcome: NoticeRow['outcome'], state: string) => ({
    outcome,
    picture,
    title: insId && !productId ? strings('shequ.mechanism') : line('shequ.good', notice.productName),
    text: line('shequ.state', state),
    time,
  });

  if (status === 0)
    return { outcome: 'refused', picture, title: strings('shequ.state1'), text: notice.failReason };
  if (status === 1 && productId) return ofProduct('approved', strings('shequ.state2'));
  if (status === 1 && insId)
    return { outcome: 'approved', title: strings('borvik.jigoushenhetongguo'), time };
  if (status === 2) return ofProduct('other', strings('shequ.state3'));
  return ofProduct('other', strings('shequ.num1') + (notice.publishInventory ?? ''));
}
