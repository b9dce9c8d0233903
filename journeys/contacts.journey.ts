import { expect, test, type AppPage } from './app';
import { button, controllers, longPress, openSettings } from './settingsSteps';

const ANN = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
const BEN = '0xfB6916095ca1df60bB79Ce92cE3Ea74c37c5d359';

const contacts = async (app: AppPage, network = '56') =>
  (await controllers(app)).AddressBookController.addressBook[network] ?? {};

const form = ({ page }: AppPage) => ({
  name: page.getByTestId('contact-name-input'),
  address: page.getByTestId('contact-address-input'),
  memo: page.getByTestId('contact-memo-input'),
  error: page.getByTestId('error-message-warning'),
  save: page.getByTestId('contact-add-contact-button'),
});

async function save(app: AppPage) {
  await form(app).save.click();
  await expect(app.page.getByTestId('add-contact-screen')).toBeHidden();
}

test('contacts are added, edited and deleted, and survive a restart', async ({ app }) => {
  const { page, world } = app;
  const { name, address, memo, error } = form(app);
  await openSettings(await app.withWallet());
  await button(app, 'Contacts').click();

  await page.getByTestId('add-contact-button').click();
  await name.fill('Ann');
  for (const [entry, fault] of [
    [`${ANN.slice(0, -1)}x`, 'Invalid address'],
    [world.chains[56].accounts[0].address, 'Contact already saved'],
    ['alice.eth', "Couldn't resolve ENS"],
  ]) {
    await address.fill(entry);
    await expect(error).toHaveText(fault);
    await expect(form(app).save).toBeDisabled();
  }
  await address.fill(ANN.toLowerCase());
  await save(app);

  await page.getByTestId('add-contact-button').click();
  await name.fill('Ben');
  await app.showToCamera(`ethereum:${BEN}`);
  await button(app, 'Scan a QR code').click();
  await expect(address).toHaveValue(BEN);
  await save(app);

  await button(app, /^Ann/).click();
  await expect(name).not.toBeEditable();
  await button(app, 'Edit').click();
  await address.fill(BEN);
  await expect(error).toHaveText('Contact already saved');
  await address.fill(ANN);
  await name.fill('Anna');
  await memo.fill('The clinic');
  await save(app);
  await expect(button(app, /^Anna/)).toBeVisible();

  await app.restart();
  await app.logIn();
  await openSettings(app);
  await button(app, 'Contacts').click();
  await button(app, /^Anna/).click();
  await expect(memo).toHaveValue('The clinic');

  // What is deleted is the contact that was opened, whatever the field says by now.
  await button(app, 'Edit').click();
  await address.fill(`0x${'12'.repeat(20)}`);
  await button(app, 'Delete').click();
  await page.getByTestId('action-sheet').getByRole('button', { name: 'Delete' }).click();
  await expect.poll(async () => Object.keys(await contacts(app))).toEqual([BEN]);

  await longPress(button(app, /^Ben/));
  await page.getByTestId('action-sheet').getByRole('button', { name: 'Delete' }).click();
  await expect(button(app, /^Ben/)).toBeHidden();
  expect(await contacts(app)).toEqual({});
});

test('a name of the name service is kept as the address that it leads to', async ({ app }) => {
  const { page, world } = app;
  const alice = world.chains[1].accounts[1].address;
  await openSettings(await app.withWallet());
  await app.call('NetworkController', 'setProviderType', 'mainnet');
  await button(app, 'Contacts').click();

  await page.getByTestId('add-contact-button').click();
  await form(app).name.fill('Alice');
  await form(app).address.fill('alice.eth');
  await expect(page.getByText(`${alice.slice(0, 6)}...${alice.slice(-4)}`)).toBeVisible();
  await save(app);
  expect(await contacts(app, '1')).toMatchObject({ [alice]: { name: 'Alice' } });
});
