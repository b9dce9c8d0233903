import { strings } from 'app/i18n/strings';
import { recordLanguage } from '../records/recordLanguage';

type Words = readonly [en: string, zh: string, ko: string, other: string];
type State = number | string | undefined;

/** The word for a language; the last one answers for those that have none. */
export const inLanguage = ([en, zh, ko, other]: Words, language = recordLanguage()) =>
  language === 'en' ? en : language === 'zh' ? zh : language === 'ko' ? ko : other;

const USED: Words = ['Used', '已使用', '사용 완료', '使用済み'];
const WRITTEN_OFF: Words = ['Verified', '已核销', '사용 확인됨', '確認済み'];
const ORDER_CREATED: Words = ['created successfully', '创建成功', '생성 완료', '正常に作成されました'];
const MINTED: Words = ['Mint successfully', '创建成功', '생성 완료', '作成に成功しました'];

const orderStates: Record<number, Words> = {
  1: ['pending verification', '待核销', '방문 예정', '未確認'],
  2: ['Cancelled', '已取消', '취소됨', 'キャンセル'],
  3: USED,
};

const nftStates: Record<number, Words> = {
  0: ['unused', '闲置', '미사용', 'アイドル状態'],
  1: ['Reserved', '已预约', '예약 완료', '予約済み'],
  2: USED,
};

/** The state of an order. */
export const getNftStatusText = (status: State, language: string, isWrite?: State) =>
  inLanguage(Number(isWrite) === 1 ? WRITTEN_OFF : (orderStates[Number(status)] ?? ORDER_CREATED), language);

/** The state of an NFT on the chain. */
export const getNftOnChainStatusText = (status: State) => inLanguage(nftStates[Number(status)] ?? MINTED);

const actions = [
  'kelda.notification.gift',
  'kelda.notification.at',
  'kelda.notification.comment',
  'kelda.notification.like',
  'kelda.notification.system',
];

/** What somebody did, by the type of the notification about it. */
export function getActionTextByType(type: State): string | false {
  const key = actions[Number(type) - 1];
  return !!key && strings(key);
}
