import { strings } from './strings';

/** Milliseconds since 1970, or anything else that `Date` reads. */
type Moment = number | string | Date;

/** "Mar 5 at 3:07 pm" or "3月5日 15:07", in the device's time zone. */
export function toDateFormat(moment: Moment): string {
  const date = new Date(moment);
  const hour = date.getHours();
  return strings('date.pattern', {
    month: strings(`date.months.${date.getMonth()}`),
    day: date.getDate(),
    connector: strings('date.connector'),
    hour24: hour,
    hour12: hour % 12 || 12,
    minutes: String(date.getMinutes()).padStart(2, '0'),
    amOrPm: hour < 12 ? 'am' : 'pm',
  });
}

export const toLocaleDate = (moment: Moment): string => new Date(moment).toLocaleDateString();
export const toLocaleTime = (moment: Moment): string => new Date(moment).toLocaleTimeString();
export const toLocaleDateTime = (moment: Moment): string => `${toLocaleDate(moment)} ${toLocaleTime(moment)}`;
