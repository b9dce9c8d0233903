import { settings } from 'app/buildSettings';
import { invitationLink } from './invitationLink';
import { posterFor } from './poster';
import { rebateCells } from './rebateCells';
import { summaryRows } from './summaryRows';

const page = `${settings.makerUrl}/register?code=`;

test.each([
  [{ status: 0, data: { captchaCode: 'A&B' } }, `${page}A%26B`],
  [{ status: 0, data: {} }, ''],
  [{ status: 1, data: { captchaCode: 'AB' } }, page],
  [undefined, page],
])('the session %j invites with %j', (session, link) => expect(invitationLink(session)).toBe(link));

const earned = { buyLMR: 10, pledgeLMR: 1.5, buyLM: 2, verificationLMR: 0.25 };

test.each([
  [undefined, false, ['3', '', '', '0.000', '0', '', '']],
  [earned, false, ['3', '10', '10', '3.750', '1.5', '2', '0.25']],
  [earned, true, ['3', '3.750', '2', '0.25']],
  [{ buyLM: 1e-7, verificationLMR: 1.0005 }, true, ['3', '1.001', '0.0000001', '1.0005']],
])('the overview of %j (agent: %s)', (summary, isAgent, figures) => {
  expect(summaryRows(3, summary, isAgent).map(({ value }) => value)).toEqual(figures);
});

test.each([
  [{ rewardType: 1, amount: '5' }, '被邀请人注册奖励', '5usdt'],
  [{ rewardType: 4, amount: '12' }, '核销', '12lmr'],
  [{ rewardType: 3, amount: '0' }, '', '0lmr'],
  [{ rewardType: 1, amount: '0.30000000000000004' }, '被邀请人注册奖励', '0.3usdt'],
  [{ rewardType: 4, amount: 'soon' }, '核销', 'soon'],
  [{}, '', undefined],
])('the rebate %j', (record, ...cells) => expect(rebateCells(record).slice(1, 3)).toEqual(cells));

test.each([
  ['zh-TW', 'cn'],
  ['en', 'en'],
  ['ko', 'ja'],
  ['ug', 'ja'],
])('%s gets the poster "%s"', (locale, name) =>
  expect(posterFor(locale).url).toContain(`invitebg-${name}.jpg`),
);
