/*
 * Checks what `readReceiveAddress` returns for stored pairs of e-mail and session.
 */
import { LOGIN_DATA, LOGIN_EMAIL } from 'app/service/accountSession';
import { keyValueStore } from 'platform/storage';
import { NO_ADDRESS, readReceiveAddress } from './readReceiveAddress';

const OWN = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
/**
 * Without an argument, `JSON.stringify` drops the undefined field and `data` becomes an empty
 * object.
 */
const session = (address?: string) => JSON.stringify({ data: { address } });

test.each([
  ['nobody signed in', '', session(OWN), NO_ADDRESS],
  ['no session', 'ada@example.org', '', OWN],
  ['the same address in small letters', 'ada@example.org', session(OWN.toLowerCase()), OWN],
  ['another address', 'ada@example.org', session(`0x${'1'.repeat(40)}`), NO_ADDRESS],
  ['an account without an address', 'ada@example.org', session(), NO_ADDRESS],
  ['a broken session', 'ada@example.org', '{', NO_ADDRESS],
])('the receive card with %s', async (_, email, data, shown) => {
  // Both keys are written in each case, so nothing is left over from the case before.
  await keyValueStore.setItem(LOGIN_EMAIL, email);
  await keyValueStore.setItem(LOGIN_DATA, data);
  expect(await readReceiveAddress(OWN)).toBe(shown);
});
