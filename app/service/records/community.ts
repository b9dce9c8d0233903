import {
  flag,
  id,
  joined,
  label,
  list,
  number,
  record,
  required,
  text,
  webAddress,
  type Read,
  type Shape,
} from 'kit/shape/shapes';

/** User-written text. If it is too long, it is truncated instead of dropped. */
const writing =
  (limit: number): Shape<string> =>
  value => {
    const whole = label(Infinity)(value);
    return whole && whole.length > limit
      ? `${whole.slice(0, limit).replace(/[\ud800-\udbff]$/, '')}…`
      : whole;
  };

const name = writing(100);
const time = label(40);
const author = { authorId: id, authorName: name, authorImg: webAddress, createTime: time };

export const postRecord = record({
  postId: required(id),
  title: writing(1000),
  content: writing(50_000),
  /** Pictures and videos; the back end joins them into one text. */
  images: joined(';', webAddress),
  ...author,
  isInstitution: flag,
  /** Set in a post about a product. */
  withGoodId: id,
  productId: id,
});

export const commentRecord = record({ ...author, content: writing(10_000) });

export const userPage = record({
  image: webAddress,
  userName: name,
  introduce: writing(5000),
  posts: list(postRecord, 5000),
});

export const reviewNotice = record({
  /** 0 refused, 1 approved, 2 under review, else released. */
  status: number,
  productId: id,
  insId: id,
  productLogo: webAddress,
  productName: text(),
  failReason: text(5000),
  publishInventory: number,
  createTime: time,
});

export const invitedUser = record({ createTime: time, email: text() });

export const rebateSummary = record({
  buyLMR: number,
  pledgeLMR: number,
  buyLM: number,
  verificationLMR: number,
});

export const rebateRecord = record({
  email: text(),
  /** 1 and 2 are paid in USDT, 4 and 5 in LMR. */
  rewardType: number,
  amount: label(80),
  createTime: time,
});

export type PostRecord = Read<typeof postRecord>;
export type CommentRecord = Read<typeof commentRecord>;
/** Someone's page in the community. */
export type UserPage = Read<typeof userPage>;
/** How the review of a product or an institution stands. */
export type ReviewNotice = Read<typeof reviewNotice>;
export type RebateSummary = Read<typeof rebateSummary>;
export type RebateRecord = Read<typeof rebateRecord>;
