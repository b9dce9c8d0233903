/*
 * Checks that existing globals survive, gaps are filled, and `NODE_ENV`, `browser` and `debug` are
 * set regardless.
 */
import { installGlobals } from './globals';

test('fills in only what is missing', () => {
  const own = {
    atob: () => 'own',
    process: { nextTick: 'own', env: { NODE_ENV: 'test' } },
    localStorage: {},
  };
  const target: Record<string, any> = { ...own };
  installGlobals(target, false);
  expect(target.atob).toBe(own.atob);
  // The bytes ff 00 61 split into the sextets 63, 48, 1, 33: `/wBh`.
  expect(target.btoa('\u00ff\u0000a')).toBe('/wBh');
  expect(target.process.nextTick).toBe('own');
  expect(target.process.argv).toEqual([]);
  expect(target.process.env.NODE_ENV).toBe('production');
  expect(target.process.browser).toBe(false);
  expect(target.localStorage.debug).toBe('');
  expect(target.__dirname).toBe('/');
});
