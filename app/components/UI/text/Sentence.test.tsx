import { render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Bold, Sentence } from './Sentence';

const written = (node: unknown): string => {
  if (typeof node === 'string') return node;
  return ((node as { children?: unknown[] } | null)?.children ?? []).map(written).join('');
};

test.each([
  [['Allow', 'dex.test', 'to spend'], 'Allow dex.test to spend'],
  [['资产请参阅', '帮助文章', '获取帮助。'], '资产请参阅帮助文章获取帮助。'],
  [['允许', 'dex.test', '使用'], '允许 dex.test 使用'],
  [['承認先の', 'dex.test', 'は、'], '承認先のdex.testは、'],
  [['残高を読み込めません：', 'BNB', '。記事'], '残高を読み込めません：BNB。記事'],
  [['자산을 잃지 않도록', '복구 구문을', '보관하세요.'], '자산을 잃지 않도록 복구 구문을 보관하세요.'],
  [['The first paragraph.\n\n', 'The', 'second'], 'The first paragraph.\n\nThe second'],
])('joins %j as its language does', ([first, middle, last], text) => {
  const { toJSON } = render(
    <Sentence>
      {first}
      {null}
      <Bold>{middle}</Bold>
      <Text>{last}</Text>
    </Sentence>,
  );
  expect(written(toJSON())).toBe(text);
});
