/*
 * Keeps the accounts in memory and answers the routes for registering, signing in, binding a
 * wallet and changing the password. A client first asks for a mailed code and then registers with
 * it. Registration and log-in both end in signIn, which adds a session whose two secrets the
 * client sends back as headers. Accounts.caller finds the account by them, and dataFor builds
 * handlers for other route files on top of that. Signing in by wallet is a separate path: a nonce
 * is handed out, signed and verified once.
 */
import { randomBytes, randomInt } from 'node:crypto';
import { isAddress, recoverMessageAddress, type Hex } from 'viem';
import { rawPairs, type Service, type ServiceRequest } from '../../Service';
import type { World } from '../../World';
import { accepted, refused } from './envelopes';

export interface Account {
  userId: number;
  email: string;
  password: string;
  address: string;
  /** The code with which this account invites others. */
  captchaCode: string;
  /**
   * Holds the inviter's e-mail, not the invitation code, as the invitation routes compare it with
   * Account.email.
   */
  invitedBy: string;
  createTime: string;
  userName: string;
  introduce: string;
  image: string;
  /** Each log-in gets a pair of its own, and all of them stay good. */
  sessions: { ssid: string; ticket: string }[];
}

const secret = () => randomBytes(16).toString('hex');
/**
 * E-mails and addresses are compared without regard to case, since an address may come checksummed
 * or in lower case.
 */
const same = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/**
 * Must match what the wallet signed character for character, line breaks and lower-case address
 * included. With any other text the recovery yields a different signer.
 */
const signInText = (address: string, nonce: string) =>
  `\nWelcome to Lumacor!\n\nClick "Sign" to sign in. No password needed!\n\nWallet address:\n${address.toLowerCase()}\n\nNonce:\n${nonce}\n`;

/** The e-mail accounts of one world, and who is signed in. */
export class Accounts {
  readonly all: Account[] = [];

  find(email: string) {
    return this.all.find(account => same(account.email, email));
  }

  /** `ssid` and `ticket` together tell whose request it is. */
  caller({ headers }: Pick<ServiceRequest, 'headers'>) {
    // Both values must come from the same session: the ssid of one log-in with the ticket of
    // another finds nobody.
    return this.all.find(account =>
      account.sessions.some(({ ssid, ticket }) => ssid === headers.ssid && ticket === headers.ticket),
    );
  }

  /** A handler whose `data` is the caller's own. Who is not signed in gets none. */
  dataFor(read: (account: Account) => unknown) {
    return async (request: ServiceRequest) => {
      const account = this.caller(request);
      // Without a caller, read is not called and data is undefined.
      return { data: account && (await read(account)) };
    };
  }
}

