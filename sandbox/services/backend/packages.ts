/** English, Japanese, Korean, Chinese. */
type Texts = [string, string, string, string];

/** A text in all languages, as the documents of the back end hold it: the plain field is Chinese. */
const field = (key: string, [en, jp, ko, zh]: Texts) => ({
  [key]: zh,
  [`${key}_en`]: en,
  [`${key}_jp`]: jp,
  [`${key}_ko`]: ko,
});
const plain = (key: string, text: string) => field(key, [text, text, text, text]);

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
  picture: string;
  label: string;
  name: Texts;
  price: number;
  cells: [Texts, string][];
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
const plans: Plan[] = [
  {
    picture: 'A1',
    label: 'A1',
    name: wholeBody,
    price: 30_000,
    cells: [
      [stemCells, '200 M'],
      [skinCare, '3'],
    ],
  },
  {
    picture: 'A2',
    label: 'A2',
    name: skin,
    price: 18_000,
    cells: [
      [stemCells, '100 M'],
      [skinCare, '5'],
    ],
  },
  {
    picture: 'A3',
    label: 'A3',
    name: [
      'Sub health full function maintenance project',
      '亜健康全機能保守プロジェクト',
      '아건강 전 기능 관리 프로젝트',
      '亚健康全功能保养项目',
    ],
    price: 9_000,
    cells: [[stemCells, '50 M']],
  },
  {
    picture: 'B1',
    label: 'B1',
    name: [
      'Enhanced Immune Function Adjustment Project',
      '強化型免疫機能調整プロジェクト',
      '강화형 면역 기능 조정 프로젝트',
      '加强型免疫功能调整项目',
    ],
    price: 24_000,
    cells: [[immuneCells, '1000 M']],
  },
  {
    picture: 'B2',
    label: 'B2',
    name: skin,
    price: 15_000,
    cells: [
      [immuneCells, '500 M'],
      [skinCare, '2'],
    ],
  },
  {
    picture: 'C1',
    label: 'C1',
    name: [
      'Super Family VIP Package',
      'スーパーファミリー尊享VIPコース',
      '슈퍼 패밀리 VIP 패키지',
      '超级家庭尊享VIP套餐',
    ],
    price: 80_000,
    cells: [
      [stemCells, '400 M'],
      [immuneCells, '2000 M'],
      [skinCare, '8'],
    ],
  },
];

const groups: [string, Texts][] = [
  ['A', ['Anti-aging', 'アンチエイジング', '항노화', '抗衰老']],
  ['B', ['Immunity', '免疫', '면역', '免疫']],
  ['C', ['Family', 'ファミリー', '패밀리', '家庭']],
];

/** The official service packages in their three groups. */
export const packageGroups = (pictures: string) =>
  groups.map(([type, name]) => ({
    type,
    ...field('name', name),
    detail: plans
      .map((plan, index) => ({ ...plan, stage: index + 1 }))
      .filter(plan => plan.label.startsWith(type))
      .map(plan => ({
        stage: plan.stage,
        tcImage: `${pictures}/taoc_${plan.picture}.png`,
        ...plain('combo', plan.label),
        ...field('name', plan.name),
        ...field('version', ['Standard edition', 'スタンダード版', '표준판', '标准版']),
        ...plain('lmrPrice1', String(plan.price)),
        ...plain('lmrPrice2', String(plan.price * 2)),
        ...plain('lmrPrice3', String(plan.price * 3)),
        ...plain('originLmrPrice', String(plan.price * 1.2)),
        content: plan.cells.map(([cell, count]) => ({
          ...field('name', cell),
          ...plain('cellCount', count),
        })),
        process: {
          ...field('plan', ['Three visits in 30 days', '30日間に3回', '30일 동안 3회', '30天内三次']),
          days: days.map(([day, details]) => ({ ...field('name', day), ...field('dettails', details) })),
        },
      })),
  }));
