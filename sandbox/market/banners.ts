/*
 * Holds the texts and colours of the banners and draws one as an SVG in a chosen language. The
 * ground comes from the same code as the product pictures, with the title and line set over it at
 * the left. The backdrop is moved 1200 to the right, which puts its middle at 360 + 1200 = 1560 of
 * 1600, clear of where the words begin.
 */
import { escapeText } from '../pictures';
import { drawGround, type Scene } from './drawScene';
import type { Texts } from './Texts';

interface Banner extends Omit<Scene, 'icon'> {
  name: string;
  /**
   * Indexed by the `language` given to `drawBanner`: 0 is English, 3 is Chinese.
   */
  title: Texts;
  line: Texts;
}

export const banners: Banner[] = [
  {
    name: 'care',
    backdrop: 'helix',
    hue: 186,
    title: [
      'Care for the years ahead',
      '未来の健康を、今日から',
      '내일의 건강, 오늘부터',
      '未来的健康，从今天开始',
    ],
    line: [
      'Regenerative medicine at certified clinics',
      '認定クリニックで受ける再生医療',
      '인증 클리닉에서 받는 재생 의료',
      '在认证诊所接受再生医疗',
    ],
  },
  {
    name: 'pay',
    backdrop: 'cells',
    hue: 222,
    title: ['50% off with LMR', 'LMR払いで50%オフ', 'LMR 결제 시 50% 할인', 'LMR支付享五折'],
    line: [
      'On every package, at every partner clinic',
      'すべてのパッケージ、すべての提携院で',
      '모든 패키지, 모든 제휴 클리닉에서',
      '适用于所有套餐及合作诊所',
    ],
  },
];

/** It stays an SVG, so that the phone sets the words: the world has no font for Japanese, Korean and Chinese. */
export const drawBanner = (banner: Banner, language: number): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="1600" height="720" viewBox="0 0 1600 720" font-family="sans-serif" fill="#fff">
${drawGround(banner, 1600, 1200)}
<text x="110" y="225" font-size="44" letter-spacing="10" opacity=".85">LUMACOR</text>
<text x="110" y="375" font-size="92" font-weight="bold">${escapeText(banner.title[language])}</text>
<text x="110" y="485" font-size="54">${escapeText(banner.line[language])}</text>
</svg>`;
