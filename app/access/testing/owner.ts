import { EMAIL, startPhone } from './startPhone';

export type Phone = Awaited<ReturnType<typeof startPhone>>;

export const PHRASE = `${'test '.repeat(11)}junk`;
export const ADDRESS = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
export const [PASSWORD, OTHER] = ['correct horse', 'other horse'];

const agree = async () => true;

const user = (walletPassword: string | null = null) => ({
  mayReplaceWallet: agree,
  askWalletPassword: async () => walletPassword,
  progress: () => {},
  hasLeft: () => false,
});

export const register = (app: Phone) =>
  app.register(
    { email: EMAIL, password: PASSWORD, confirmation: PASSWORD, code: '1', invitation: '' },
    user(),
  );

export const logIn = (app: Phone, password = PASSWORD, walletPassword?: string) =>
  app.logIn({ email: EMAIL, password }, user(walletPassword));

export const importPhrase = (app: Phone, password: string) =>
  app.importPhrase({ phrase: PHRASE, password, confirmation: password }, agree);

export const opens = (app: Phone, password: string) =>
  app.unlock(password).then(
    () => true,
    () => false,
  );

/** Signed in, with the key of the account's address at hand. */
export async function expectTogether(app: Phone, password = PASSWORD) {
  const { address } = app.now().account!;
  expect((await app.readLoginData())?.data?.address).toBe(address);
  expect(await app.KeyringController.exportAccount(password, address)).toHaveLength(64);
}

/** Signed in to the account of `PHRASE`, with two more accounts and an imported key. */
export async function fullPhone() {
  const app = await startPhone({ files: [], values: [], account: { password: PASSWORD, address: ADDRESS } });
  await logIn(app);
  await importPhrase(app, PASSWORD);
  app.PreferencesController.setSelectedAddress(await app.KeyringController.addNewAccount());
  await app.KeyringController.addNewAccount();
  await app.KeyringController.importAccountWithStrategy('privateKey', ['46'.repeat(32)]);
  return { app, accounts: await app.KeyringController.getAccounts() };
}
