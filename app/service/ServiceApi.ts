import type { Account } from './accountSession';
import { readAccessTokenHeader } from './readAccessTokenHeader';
import type { ApiFailure, CodeEnvelope, StatusEnvelope, SuccessEnvelope } from './replies';
import { ServiceRequestHelper, type HeaderPair } from './ServiceRequestHelper';

type Reply<Envelope> = Promise<Envelope | ApiFailure>;
type Form = keyof typeof ServiceRequestHelper;

/** Someone's page in the community. */
export interface UserPage {
  image?: string;
  userName?: string;
  introduce?: string;
  posts?: unknown[];
}

export interface AppUpdateInfo {
  isUpdate?: boolean;
  title?: string;
  updateContent?: string;
  updateUrl?: string;
  forceUpdate?: boolean;
}

/** A failed request is a reply too, so that callers test one thing. */
async function answer(request: Promise<any>): Promise<any> {
  try {
    return await request;
  } catch (error) {
    const failure = error as Error & { errMsg?: string };
    return Object.assign(failure, { status: '406', description: failure.errMsg });
  }
}

/** One request with the headers of the wallet that its record names. */
async function ask(form: Form, path: string, record?: object | null, address?: string): Promise<any> {
  const pairs = await readAccessTokenHeader(
    address ?? (record as { selectedAddress?: string } | undefined)?.selectedAddress,
  );
  return answer(ServiceRequestHelper[form](path, record as object, pairs));
}

/** RFC 3986: the back end reads these segments decoded. */
const segment = (text: string) =>
  encodeURIComponent(text).replace(/[!'()*]/g, one => `%${one.charCodeAt(0).toString(16).toUpperCase()}`);

/** Everything that the maker's back end offers. An operation gives the parsed reply, or an `ApiFailure`. */
export const ServiceApi = {
  // The e-mail account

  authEmailExists: (record: { selectedAddress: ''; email: string }): Reply<StatusEnvelope<boolean>> =>
    ask('post', '/user/auth/emailExist.json', record),

  getEmailVerifyCode: (
    record: { email: string; tpl: 'register' } | { selectedAddress: ''; account: string },
  ): Reply<StatusEnvelope> => ask('post', '/user/auth/getCaptcha.json', record),

  userRegister: (record: {
    email: string;
    address: string;
    password: string;
    /** The code from the e-mail. */
    captcha: string;
    /** The code of who invited, or nothing. */
    captchaCode: string;
  }): Reply<StatusEnvelope<Account>> => ask('post', '/user/auth/register.json', record),

  userLogin: (record: { email: string; passwd: string }): Reply<StatusEnvelope<Account>> =>
    ask('post', '/user/auth/login.json', record),

  bindAddress: (record: { address: string; email: string }): Reply<StatusEnvelope> =>
    ask('post', '/user/auth/bindAddress.json', record),

  updatePwd: (
    address: string | undefined,
    oldPassword: string,
    newPassword: string,
  ): Reply<SuccessEnvelope> =>
    ask(
      'get',
      `/userExtend/updatePassword/${segment(oldPassword)}/${segment(newPassword)}`,
      {},
      String(address),
    ),

  getEmailByAddress: (record: { address: string }): Reply<CodeEnvelope<{ email?: string }>> =>
    ask('post', `/api/v1/cryptoKey/getEmail/${record.address}`, record),

  // The page in the community

  getUserInfo: (record?: object): Reply<{ data?: UserPage }> =>
    ask('get', '/userExtend/userIndexInfo', record),

  getOtherInfo: (userId: string | number): Reply<{ data?: UserPage }> =>
    ask('get', `/userExtend/otherUserIndexInfo/${userId}`, {}),

  updateInfo: (record: { userName: string; introduce: string; image: string }): Reply<SuccessEnvelope> =>
    ask('postWithApplicationJson', '/userExtend/updateInfo', record),

  searchUser: (record: object): Reply<unknown> => ask('get', '/api/v1/usercache/search', record),

  // Sign-in by signature

  getSignMessage: (parameters: object | undefined, pairs: HeaderPair[]): Reply<CodeEnvelope<string>> =>
    answer(ServiceRequestHelper.get('/api/v1/sign/nonce', parameters, pairs)),

  verify: (record: { nonce: string; signature: string }, pairs: HeaderPair[]): Reply<{ data?: string }> =>
    answer(ServiceRequestHelper.post('/api/v1/sign/verify', record, pairs)),

  checkedAuth: (record: object): Reply<unknown> => ask('get', '/api/v1/sign/auth', record),

  getUserEncryptKey: (record: object): Reply<unknown> => ask('post', '/api/v1/cryptoKey/getKey', record),

  // Documents

  getShouldUpdateVersion: (record: {
    packageName: string;
    /** The build number. */
    currentVersion: string;
    device: '2';
  }): Reply<CodeEnvelope<AppUpdateInfo>> => ask('get', '/apps/static/json/update.json', record),
};
