/**
 * Draws the three invitation posters into `app/images/borvik/`. The object store serves copies of the same files.
 * It needs a system font for Japanese and Chinese:
 *
 *   npx tsx scripts/drawPosters.tsx
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { chromium } from '@playwright/test';
import { lightPicture as colors } from 'app/images/colors';
import { renderToStaticMarkup } from './drawOutsideApp';

const { InvitationScene } =
  require('app/images/InvitationScene') as typeof import('app/images/InvitationScene');
const { Wordmark } = require('app/images/Wordmark') as typeof import('app/images/Wordmark');

const posters = {
  en: {
    lang: 'en',
    headline: ['Good health', 'is better shared'],
    line: 'Join me on Lumacor, and we both earn rewards.',
    steps: ['Open my link', 'Register', 'Earn together'],
  },
  ja: {
    lang: 'ja',
    headline: ['健やかな毎日を、', '大切な人と。'],
    line: 'Lumacorに登録して、ふたりで報酬を受け取ろう。',
    steps: ['リンクを開く', '登録する', '報酬を受け取る'],
  },
  cn: {
    lang: 'zh-CN',
    headline: ['把健康', '分享给身边的人'],
    line: '和我一起加入 Lumacor，双方都有奖励。',
    steps: ['打开链接', '完成注册', '共享奖励'],
  },
};

const size = { width: 877, height: 1200 };

const Poster = ({ lang, headline, line, steps }: typeof posters.en) => (
  <svg {...size} lang={lang} viewBox="0 0 350 479" fontFamily="App, sans-serif" textAnchor="middle">
    <linearGradient id="sky" x2="0" y2="1">
      <stop offset="0" stopColor="#F4FCFD" />
      <stop offset="0.75" stopColor={colors.mistShade} />
    </linearGradient>
    <linearGradient id="water" x2="0" y2="1">
      <stop offset="0" stopColor={colors.sky} />
      <stop offset="1" stopColor={colors.skyShade} />
    </linearGradient>
    <rect width={350} height={479} fill="url(#sky)" />
    <g transform="translate(124 28) scale(0.2)">
      <Wordmark color={colors.water} />
    </g>
    {headline.map((words, row) => (
      <text key={row} x={175} y={94 + row * 38} fontSize={30} fontWeight="bold" fill={colors.crest}>
        {words}
      </text>
    ))}
    <text x={175} y={162} fontSize={12.5} fill={colors.water}>
      {line}
    </text>
    <g transform="translate(0 178)">
      <InvitationScene colors={colors} water="url(#water)" />
    </g>
    <rect y={377.5} width={350} height={102} fill={colors.skyShade} />
    <path d="M88 413H152M198 413H262" stroke={colors.mistShade} strokeLinecap="round" strokeDasharray="1 5" />
    {steps.map((step, index) => (
      <g key={step} transform={`translate(${65 + index * 110} 413)`} fontWeight="bold">
        <circle r={14} fill={colors.sun} />
        <text y={5} fontSize={14} fill={colors.crest}>
          {index + 1}
        </text>
        <text y={36} fontSize={12.5} fill={colors.paper}>
          {step}
        </text>
      </g>
    ))}
  </svg>
);

const face = (name: string, weight: string) => {
  const font = readFileSync(path.join(__dirname, `../app/fonts/AppSans-${name}.ttf`), 'base64');
  return `@font-face { font-family: App; font-weight: ${weight}; src: url(data:font/ttf;base64,${font}) }`;
};
const style = `<style>${face('Regular', 'normal')} ${face('Bold', 'bold')} body { margin: 0 }</style>`;

async function draw() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
  const page = await browser.newPage({ viewport: size });
  for (const [name, poster] of Object.entries(posters)) {
    await page.setContent(style + renderToStaticMarkup(<Poster {...poster} />));
    const file = path.join(__dirname, `../app/images/borvik/invitebg-${name}.jpg`);
    await page.screenshot({ path: file, quality: 85 });
    console.log(path.relative(process.cwd(), file));
  }
  await browser.close();
}

void draw();