export function accountRoutes(world: World, accounts: Accounts): Service['routes'] {
  // The last code mailed to each address, keyed in lower case. Asking again replaces the earlier
  // code.
  const codes = new Map<string, string>();
  // Which address each open nonce was given to. verify takes the address from here and not from
  // the request.
  const nonces = new Map<string, string>();
  const form = (request: ServiceRequest) => rawPairs(request.text());

  const signIn = (account: Account) => {
    // Pushed beside the earlier sessions, so that a log-in on a second device does not end the
    // first.
    const session = { ssid: secret(), ticket: secret() };
    account.sessions.push(session);
    const { address, email, userId, captchaCode } = account;
    return accepted({ address, email, userId, captchaCode, ...session });
  };

  return {
    'POST /user/auth/emailExist.json': request => accepted(!!accounts.find(form(request).email ?? '')),

    'POST /user/auth/getCaptcha.json': request => {
      // The password reset of the wallet names the account, the registration the e-mail.
      const { email, account } = form(request);
      const to = email || account;
      if (!to?.includes('@')) return refused('Email format is invalid');
      // The upper bound is exclusive: codes run from 100000 to 999999 and have six digits without
      // padding.
      const code = String(randomInt(100_000, 1_000_000));
      codes.set(to.toLowerCase(), code);
      const text = `Your Lumacor verification code is ${code}. It is valid until you use it.`;
      const mail = { to, subject: 'Lumacor verification code', text, code };
      world.mails.push(mail);
      world.onMail?.(mail);
      return accepted();
    },

    'POST /user/auth/register.json': async request => {
      const { email = '', address = '', password = '', captcha, captchaCode = '' } = form(request);
      if (accounts.find(email)) return refused('This email is already registered');
      // The test for a missing captcha is needed: if no code was ever mailed, both sides would be
      // undefined and count as equal.
      if (!captcha || codes.get(email.toLowerCase()) !== captcha)
        return refused('The verification code is incorrect');
      if (password.length < 8) return refused('The password is too short');
      if (address && !isAddress(address)) return refused('The wallet address is invalid');
      const inviter = accounts.all.find(account => account.captchaCode === captchaCode);
      // An invitation is optional. Only a code that was given and belongs to nobody is refused.
      if (captchaCode && !inviter) return refused('The invitation code is unknown');
      // Used up only after all checks have passed, so someone whose password was too short can try
      // again with the same code.
      codes.delete(email.toLowerCase());
      // Numbering starts at 1001 and follows the length of the list, so ids stay unique only as
      // long as no account is taken out of it.
      const account: Account = {
        userId: 1001 + accounts.all.length,
        email,
        password,
        address,
        captchaCode: randomBytes(3).toString('hex').toUpperCase(),
        invitedBy: inviter?.email ?? '',
        createTime: new Date().toISOString(),
        userName: email.split('@')[0],
        introduce: '',
        image: '',
        sessions: [],
      };
      // No await lies between the look-up of the e-mail and this push, so two requests at once
      // cannot both register it. The wallet hook is awaited after it for that reason.
      accounts.all.push(account);
      if (isAddress(address)) await world.onWallet?.(address, world);
      return signIn(account);
    },

    'POST /user/auth/login.json': request => {
      const { email = '', passwd } = form(request);
      const account = accounts.find(email);
      return account && account.password === passwd ? signIn(account) : refused('Wrong email or password');
    },

    'POST /user/auth/bindAddress.json': async request => {
      const { email = '', address = '' } = form(request);
      const account = accounts.find(email);
      if (!account) return refused('Unknown account');
      if (!isAddress(address)) return refused('The wallet address is invalid');
      // This request is not authenticated, so an address that is already bound cannot be changed.
      if (account.address && !same(account.address, address))
        return refused('Another wallet is already bound');
      // The same address in another spelling gets this far too. It is then stored as sent, and the
      // wallet hook runs again.
      account.address = address;
      await world.onWallet?.(address, world);
      return accepted();
    },

    'GET /userExtend/updatePassword/:old/:new': request => {
      const account = accounts.caller(request);
      // This route answers with a success flag, unlike the status number of accepted and refused.
      const refuse = (message: string) => ({ success: false, data: null, errorMsg: '', message });
      if (!account) return refuse('Please log in first');
      if (account.password !== request.params.old) return refuse('The current password is wrong');
      if (request.params.new.length < 8) return refuse('The new password is too short');
      account.password = request.params.new;
      return { success: true, data: null, errorMsg: '', message: '' };
    },

    'GET /api/v1/sign/nonce': ({ headers }) => {
      const nonce = secret();
      nonces.set(nonce, headers['x-connect-address'] ?? '');
      return { code: 1, data: nonce };
    },

    'POST /api/v1/sign/verify': async request => {
      const { nonce = '', signature } = form(request);
      const address = nonces.get(nonce);
      // A nonce is good for one try.
      nonces.delete(nonce);
      if (!address) return {};
      const message = signInText(address, nonce);
      // The recovery rejects on a malformed signature. The catch keeps that from failing the whole
      // request.
      const signer = await recoverMessageAddress({ message, signature: signature as Hex }).catch(() => '');
      return same(signer, address) ? { data: secret() } : {};
    },

    'POST /api/v1/cryptoKey/getEmail/:address': ({ params }) => {
      // Registration does not stop two accounts from naming one address. The one that registered
      // first is found.
      const account = accounts.all.find(({ address }) => same(address, params.address));
      return account ? { code: 1, data: { email: account.email } } : { code: 0, data: null };
    },
  };
}
