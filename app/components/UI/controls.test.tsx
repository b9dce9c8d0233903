import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { useAssetFromTheme, useTheme } from 'app/theme/theme';
import { ThemedButton } from './buttons/ThemedButton';
import { showActionSheet } from './sheets/ActionSheet';
import { searchItems } from './sheets/SearchSheet';
import { hideToast, showToast } from './sheets/Toast';
import { ThemedText } from './text/ThemedText';
import { ThemeProvider } from './ThemeProvider';

const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

/** What stands in the app root, for a user with this theme. */
const renderRoot = (appTheme: string, children: React.ReactNode) =>
  render(
    <Provider store={createStore(() => ({ user: { appTheme } }))}>
      <ThemeProvider>{children}</ThemeProvider>
    </Provider>,
  );

test.each([
  ['os', 'light', '#F5F5F5', '#0DC5D1'],
  ['light', 'light', '#F5F5F5', '#0DC5D1'],
  ['dark', 'dark', '#24272A', '#1098FC'],
])('the theme "%s" is %s', (appTheme, appearance, background, primary) => {
  const seen: unknown[] = [];
  const Probe = () => {
    const { colors, themeAppearance } = useTheme();
    seen.push(
      themeAppearance,
      useAssetFromTheme('light', 'dark'),
      colors.background.default,
      colors.primary.default,
    );
    return null;
  };
  renderRoot(appTheme, <Probe />);
  expect(seen.slice(0, 4)).toEqual([appearance, appearance, background, primary]);
});

test('a button joins its words and keeps its other parts', () => {
  render(
    <ThemedButton type="confirm" testID="button">
      {'Send '}
      {5}
      <View testID="icon" />
    </ThemedButton>,
  );
  expect(screen.getByText('Send 5')).toBeTruthy();
  expect(screen.getByTestId('icon')).toBeTruthy();
});

test('a disabled button is faded and does nothing', () => {
  const onPress = jest.fn();
  render(
    <ThemedButton type="confirm" disabled onPress={onPress}>
      Send
    </ThemedButton>,
  );
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByRole('button')).toHaveStyle({ opacity: 0.6, minHeight: 50 });
  expect(styleOf('Send').opacity).toBe(0.6);
});

test('a button without a known type is a mistake', () => {
  jest.spyOn(console, 'error').mockImplementation();
  expect(() => render(<ThemedButton type={'toString' as never}>Send</ThemedButton>)).toThrow(
    'Unknown button type',
  );
});

test('of two looks of a text the later one in the table wins', () => {
  render(
    <>
      <ThemedText red black>
        one
      </ThemedText>
      <ThemedText disclaimer big link>
        two
      </ThemedText>
      <ThemedText reset style={{ margin: 1 }}>
        three
      </ThemedText>
    </>,
  );
  expect(styleOf('one').color).toBe('#002029');
  expect(styleOf('two')).toMatchObject({ fontSize: 16, fontStyle: 'italic', color: '#0DC5D1' });
  expect(styleOf('three')).toEqual({ margin: 1 });
});

test('an action sheet answers with what was pressed, or with its cancel', async () => {
  renderRoot('light', null);
  const request = { options: ['Copy', 'Remove', 'Cancel'], cancelIndex: 2 };
  const first = showActionSheet(request);
  const second = showActionSheet(request);
  fireEvent.press(await screen.findByText('Remove'));
  await expect(first).resolves.toBe(1);
  fireEvent.press(await screen.findByText('Cancel'));
  await expect(second).resolves.toBe(2);
});

test('a toast takes the place of the one before, which cannot hide it any more', async () => {
  renderRoot('light', null);
  const hide = showToast('Please wait');
  showToast('Sent');
  hide();
  expect(await screen.findByText('Sent')).toBeTruthy();
  expect(screen.queryByText('Please wait')).toBeNull();
  hideToast();
});

test('a search looks at every word, whatever its case and accents', () => {
  const items = ['Española', 'BSC Main Network', 'Ethereum Main Network'].map(label => ({
    key: label,
    label,
  }));
  const found = (search: string) => searchItems(items, search).map(({ label }) => label);
  expect(found('espanola')).toEqual(['Española']);
  expect(found(' network bsc')).toEqual(['BSC Main Network']);
  expect(found('')).toHaveLength(3);
});
