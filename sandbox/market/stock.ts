/*
 * Holds the goods of a new marketplace as plain data: institutions with their products, the
 * official stages and the first offers of service NFTs. Places in these arrays turn into numbers
 * when `openMarket` writes them to the chain. The order of institutions decides the addresses of
 * their collections, the order of products and of stages gives the stage numbers, and the order of
 * offers gives the token numbers. Inserting or moving an entry therefore changes what the later
 * ones are called there. An offer's `stage` counts from 1 into `stages`.
 */
import type { Address } from 'viem';
import type { Scene } from './drawScene';
import type { Texts } from './Texts';

/**
 * Two numbers are easily confused here: `id` runs on through all institutions, while the stage on
 * the chain starts again at 1 in each collection. The product with id 4 is stage 2 of the second
 * collection.
 */
export interface StockedProduct {
  /** Also names its pictures. */
  id: number;
  /**
   * English, Japanese, Korean and Chinese, in this order. The first also becomes the title of the
   * stage on the chain.
   */
  name: Texts;
  introduction: Texts;
  /** What it costs when paid in LMR, in dollars. */
  price: number;
  /**
   * With 0 the product keeps its stage but nothing is staked for it, so there is none to buy; id 3
   * begins this way.
   */
  inventory: number;
  /**
   * Products 3 and 5 share a backdrop, as do 2 and 6; icon and hue tell them apart.
   */
  scene: Scene;
}

/**
 * An empty `products` is allowed, as with id 4, which can still be the author of a post.
 */
export interface StockedInstitution {
  /**
   * Posts name their institution by this number. It is not the collection's place, which counts
   * from 0 and passes over institutions without products.
   */
  id: number;
  name: string;
  symbol: string;
  /**
   * One string for all readers, Japanese first and then English, where products have four separate
   * texts.
   */
  introduction: string;
  /** Owns its collection and takes the money. Nobody has its key. */
  wallet: Address;
  emblem: { icon: string; hue: number };
  /** In the order of their stages. */
  products: StockedProduct[];
}

