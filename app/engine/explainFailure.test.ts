import { setLocale } from 'app/i18n/strings';
import { SigningCancelledError } from 'kit/keyrings/QRExchange';
import { Engine } from './Engine';
import { explainFailure } from './explainFailure';

test('what the wallet itself refuses is told in plain words', async () => {
  await setLocale('en');
  const { KeyringController } = Engine.init({}).context;
  const explain = (job: () => unknown) => {
    try {
      return job();
    } catch (failure) {
      return explainFailure(failure);
    }
  };
  const reveal = () => KeyringController.exportSeedPhrase('wrong');
  expect(explain(reveal)).toMatch(/^The wallet was locked/);
  await KeyringController.createNewVaultAndKeychain('correct horse');
  expect(explain(reveal)).toMatch(/^The password was not correct/);
  expect(explainFailure(new SigningCancelledError())).toBe("You've rejected the sign request");
  expect(explainFailure(new Error('x is not a function'))).not.toContain('function');
});
