const two = (value: number) => String(value).padStart(2, '0');

/** The local day as the back end writes it: 2025-03-04. */
export const dateText = (date: Date) =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

export const timeText = (date: Date) =>
  [date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':');

/** Combines the date of `day` with the time of `time`: 2025-03-04 09:30:00. */
export const dateTimeText = (day: Date, time = day) => `${dateText(day)} ${timeText(time)}`;

/** A time from the back end in the zone that it carries, whatever the phone's. Empty for a text that is no time. */
export function writtenTimeText(text = ''): string {
  const [, day, minute, second = ':00'] = /^(\d{4}-\d\d-\d\d)[T ](\d\d:\d\d)(:\d\d)?/.exec(text) ?? [];
  return day ? `${day} ${minute}${second}` : '';
}
