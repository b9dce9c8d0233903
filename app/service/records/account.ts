import { id, label, record, text, type Shape } from 'kit/shape/shapes';
import type { Account } from '../accountSession';

export const account: Shape<Account> = record({
  // An account without a wallet has an empty one.
  address: value => (value === null ? '' : text(100)(value)),
  email: text(),
  userId: id,
  ssid: label(4000),
  ticket: label(4000),
  captchaCode: label(100),
});
