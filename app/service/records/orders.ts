import {
  chainAddress,
  digits,
  label,
  number,
  oneOf,
  record,
  required,
  text,
  type Read,
} from 'kit/shape/shapes';

export const serviceOrder = record({
  /** Also the code that the institution uses to redeem the order. */
  orderId: required(digits),
  medicalOrganization: text(),
  office: text(),
  createTime: label(40),
  visitTime: label(40),
  /** 0 never listed, 1 reserved, 2 cancelled, 3 used. */
  status: number,
  /** 1 once the institution has redeemed the order. */
  isWrite: number,
  /** "1" for a service NFT of the marketplace, "2" for one of an institution's collection. */
  type: label(10),
  nftId: digits,
  collection: chainAddress,
  stage: number,
});

export const stageOrder = record({
  id: label(80),
  tokenId: required(digits),
  status: number,
  cost: label(80),
  collection: chainAddress,
  price: label(80),
  stage: number,
  /** The owner. */
  come: chainAddress,
});

export const askRecord = record({
  stage: required(oneOf<number>(1, 2, 3, 4, 5, 6)),
  tokenId: required(digits),
  /** In seconds. */
  chainTime: number,
  /** In LMR, as it is shown. */
  price: label(80),
  /** In minimal units, as it is paid. */
  priceRaw: digits,
  /** The seller. */
  address: chainAddress,
  collection: chainAddress,
});

export const stagePrice = record({ stage: required(number), price: required(number) });

/** A reservation. */
export type ServiceOrder = Read<typeof serviceOrder>;
/** An NFT that was bought from an institution's collection. */
export type StageOrder = Read<typeof stageOrder>;
/** An offer in the order book. */
export type AskRecord = Read<typeof askRecord>;
/** The lowest price at which an NFT of a stage is on offer. */
export type StagePrice = Read<typeof stagePrice>;

/** The fields are sent to the back end in the order in which the caller wrote them. */
export interface OrderForm {
  nftId: string;
  communityInvite: 0;
  healthReport: '0';
  medicalOrganization: string;
  office: string;
  period: '1';
  stage: number | string | undefined;
  type: '1' | '2';
  collection?: string;
  visitTime: string;
}
