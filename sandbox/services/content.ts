import { readFileSync } from 'node:fs';
import path from 'node:path';
import { banners, drawBanner } from '../market/banners';
import { everywhere, inFields, type Texts } from '../market/Texts';
import { drawPng, drawSvg } from '../pictures';
import { json, notFound, png, Reply, type Service, type ServiceRequest } from '../Service';
import type { World } from '../World';
import { plans } from './backend/packages';

const field = inFields('En', 'Jap', 'Kor');
/** In the order of `Texts`. */
const languages: Texts = ['en', 'ja', 'ko', 'zh'];

const notices: Texts[] = [
  [
    'Summer hours of the partner clinics',
    '協力クリニックの夏季営業時間',
    '제휴 클리닉 여름 운영 시간',
    '合作诊所夏季营业时间',
  ],
  [
    'LMR is now accepted in Osaka',
    '大阪でLMRが使えるようになりました',
    '오사카에서 LMR을 사용할 수 있습니다',
    '大阪现已接受LMR',
  ],
  [
    'Back up your recovery phrase',
    'リカバリーフレーズを保管してください',
    '복구 구문을 백업하세요',
    '请备份您的助记词',
  ],
  ['New appointment calendar', '新しい予約カレンダー', '새로운 예약 달력', '全新预约日历'],
];

/** The heron that a collectible shows, folded from paper. */
const heron = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400">
<rect width="400" height="400" fill="#0b5561"/><circle cx="290" cy="110" r="62" fill="#f4d9a8"/>
<path d="M95 215 190 168 250 222 178 262Z" fill="#eef6f6"/><path d="M190 168 250 222 300 196Z" fill="#b9d6da"/>
<path d="M95 215 178 262 70 258Z" fill="#8fbcc3"/><path d="M250 222 268 138 236 96 246 150 222 198Z" fill="#dbeaec"/>
<path d="M236 96 170 106 238 112Z" fill="#f0a04b"/><path d="M186 258 190 350 196 350 194 256ZM210 246 220 350 226 350 218 242Z" fill="#f0a04b"/>
<path d="M0 350H400V400H0Z" fill="#083f48"/></svg>`;

/** Notices and banners of the home tab, the image host and the metadata of collectibles. */
export function content({ url }: World): Service {
  let asked = 0;
  const links = field('url', everywhere(`${url}/pages/news`));
  const collectibles: Record<string, object> = {
    1: { name: 'Heron at dawn', image: `${url}/content/images/heron-1.png` },
    2: { name: 'Heron on the river', image: 'ipfs://QmXkvkB8dfdZSjGYLBKWe5oKD4sgUWwgR9mRZPbCqjdFGc' },
    '9007199254740993': { name: 'Heron in a great flock', image: `${url}/content/images/heron.svg` },
    7: { name: 'Heron above the fields', image: `${url}/content/images/heron.mp4` },
  };

  return {
    routes: {
      // One more is shown on each load.
      'GET /app/api/notice/app/list': () => ({
        data: {
          data: notices
            .slice(0, Math.min(notices.length, 3 + asked++))
            .map(title => ({ ...field('title', title), ...links })),
        },
      }),
      'GET /app/api/banner/app/list': () => ({
        data: banners.map(({ name, title }) => ({
          ...field('image', languages.map(language => `banner-${name}-${language}.svg`) as Texts),
          ...field('title', title),
          ...links,
        })),
      }),
      'GET /images/avatar.png': () =>
        png(drawPng({ name: 'avatar', width: 256, height: 256, icon: 'account', round: true, hue: 184 })),
      'GET /images/heron.svg': () => new Reply(heron, 'image/svg+xml'),
      'GET /images/heron.mp4': film,
      'GET /app/videos/recovery-phrase.mp4': film,
      'GET /images/:file': ({ params }) => {
        const [, name, language] = /^banner-(\w+)-(en|ja|ko|zh)\.svg$/.exec(params.file) ?? [];
        const banner = banners.find(one => one.name === name);
        if (banner) return new Reply(drawBanner(banner, languages.indexOf(language)), 'image/svg+xml');
        const icon = params.file.startsWith('heron') ? 'bird' : 'image';
        const drawing = { name: params.file, width: 600, height: 600, icon };
        return params.file.endsWith('.svg')
          ? new Reply(drawSvg({ ...drawing, icon: undefined }), 'image/svg+xml')
          : png(drawPng(drawing));
      },
      // The invitation posters are the very files that the app shows.
      'GET /static/images/:file': ({ params: { file } }) =>
        /^invitebg-(cn|en|ja)\.jpg$/.test(file)
          ? new Reply(readFileSync(path.join(__dirname, '../../app/images/borvik', file)), 'image/jpeg')
          : notFound(),
      // The metadata of the marketplace's NFTs, which is the same for a whole stage.
      'GET /market/cell/:stage': ({ params }) => {
        const plan = plans[Number(params.stage) - 1];
        if (!plan) return notFound();
        const image = `${url}/backend/apps/static/app-images/taoc_${plan.label}.png`;
        return { name: `Package ${plan.label}`, description: plan.name[0], image };
      },
      'GET /market/package/:stage': () => ({
        name: 'Merchant Package',
        image: `${url}/backend/apps/static/shop/product/1/clinic.png`,
      }),
      'GET /nft/:id': ({ params }) => {
        const found = collectibles[params.id.replace(/\.json$/, '')];
        return found ? json({ description: 'Made for the local world.', ...found }) : notFound();
      },
    },
  };
}

/** Serves range requests, without which players cannot seek in a video. */
function film({ headers }: ServiceRequest): Reply {
  const bytes = readFileSync(path.join(__dirname, '../media/heron.mp4'));
  const range = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '');
  if (!range) return new Reply(bytes, 'video/mp4');
  const [first, last] = [Number(range[1]), Math.min(Number(range[2] || Infinity), bytes.length - 1)];
  return new Reply(bytes.subarray(first, last + 1), 'video/mp4', 206, {
    'accept-ranges': 'bytes',
    'content-range': `bytes ${first}-${last}/${bytes.length}`,
  });
}

export const heronPicture = heron;
