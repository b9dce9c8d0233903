const two = (value: number) => String(value).padStart(2, '0');

/** The local day as the back end writes it: 2025-03-04. */
export const dateText = (date: Date) =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

export const timeText = (date: Date) =>
  [date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':');

/** The day of one moment at the time of another, or of the same: 2025-03-04 09:30:00. */
export const dateTimeText = (day: Date, time = day) => `${dateText(day)} ${timeText(time)}`;
