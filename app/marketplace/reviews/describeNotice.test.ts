import { setLocale } from 'app/i18n/strings';
import type { ReviewNotice } from 'app/service/records/community';
import { describeNotice } from './describeNotice';

beforeAll(() => setLocale('en'));

const released = 'Status:The products have been released, the number of products is';

test.each<[ReviewNotice, string, string, string | undefined]>([
  [
    { status: 0, productId: 1, failReason: 'Blurred' },
    'refused',
    'The review has not been approved',
    'Blurred',
  ],
  [
    { status: 1, productId: 1, insId: 2, productName: 'MRI' },
    'approved',
    'Product:MRI',
    expect.stringContaining('click'),
  ],
  [{ status: 1, insId: 2 }, 'approved', 'Institutional review passed', undefined],
  [{ status: 2, productId: 1, productName: 'MRI' }, 'other', 'Product:MRI', 'Status:Under review'],
  [{ status: 2, insId: 2 }, 'other', 'Organization', 'Status:Under review'],
  [{ status: 1, publishInventory: 7 }, 'other', 'Product:', `${released}7`],
  [{}, 'other', 'Product:', released],
])('%j', (notice, outcome, title, text) => {
  const row = describeNotice(notice);
  expect([row.outcome, row.title, row.text]).toEqual([outcome, title, text]);
});

test('the semicolons at the end of a picture’s address are dropped', () => {
  expect(describeNotice({ productLogo: 'https://a.test/b.png;;' }).picture).toBe('https://a.test/b.png');
});

const moment = new Date(2025, 2, 4, 9, 30, 5);

test.each([
  [moment.toISOString(), 'Time:2025-03-04 09:30:05'],
  [String(moment.getTime()), 'Time:2025-03-04 09:30:05'],
  ['2025-03-04 09:30:05', 'Time:2025-03-04 09:30:05'],
  ['soon', undefined],
  [undefined, undefined],
])('the time %j shows as %j', (createTime, shown) => expect(describeNotice({ createTime }).time).toBe(shown));
