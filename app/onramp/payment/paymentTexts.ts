import { strings } from 'app/i18n/strings';

const HOUR = 60;
const DAY = 1440;

type TimeDescriptions =
  | 'instant'
  | 'less_than'
  | 'separator'
  | 'minutes'
  | 'minute'
  | 'hours'
  | 'hour'
  | 'business_days'
  | 'business_day';

/** A span of minutes as words and numbers, in the largest unit that its lower end reaches. */
export function timeToDescription([least, most]: [number, number]): (TimeDescriptions | number)[] {
  if (!least && !most) return ['instant'];
  const measure = least || most;
  const [size, unit] =
    measure >= DAY
      ? ([DAY, 'business_day'] as const)
      : measure >= HOUR
        ? ([HOUR, 'hour'] as const)
        : ([1, 'minute'] as const);
  const [from, to] = [Math.round(least / size), Math.round(most / size)];
  return least ? [from, 'separator', to, `${unit}s`] : ['less_than', to, to === 1 ? unit : `${unit}s`];
}

export const delayText = (delay: [number, number]): string =>
  timeToDescription(delay)
    .map(token => {
      if (typeof token === 'number') return token;
      return token === 'separator' ? '-' : strings(`fiat_on_ramp_aggregator.payment_method.${token}`);
    })
    .join(' ');

/** Whether the tier lies in the lowest, the middle or the highest third of all tiers. */
export function limitText([tier, count]: [number, number]): string {
  const third = Math.ceil((tier * 3) / count);
  const level = third >= 3 ? 'highest' : third === 2 ? 'medium' : 'lowest';
  return strings(`fiat_on_ramp_aggregator.payment_method.${level}_limit`);
}
