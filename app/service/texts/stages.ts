import { strings } from 'app/i18n/strings';
import { ChainConfig } from '../ChainConfig';
import { inLanguage } from './statusTexts';

/** What the app itself knows of the package of a stage. */
export interface TcInfo {
  /** A1 to C1. */
  code: string;
  /** Its group: 1 to 3 for A to C. */
  stageText: number;
  tcImage: string;
  name: string;
  nameEn: string;
  nameJp: string;
  nameKr: string;
}

const skinCare = {
  name: '综合性全功能保养及皮肤逆龄改善项目',
  nameEn: 'Comprehensive full function maintenance and skin aging improvement project',
  nameJp: '総合的な全機能ケア及び皮膚逆年齢改善プロジェクト',
  nameKr: '종합 기능 관리 및 피부 노화 개선 프로젝트',
};

const packages = [
  {
    code: 'A1',
    name: '全身逆龄抗衰项目',
    nameEn: 'Whole body anti-aging project',
    nameJp: '全身逆年齢アンチエイジングプロジェクト',
    nameKr: '전신 항노화 프로젝트',
  },
  { code: 'A2', ...skinCare },
  {
    code: 'A3',
    name: '亚健康全功能保养项目',
    nameEn: 'Sub health full function maintenance project',
    nameJp: '亜健康全機能保守プロジェクト',
    nameKr: '아건강 전 기능 관리 프로젝트',
  },
  {
    code: 'B1',
    name: '加强型免疫功能调整项目',
    nameEn: 'Enhanced Immune Function Adjustment Project',
    nameJp: '強化型免疫機能調整プロジェクト',
    nameKr: '강화형 면역 기능 조정 프로젝트',
  },
  { code: 'B2', ...skinCare },
  {
    code: 'C1',
    name: '超级家庭尊享VIP套餐',
    nameEn: 'Super Family VIP Package',
    nameJp: 'スーパーファミリー尊享VIPコース',
    nameKr: '슈퍼 패밀리 VIP 패키지',
  },
];

/** The last one differs from its package's code, and the serial numbers that people know depend on it. */
const SERIAL_PREFIXES = ['A1', 'A2', 'A3', 'B1', 'B2', 'C3'];

type Stage = number | string | bigint | undefined;

/** An unknown stage counts as the first. */
export function getTcInfo(stage: Stage): TcInfo {
  const { code, ...names } = packages[Number(stage) - 1] ?? packages[0];
  return {
    code,
    stageText: 'ABC'.indexOf(code[0]) + 1,
    tcImage: `${ChainConfig.KELDA_API_ONLINE_HOST}/apps/static/app-images/taoc_${code}.png`,
    ...names,
  };
}

/** What the package of a stage is called on its tile. */
export function packageName(stage: Stage): string {
  const { stageText: group, code } = getTcInfo(stage);
  return `${strings(`borvik.title${group}`)}-${code}`;
}

/** The treatment that it holds. */
export function programName(stage: Stage): string {
  const { name, nameEn, nameJp, nameKr } = getTcInfo(stage);
  return inLanguage([nameEn, name, nameKr, nameJp]);
}

/** The serial number of a service NFT, such as A10007. */
export const formatTokenId = (stage: Stage, tokenId: string | number | bigint) =>
  (SERIAL_PREFIXES[Number(stage) - 1] ?? '') + String(tokenId).padStart(4, '0');

export const getStageText = (count: number | string) => `${count}疗程`;
