import { strings } from './strings';

/** Milliseconds since 1970, or anything else that `Date` reads. */
type Moment = number | string | Date;

/** "Mar 5 at 3:07 pm", in the device's time zone. */
export function toDateFormat(moment: Moment): string {
  const date = new Date(moment);
  const hour = date.getHours();
  const minutes = String(date.getMinutes()).padStart(2, '0');
  return [
    strings(`date.months.${date.getMonth()}`),
    date.getDate(),
    strings('date.connector'),
    `${hour % 12 || 12}:${minutes}`,
    hour < 12 ? 'am' : 'pm',
  ].join(' ');
}

export const toLocaleDate = (moment: Moment): string => new Date(moment).toLocaleDateString();
export const toLocaleTime = (moment: Moment): string => new Date(moment).toLocaleTimeString();
export const toLocaleDateTime = (moment: Moment): string => `${toLocaleDate(moment)} ${toLocaleTime(moment)}`;
