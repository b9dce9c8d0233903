import type { Scene } from '../../market/drawScene';
import { stages } from '../../market/stock';
import { everywhere, inFields, type Texts } from '../../market/Texts';
import { dollars } from '../prices';

const field = inFields('_en', '_jp', '_ko');
const plain = (key: string, text: string) => field(key, everywhere(text));

const cells = (millions: number): Texts => {
  const [count, unit] = millions < 100 ? [millions * 100, 0] : [millions / 100, 1];
  return [
    `${millions} million`,
    `${count}${'万億'[unit]}個`,
    `${count}${'만억'[unit]} 개`,
    `${count}${'万亿'[unit]}个`,
  ];
};
const sessions = (count: number): Texts => [`${count} sessions`, `${count}回`, `${count}회`, `${count}次`];

const stemCells: Texts = ['Stem cells', '幹細胞', '줄기세포', '干细胞'];
const immuneCells: Texts = ['Immune cells', '免疫細胞', '면역세포', '免疫细胞'];
const skinCare: Texts = ['Skin renewal', '皮膚再生ケア', '피부 재생 케어', '皮肤焕新护理'];

const days: [Texts, Texts][] = [
  [
    ['Day 1', '1日目', '1일차', '第1天'],
    [
      'Examination, blood test and a talk with the doctor',
      '検査、採血、医師との面談',
      '검사, 채혈 및 의사 상담',
      '体检、验血并与医生面谈',
    ],
  ],
  [
    ['Day 2', '2日目', '2일차', '第2天'],
    [
      'Treatment, then rest under observation',
      '治療後、経過観察と休養',
      '치료 후 경과 관찰 및 휴식',
      '治疗，随后观察休息',
    ],
  ],
  [
    ['Day 30', '30日目', '30일차', '第30天'],
    [
      'Follow-up by phone or at the clinic',
      '電話または来院での経過確認',
      '전화 또는 내원 경과 확인',
      '电话或到院复查',
    ],
  ],
];

interface Plan {
  scene: Scene;
  label: string;
  name: Texts;
  cells: [Texts, Texts][];
}

const wholeBody: Texts = [
  'Whole body anti-aging project',
  '全身逆年齢アンチエイジングプロジェクト',
  '전신 항노화 프로젝트',
  '全身逆龄抗衰项目',
];
const skin: Texts = [
  'Comprehensive full function maintenance and skin aging improvement project',
  '総合的な全機能ケア及び皮膚逆年齢改善プロジェクト',
  '종합 기능 관리 및 피부 노화 개선 프로젝트',
  '综合性全功能保养及皮肤逆龄改善项目',
];

/** In the order of their stages, 1 to 6. */
export const plans: Plan[] = [
  {
    scene: { backdrop: 'helix', icon: 'dna', hue: 186 },
    label: 'A1',
    name: wholeBody,
    cells: [
      [stemCells, cells(200)],
      [skinCare, sessions(3)],
    ],
  },
  {
    scene: { backdrop: 'waves', icon: 'spa', hue: 335 },
    label: 'A2',
    name: skin,
    cells: [
      [stemCells, cells(100)],
      [skinCare, sessions(5)],
    ],
  },
  {
    scene: { backdrop: 'rings', icon: 'heart-pulse', hue: 160 },
    label: 'A3',
    name: [
      'Sub health full function maintenance project',
      '亜健康全機能保守プロジェクト',
      '아건강 전 기능 관리 프로젝트',
      '亚健康全功能保养项目',
    ],
    cells: [[stemCells, cells(50)]],
  },
  {
    scene: { backdrop: 'cells', icon: 'shield-plus', hue: 212 },
    label: 'B1',
    name: [
      'Enhanced Immune Function Adjustment Project',
      '強化型免疫機能調整プロジェクト',
      '강화형 면역 기능 조정 프로젝트',
      '加强型免疫功能调整项目',
    ],
    cells: [[immuneCells, cells(1000)]],
  },
  {
    scene: { backdrop: 'cells', icon: 'shield-sun', hue: 240 },
    label: 'B2',
    name: skin,
    cells: [
      [immuneCells, cells(500)],
      [skinCare, sessions(2)],
    ],
  },
  {
    scene: { backdrop: 'waves', icon: 'human-male-female-child', hue: 22 },
    label: 'C1',
    name: [
      'Super Family VIP Package',
      'スーパーファミリーVIPコース',
      '슈퍼 패밀리 VIP 패키지',
      '超级家庭尊享VIP套餐',
    ],
    cells: [
      [stemCells, cells(400)],
      [immuneCells, cells(2000)],
      [skinCare, sessions(8)],
    ],
  },
];

const groups: [string, Texts][] = [
  ['A', ['Anti-aging', 'アンチエイジング', '항노화', '抗衰老']],
  ['B', ['Immunity', '免疫', '면역', '免疫']],
  ['C', ['Family', 'ファミリー', '패밀리', '家庭']],
];

/** The full price, half of it for paying in LMR, and a fifth less for cash. */
function priceFields(lmr: number) {
  const full = 2 * lmr * dollars.lmr;
  return {
    ...plain('lmrPrice1', `$${full}`),
    ...plain('lmrPrice2', `$${full / 2} (${lmr} LMR)`),
    ...plain('lmrPrice3', `$${full * 0.8}`),
    ...plain('originLmrPrice', `${2 * lmr} LMR`),
  };
}

/** The official service packages in their three groups. */
export const packageGroups = (pictures: string) =>
  groups.map(([type, name]) => ({
    type,
    ...field('name', name),
    detail: plans
      .map((plan, index) => ({ ...plan, ...stages[index], stage: index + 1 }))
      .filter(plan => plan.label.startsWith(type))
      .map(plan => ({
        stage: plan.stage,
        tcImage: `${pictures}/taoc_${plan.label}.png`,
        ...field('combo', [
          `Package ${plan.label}`,
          `${plan.label}コース`,
          `${plan.label} 패키지`,
          `${plan.label}套餐`,
        ]),
        ...field('name', plan.name),
        ...field('version', ['Standard edition', 'スタンダード版', '표준판', '标准版']),
        ...priceFields(plan.price),
        content: plan.cells.map(([cell, count]) => ({
          ...field('name', cell),
          ...field('cellCount', count),
        })),
        process: {
          ...field('plan', ['Three visits in 30 days', '30日間に3回', '30일 동안 3회', '30天内三次']),
          days: days.map(([day, details]) => ({ ...field('name', day), ...field('dettails', details) })),
        },
      })),
  }));
