import { fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { alert, AlertHost, confirm, prompt } from './alert';
import { pressAlert, shownAlerts } from './testing/alerts';

test('the phone shows its own alert with up to three buttons, and ours with more', () => {
  const buttons = ['One', 'Two', 'Three', 'Four'].map(text => ({ text }));
  alert('Few', 'message', buttons.slice(0, 3));
  expect(Alert.alert).toHaveBeenCalledWith('Few', 'message', buttons.slice(0, 3), {});
  alert('Many', undefined, buttons);
  expect(Alert.alert).toHaveBeenCalledTimes(1);
  render(<AlertHost />);
  expect(screen.getByText('Many')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Four' }));
  expect(screen.queryByText('Many')).toBeNull();
});

test('a question is answered by its buttons', async () => {
  const answer = confirm('Sure?', undefined, { ok: 'Yes', cancel: 'No' });
  await pressAlert('Yes');
  expect(await answer).toBe(true);
  expect(shownAlerts()).toEqual([]);
});

test('prompts wait for each other and give back what was typed', async () => {
  const first = prompt('Name', 'New name', { ok: 'OK', cancel: 'Cancel', initial: 'old' });
  const second = prompt('Password', undefined, { ok: 'OK', cancel: 'Cancel', secure: true });
  render(<AlertHost />);
  expect(screen.queryByText('Password')).toBeNull();
  fireEvent.changeText(screen.getByDisplayValue('old'), 'new');
  fireEvent.press(screen.getByRole('button', { name: 'OK' }));
  expect(await first).toBe('new');
  expect(screen.getByDisplayValue('').props.secureTextEntry).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  expect(await second).toBeNull();
});
