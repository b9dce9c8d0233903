import { id, label, record, text, type Shape } from 'kit/shape/shapes';
import type { Account } from '../accountSession';

export const account: Shape<Account> = record({
  address: text(100),
  email: text(),
  userId: id,
  ssid: label(4000),
  ticket: label(4000),
  captchaCode: label(100),
});