/** The institutions and products that a new world begins with. */
export const stock: StockedInstitution[] = [
  {
    id: 1,
    name: 'Shirasagi Clinic Tokyo',
    symbol: 'SAGI',
    introduction: '東京・銀座の再生医療クリニック。Regenerative medicine in Ginza, since 2009.',
    wallet: '0x5a1c0e7b3d9f4a62c8b17e05d3a94f6b2c7e8d01',
    emblem: { icon: 'bird', hue: 186 },
    products: [
      {
        id: 1,
        name: ['Full-body MRI check-up', '全身MRI人間ドック', '전신 MRI 종합검진', '全身MRI精密体检'],
        introduction: [
          'Half a day of imaging and blood tests, with a doctor to explain the results.',
          '画像検査と血液検査を半日で。結果は医師が丁寧にご説明します。',
          '반나절 동안 영상 및 혈액 검사를 받고 의사가 결과를 설명해 드립니다.',
          '半天完成影像与血液检查，由医生为您讲解结果。',
        ],
        price: 600,
        inventory: 120,
        scene: { backdrop: 'rings', icon: 'human', hue: 205 },
      },
      {
        id: 2,
        name: [
          'Stem cell knee therapy',
          'ひざ関節の幹細胞治療',
          '무릎 관절 줄기세포 치료',
          '膝关节干细胞治疗',
        ],
        introduction: [
          'Your own cells, cultured for six weeks and given in one outpatient visit.',
          'ご自身の細胞を6週間培養し、日帰りで投与します。',
          '본인의 세포를 6주간 배양하여 당일 외래로 투여합니다.',
          '自体细胞培养六周，门诊一次完成注射。',
        ],
        price: 3200,
        inventory: 45,
        scene: { backdrop: 'cells', icon: 'walk', hue: 172 },
      },
    ],
  },
  {
    id: 2,
    name: 'Clinique du Lac Clair',
    symbol: 'LACC',
    introduction: '湖畔の滞在型クリニック。Preventive care and recovery stays by the lake.',
    wallet: '0x7be24f90a6c35d18e7f02b4c9a81d6e35f0c2a02',
    emblem: { icon: 'waves', hue: 214 },
    products: [
      {
        id: 3,
        name: [
          'Three-day sleep retreat',
          '3日間の睡眠改善ステイ',
          '3일 수면 개선 프로그램',
          '三日睡眠调理疗养',
        ],
        introduction: [
          'Two nights of sleep monitoring and a personal plan to take home.',
          '2泊の睡眠検査と、ご自宅で続けられる個別プラン。',
          '2박 수면 검사와 집에서 이어 갈 수 있는 맞춤 계획을 제공합니다.',
          '两晚睡眠监测，并提供可居家延续的个人方案。',
        ],
        price: 1400,
        inventory: 0,
        scene: { backdrop: 'waves', icon: 'weather-night', hue: 228 },
      },
      {
        id: 4,
        name: ['Genetic health profile', '遺伝子ヘルス検査', '유전자 건강 검사', '基因健康检测'],
        introduction: [
          'One saliva sample, a written report and an hour with a genetic counsellor.',
          '唾液の採取だけで、報告書と1時間の遺伝カウンセリングが受けられます。',
          '타액 채취만으로 보고서와 1시간의 유전 상담을 받으실 수 있습니다.',
          '只需唾液样本，即可获得书面报告和一小时遗传咨询。',
        ],
        price: 450,
        inventory: 200,
        scene: { backdrop: 'helix', icon: 'microscope', hue: 258 },
      },
    ],
  },
  {
    id: 3,
    name: 'Asagiri Clinic Kyoto',
    symbol: 'ASAG',
    introduction: '京都・東山の皮膚科と栄養療法。Dermatology and nutrition in Higashiyama.',
    wallet: '0x3c68d1a5f27e09b4c3d5a8e16f7b20c94e5d7b03',
    emblem: { icon: 'leaf', hue: 152 },
    products: [
      {
        id: 5,
        name: ['PRP skin renewal', 'PRP肌再生治療', 'PRP 피부 재생 치료', 'PRP肌肤再生疗程'],
        introduction: [
          'Three sessions with platelet-rich plasma from your own blood.',
          'ご自身の血液から得た多血小板血漿による、全3回の施術。',
          '본인의 혈액에서 얻은 혈소판 풍부 혈장으로 3회 시술합니다.',
          '使用自体富血小板血浆，共三次疗程。',
        ],
        price: 900,
        inventory: 80,
        scene: { backdrop: 'waves', icon: 'shimmer', hue: 345 },
      },
      {
        id: 6,
        name: ['Vitamin infusion course', 'ビタミン点滴コース', '비타민 수액 코스', '维生素点滴疗程'],
        introduction: [
          'Five infusions, matched to your blood values.',
          '血液検査の結果に合わせた、全5回の点滴。',
          '혈액 검사 결과에 맞춘 5회의 수액 요법입니다.',
          '根据您的验血结果定制，共五次点滴。',
        ],
        price: 250,
        inventory: 150,
        scene: { backdrop: 'cells', icon: 'iv-bag', hue: 24 },
      },
    ],
  },
  {
    id: 4,
    name: 'Haneul Medical Seoul',
    symbol: 'HNUL',
    introduction: '2027年春に開院予定。Opening in Gangnam in spring 2027.',
    wallet: '0x9d40b7e2c61f85a3d0e9c47b12a6f38e5b0d4c04',
    emblem: { icon: 'hospital', hue: 262 },
    products: [],
  },
];

/** The official packages from stage 1 on: their price in LMR, and the points that a purchase earns. */
export const stages = [
  { price: 12_000, points: 2 },
  { price: 9_000, points: 2 },
  { price: 4_800, points: 1 },
  { price: 15_000, points: 3 },
  { price: 10_000, points: 2 },
  { price: 36_000, points: 6 },
];

/** Service NFTs that are on offer at first, for a price in LMR. Stages 5 and 6 have none. */
export const offers = [
  { stage: 1, price: 11_200 },
  { stage: 1, price: 11_650 },
  { stage: 1, price: 12_400 },
  { stage: 2, price: 8_500 },
  { stage: 3, price: 4_450 },
  { stage: 3, price: 4_600 },
  { stage: 4, price: 14_200 },
];
