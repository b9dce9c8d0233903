import { fireEvent, render, screen } from '@testing-library/react-native';
import { alert, AlertHost, confirm, dismissAlerts, prompt } from './alert';
import { pressAlert, shownAlerts } from './testing/alerts';

test('an alert shows every button, and goes with the press', () => {
  const buttons = ['One', 'Two', 'Three', 'Four'].map(text => ({ text }));
  alert('Many', undefined, buttons);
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

test('a prompt that the lock takes away leaves nobody waiting', async () => {
  const answer = prompt('Password', undefined, { ok: 'OK', cancel: 'Cancel' });
  dismissAlerts();
  expect(await answer).toBeNull();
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
