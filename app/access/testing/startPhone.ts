/** The one account that the back end of these tests knows. */
interface BackendAccount {
  password: string;
  address: string;
}

/** All that outlives the app: the phone's two stores, and the back end. */
export interface Remains {
  files: [string, string][];
  values: [string, string][];
  account?: BackendAccount;
}

export const EMAIL = 'mira@example.org';

/**
 * Restarts the app from the given stored state, with fresh modules. `moments` collects the state that a kill after each
 * write or request would leave.
 */
export async function startPhone(remains: Remains = { files: [], values: [] }) {
  jest.resetModules();
  const { phone }: typeof import('platform/testing/phone') = require('platform/testing/phone');
  const { fileStore, keyValueStore }: typeof import('platform/storage') = require('platform/storage');
  const { ServiceApi }: typeof import('app/service/ServiceApi') = require('app/service/ServiceApi');
  const { store, persistor, flush }: typeof import('app/store/store') = require('app/store/store');
  const { Engine }: typeof import('app/engine/Engine') = require('app/engine/Engine');
  const session: typeof import('app/service/accountSession') = require('app/service/accountSession');
  for (const [name, text] of remains.files) phone.files.set(name, text);
  for (const [name, text] of remains.values) phone.values.set(name, text);

  let { account } = remains;
  const now = (): Remains => ({ files: [...phone.files], values: [...phone.values], account });
  const moments: Remains[] = [];
  const noted =
    <Given extends unknown[], Result>(step: (...given: Given) => Promise<Result>) =>
    async (...given: Given) => {
      const result = await step(...given);
      moments.push(now());
      return result;
    };
  /** How many writes the disk still takes. */
  const disk = { room: Infinity };
  for (const one of [fileStore, keyValueStore]) {
    const write = one.setItem;
    const setItem = noted(async (key: string, text: string) => {
      if (disk.room-- <= 0) throw new Error('Disk full');
      await write(key, text);
    });
    Object.assign(one, { setItem, removeItem: noted(one.removeItem) });
  }

  const signedIn = () => ({ status: 0, data: { email: EMAIL, address: account?.address } });
  const refused = { status: 1, message: 'No' };
  Object.assign(ServiceApi, {
    userLogin: async ({ passwd }: { passwd: string }) =>
      passwd === account?.password ? signedIn() : refused,
    userRegister: noted(async ({ password, address }: BackendAccount) => {
      if (account) return refused;
      account = { password, address };
      return signedIn();
    }),
    bindAddress: noted(async ({ address }: BackendAccount) => {
      if (!account || account.address) return refused;
      account = { ...account, address };
      return { status: 0 };
    }),
    updatePwd: noted(async (_: string, old: string, password: string) => {
      if (old !== account?.password || !(await session.readLoginData())) return { success: false };
      account = { ...account, password };
      return { success: true };
    }),
  });

  await persistor.start();
  await flush();
  // The store saves by a timer, which may fire after any change.
  store.subscribe(() => void flush().catch(() => undefined));
  return {
    ...Engine.context,
    ...session,
    ...(require('../account/emailAccount') as typeof import('../account/emailAccount')),
    ...(require('../account/disconnect') as typeof import('../account/disconnect')),
    ...(require('../importing/importPhrase') as typeof import('../importing/importPhrase')),
    ...(require('../login/findEntryRoute') as typeof import('../login/findEntryRoute')),
    ...(require('../login/openWallet') as typeof import('../login/openWallet')),
    ...(require('../password/changePassword') as typeof import('../password/changePassword')),
    store,
    flush,
    now,
    moments,
    disk,
  };
}
