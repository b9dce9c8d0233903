import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import {
  digits,
  flag,
  label,
  list,
  number,
  record,
  required,
  text,
  webAddress,
  type Shape,
} from 'kit/shape/shapes';
import type { PickedFile } from 'platform/pickFiles';
import { readAccessTokenHeader } from './readAccessTokenHeader';
import { account } from './records/account';
import {
  institution,
  institutionEntry,
  institutionProduct,
  packageGroup,
  productEntry,
} from './records/catalogue';
import {
  commentRecord,
  invitedUser,
  postRecord,
  rebateRecord,
  rebateSummary,
  reviewNotice,
  userPage,
} from './records/community';
import { appUpdateInfo, nodeEntry } from './records/documents';
import { acknowledgement, unread, withCode, withData, withStatus, withSuccess } from './records/envelopes';
import { askRecord, serviceOrder, stageOrder, stagePrice, type OrderForm } from './records/orders';
import type { ApiFailure } from './replies';
import { ServiceRequestHelper, type HeaderPair } from './ServiceRequestHelper';

export type { UserPage } from './records/community';
export type { AppUpdateInfo } from './records/documents';

type Id = string | number;
type Form = 'get' | 'post' | 'postWithApplicationJson';
/** A record that names the wallet that asks. */
type Asker = { selectedAddress?: string };
type Page = { currentPage: number; pageSize: number };

async function checked<Reply>(shape: Shape<Reply>, request: Promise<unknown>): Promise<Reply> {
  const reply = shape(await request);
  if (reply === undefined) throw new TextError(strings('borvik.data_is_invalid_or_empty').trim());
  return reply;
}

/** A failed request resolves with an `ApiFailure` instead of rejecting, so callers need only one check. */
const answer = <Reply>(shape: Shape<Reply>, request: Promise<unknown>): Promise<Reply | ApiFailure> =>
  checked(shape, request).catch((failure: Error & { errMsg?: string }) =>
    Object.assign(failure, { status: '406', description: failure.errMsg } as const),
  );

/**
 * Makes a request function for one encoding. The auth headers are for `asker.selectedAddress`; `asker` defaults to the
 * data sent.
 */
const inForm =
  (form: Form) =>
  async <Reply>(path: string, sent: object | undefined, shape: Shape<Reply>, asker = sent) => {
    const pairs = await readAccessTokenHeader((asker as Asker | undefined)?.selectedAddress);
    return answer(shape, ServiceRequestHelper[form](path, sent as object, pairs));
  };

const get = inForm('get');
const post = inForm('post');
const postJson = inForm('postWithApplicationJson');

