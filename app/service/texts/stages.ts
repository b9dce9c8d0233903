import { strings } from 'app/i18n/strings';
import { ChainConfig } from '../ChainConfig';

/** What the app itself knows of the package of a stage. */
export interface TcInfo {
  /** A1 to C1. */
  code: string;
  /** Its group: 1 to 3 for A to C. */
  stageText: number;
  tcImage: string;
}

const CODES = ['A1', 'A2', 'A3', 'B1', 'B2', 'C1'];

/** The last one differs from its package's code, and the serial numbers that people know depend on it. */
const SERIAL_PREFIXES = ['A1', 'A2', 'A3', 'B1', 'B2', 'C3'];

type Stage = number | string | bigint | undefined;

/** An unknown stage counts as the first. */
export function getTcInfo(stage: Stage): TcInfo {
  const code = CODES[Number(stage) - 1] ?? CODES[0];
  return {
    code,
    stageText: 'ABC'.indexOf(code[0]) + 1,
    tcImage: `${ChainConfig.KELDA_API_ONLINE_HOST}/apps/static/app-images/taoc_${code}.png`,
  };
}

/** What the package of a stage is called on its tile. */
export function packageName(stage: Stage): string {
  const { stageText: group, code } = getTcInfo(stage);
  return `${strings(`borvik.title${group}`)}-${code}`;
}

/** The treatment that it holds. */
export const programName = (stage: Stage) => strings(`borvik.program${getTcInfo(stage).code}`);

/** The serial number of a service NFT, such as A10007. */
export const formatTokenId = (stage: Stage, tokenId: string | number | bigint) =>
  (SERIAL_PREFIXES[Number(stage) - 1] ?? '') + String(tokenId).padStart(4, '0');

export const getStageText = (count: number | string) => `${count}疗程`;
