import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppLogger } from 'app/engine/AppLogger';
import { setLocale } from 'app/i18n/strings';
import { store } from 'app/store/store';
import { BrowserDataSettings } from './BrowserDataSettings';

// Only the phone lets an app remove the cookies of other sites, so no journey can see this.
test('the question about cookies closes only when the phone has removed them', async () => {
  jest.useFakeTimers();
  await setLocale('en');
  jest.spyOn(AppLogger, 'error').mockResolvedValue();
  jest
    .spyOn(require('react-native').Networking, 'clearCookies')
    .mockImplementationOnce(() => {
      throw new Error('No web view');
    })
    .mockImplementationOnce((done: any) => done(true));
  render(
    <Provider store={store}>
      <BrowserDataSettings />
    </Provider>,
  );
  const isOpenAfterYes = async () => {
    await act(async () => fireEvent.press(screen.getByText('CLEAR')));
    act(() => jest.advanceTimersByTime(1000));
    return !!screen.queryByText('CLEAR');
  };
  fireEvent.press(screen.getByRole('button', { name: 'Clear browser cookies' }));
  expect(await isOpenAfterYes()).toBe(true);
  expect(await isOpenAfterYes()).toBe(false);
  jest.useRealTimers();
});