/** RFC 3986: the back end reads these segments decoded. */
const segment = (text: string) =>
  encodeURIComponent(text).replace(/[!'()*]/g, one => `%${one.charCodeAt(0).toString(16).toUpperCase()}`);

const status = withStatus(unread);
const success = withSuccess(unread);
const anyReply: Shape<unknown> = value => value;

const getAllProductPage = (page: Partial<Page> = {}) =>
  get('/product/getAllProduct', page, withData(list(productEntry)));
const updateProduct = (form: object) => postJson('/product/publish', form, success);
const getMechanism = (id: Id) => get(`/institution/getInstitutionById/${id}`, {}, withData(institution));

/**
 * All operations of our back end. Each resolves with the validated reply or an `ApiFailure`. The odd spellings in the
 * paths are the back end's.
 */
export const ServiceApi = {
  // The e-mail account

  authEmailExists: (form: { selectedAddress: ''; email: string }) =>
    post('/user/auth/emailExist.json', form, withStatus(flag)),

  getEmailVerifyCode: (form: { email: string; tpl: 'register' } | { selectedAddress: ''; account: string }) =>
    post('/user/auth/getCaptcha.json', form, status),

  userRegister: (form: {
    email: string;
    address: string;
    password: string;
    /** The code from the e-mail. */
    captcha: string;
    /** The inviter's code, or empty. */
    captchaCode: string;
  }) => post('/user/auth/register.json', form, withStatus(account)),

  userLogin: (form: { email: string; passwd: string }) =>
    post('/user/auth/login.json', form, withStatus(account)),

  bindAddress: (form: { address: string; email: string }) =>
    post('/user/auth/bindAddress.json', form, status),

  updatePwd: async (address: string | undefined, oldPassword: string, newPassword: string) =>
    answer(
      success,
      ServiceRequestHelper.getUncached(
        `/userExtend/updatePassword/${segment(oldPassword)}/${segment(newPassword)}?`,
        await readAccessTokenHeader(address),
      ),
    ),

  getEmailByAddress: (form: { address: string }) =>
    post(`/api/v1/cryptoKey/getEmail/${form.address}`, form, withCode(record({ email: text() }))),

  // The page in the community

  getUserInfo: (query?: object) => get('/userExtend/userIndexInfo', query, withData(userPage)),

  getOtherInfo: (userId: Id) => get(`/userExtend/otherUserIndexInfo/${userId}`, {}, withData(userPage)),

  updateInfo: (form: { userName: string; introduce: string; image: string }) =>
    postJson('/userExtend/updateInfo', form, success),

  searchUser: (query: object) => get('/api/v1/usercache/search', query, anyReply),

  // Sign-in by signature

  getSignMessage: (parameters: object | undefined, pairs: HeaderPair[]) =>
    answer(withCode(label()), ServiceRequestHelper.get('/api/v1/sign/nonce', parameters, pairs)),

  verify: (form: { nonce: string; signature: string }, pairs: HeaderPair[]) =>
    answer(withData(text(4000)), ServiceRequestHelper.post('/api/v1/sign/verify', form, pairs)),

  checkedAuth: (query: object) => get('/api/v1/sign/auth', query, anyReply),

  getUserEncryptKey: (form: object) => post('/api/v1/cryptoKey/getKey', form, anyReply),

  // Products and institutions

  getAllProductPage,
  getAllProduct: getAllProductPage,

  getProductDel: (productId: Id) => get(`/product/getProductById/${productId}`, {}, withData(productEntry)),

  updateProduct,
  submitProduct: updateProduct,

  publishGood: (productId: Id, quantity: Id) => get(`/product/comfirm/${productId}/${quantity}`, {}, success),

  getInstitutions: (query: object = {}) =>
    get('/institution/service', query, withData(list(institutionEntry))),

  getMechanism,
  getInstitutionById: getMechanism,

  getMechanismGoods: (id: Id) =>
    get(`/institution/getProductsById/${id}`, {}, withData(list(institutionProduct))),

  /** The caller's own institution. */
  getInstutionInfo1: (query: { institutionId?: Id } = {}) =>
    get('/institution/getInsId/', query, withSuccess(institution)),

  submitJiGouInfo: (application: object) => postJson('/institution/add', application, success),

  // Orders and service NFTs

  stageOrderList: (form: Asker & { come: string; current: number; size: number }) =>
    postJson('/stageorder/list', form, withData(list(stageOrder, 5000))),

  /** `id` is the token's, and the status "1" for reserved. */
  updateFactoryNftStatus: (change: Asker & { id: Id; status: '0' | '1' }) =>
    post(`/stageorder/updateStatus/${change.id}/${change.status}`, {}, acknowledgement, change),

  createOrder: (form: OrderForm) => post('/order/create.json', form, withStatus(record({ orderId: digits }))),

  getOrderDetails: (form: { orderId: Id }) => post('/order/detail.json', form, withStatus(serviceOrder)),

  updateOfficialOrder: (form: { orderId: Id; status: 0 | 1 }) =>
    post('/order/order/officail/update', form, acknowledgement),

  getOrderLists: (form: { page: number; size: number }) =>
    post(
      '/order/list.json',
      form,
      withStatus(record({ totalCount: number, resultList: list(serviceOrder) })),
    ),

  getNftStatus: (query: { nftIds?: string } = {}) =>
    get('/v2/blockchain/queryNftStatus', query, withData(list(record({ tokenId: required(digits) })))),

  getMinPrice: (asker: Asker & { body?: object } = {}) =>
    get('/v2/blockchain/getMinPriceByStage', asker.body, withData(list(stagePrice)), asker),

  getGoodsPrice: (query: Asker & { state?: 1; stage?: Id } = {}) =>
    get('/v2/blockchain/orderBook', query, withData(record({ records: list(askRecord) }))),

  // Posts, comments and files

  getArticles: (page: Page) => get('/posts/index', page, withData(list(postRecord))),

  getPostDetails: (postId: Id) =>
    answer(withData(postRecord), ServiceRequestHelper.get(`/posts/id/${postId}`, {})),

  searchArticle: (words: string) => get(`/posts/${segment(words)}`, {}, withData(list(postRecord))),

  upArticle: (
    article: { type?: 1; title?: string; content?: string; images?: string[]; video?: string } = {},
  ) => postJson('/posts/put', article, success),

  getComment: (postId: Id) =>
    get(`/comment/in/post/${postId}`, { currentPage: 0, pageSize: 50 }, withData(list(commentRecord))),

  putComment: (comment: { content: string; reply_post_id: Id }) => postJson('/comment/put', comment, success),

  /** Gives the address of the stored file. The one operation that rejects when its request fails. */
  uploadFile: (file: PickedFile, distDir = '/') =>
    checked(withSuccess(webAddress), ServiceRequestHelper.postFile('/file/upload', file, { distDir })),

  // Notices and messages

  getNotice: (query: object = {}) => get('/notice/getNotice', query, withData(list(reviewNotice))),

  readAlerts: (query: object) => get('/api/v1/notice/alerts', query, anyReply),

  readNotification: (asker: Asker & { type: Id }) =>
    get(`/api/v1/notice/page?type=${asker.type}`, undefined, anyReply, asker),

  readMessage: (query: object) => get('/api/v1/message', query, anyReply),

  sendMessage: (asker: Asker & { body: object }) => post('/api/v1/message/send', asker.body, anyReply, asker),

  sendUserFeedback: (asker: Asker & { body: object }) =>
    post('/api/v1/reflect/add', asker.body, anyReply, asker),

  // Invitations and rebates

  getUserInvitation: (form: object = {}) =>
    post('/user/auth/getUserInvitation%20.json', form, withData(list(invitedUser))),

  getStatistics: (form: object = {}) => post('/user/auth/getStatistics.json', form, withData(rebateSummary)),

  getUserReward: (form: object = {}) =>
    post('/user/auth/getUserReward.json', form, withData(record({ userRewardList: list(rebateRecord) }))),

  // Documents

  getNodes: (query: object = {}) => get('/apps/static/json/nodes.json', query, list(nodeEntry, 50)),

  getShouldUpdateVersion: (query: {
    packageName: string;
    /** The build number. */
    currentVersion: string;
    device: '2';
  }) => get('/apps/static/json/update.json', query, withCode(appUpdateInfo)),

  getBannerData: (query: object = {}) => get('/apps/static/json/banner.json', query, anyReply),

  getNoticeData: (query: object = {}) => get('/apps/static/json/notice.json', query, anyReply),

  /** The marketplace's own packages. */
  getGoodsData: (query: Asker = {}) =>
    get('/apps/static/json/lumacor-tc.json', query, list(packageGroup, 50)),
};
