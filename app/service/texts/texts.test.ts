import { packageText, productText } from '../records/recordLanguage';
import { isVideo } from './isVideo';
import { formatTokenId, getTcInfo } from './stages';
import { getNftStatusText } from './statusTexts';
import { toolNumber } from './toolNumber';

test('serial numbers and packages follow the stage, given as number or as text', () => {
  expect([formatTokenId(1, 7), formatTokenId('6', 12345n), formatTokenId(9, 3)]).toEqual([
    'A10007',
    'C312345',
    '0003',
  ]);
  expect(getTcInfo('4')).toMatchObject({ stageText: 2, tcImage: expect.stringMatching(/taoc_B1\.png$/) });
  expect([getTcInfo(0), getTcInfo(7)]).toEqual([getTcInfo(1), getTcInfo(1)]);
});

test.each([
  [2, 'en', 1, 'Verified'],
  ['1', 'zh', 0, '待核销'],
  [9, 'ja', undefined, '正常に作成されました'],
])('an order with status %j in %s, written off %j, reads %s', (status, language, isWrite, text) => {
  expect(getNftStatusText(status, language, isWrite)).toBe(text);
});

test.each([
  ['ja', 'Japanese', 'Japanese'],
  ['ko', '', ''],
  ['zh_TW', 'Chinese', 'English'],
])('in %s a package reads %j and a product %j', (language, ofPackage, ofProduct) => {
  const item = { name: 'Chinese', name_en: 'English', name_jp: 'Japanese' };
  const product = { productName: 'Chinese', productNameEn: 'English', productNameJa: 'Japanese' };
  expect(packageText(item, 'name', language)).toBe(ofPackage);
  expect(productText(product, 'productName', language)).toBe(ofProduct);
});

test('exponents are written out', () => {
  expect([1e21, '1.2345e2', '-1.5E-3', '12.50', 'e5'].map(toolNumber)).toEqual([
    `1${'0'.repeat(21)}`,
    '123.45',
    '-0.0015',
    '12.50',
    false,
  ]);
});

test('only the last ending of a name makes a video', () => {
  expect(['clip.MP4', 'a.mp4.jpeg', 'notmov'].map(isVideo)).toEqual([true, false, false]);
});
