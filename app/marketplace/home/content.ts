import { settings } from 'app/buildSettings';
import { openWebPage } from 'app/navigation/navigation';
import { contentText, recordLanguage, translated } from 'app/service/records/recordLanguage';
import { fetchJson } from 'kit/rpc/fetchJson';
import { list, record, text, webAddress, type Read } from 'kit/shape/shapes';

const link = { ...translated('content', 'title', text()), ...translated('content', 'url', webAddress) };
const noticeRecord = record(link);
const bannerRecord = record({ ...link, ...translated('content', 'image', text(300)) });

export type NoticeRecord = Read<typeof noticeRecord>;
export type BannerRecord = Read<typeof bannerRecord>;

const noticeReply = record({ data: record({ data: list(noticeRecord, 20) }) });
const bannerReply = record({ data: list(bannerRecord, 20) });

/** Null when the content service has none to show. */
export async function loadNotices(): Promise<NoticeRecord[] | null> {
  const query = encodeURIComponent(JSON.stringify({ current: 1, pageSize: 20 }));
  const reply = await fetchJson(`${settings.contentUrl}/app/api/notice/app/list?query=${query}`);
  return noticeReply(reply)?.data?.data ?? null;
}

export const loadBanners = async (): Promise<BannerRecord[] | null> =>
  bannerReply(await fetchJson(`${settings.contentUrl}/app/api/banner/app/list`))?.data ?? null;

const isTranslated = () => ['en', 'zh', 'ja', 'ko'].includes(recordLanguage());

export function bannerPicture(banner: BannerRecord): string | undefined {
  const file = contentText(banner, 'image', isTranslated() ? recordLanguage() : 'ja');
  return file ? `${settings.imageUrl}/images/${file}` : undefined;
}

/** Opens the page of a notice or a banner, if it has one in the user's language. */
export function openContent(content: NoticeRecord): void {
  const url = isTranslated() && contentText(content, 'url');
  if (url) openWebPage(url, contentText(content, 'title'));
}
