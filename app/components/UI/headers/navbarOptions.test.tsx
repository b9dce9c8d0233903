import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { Analytics } from 'app/analytics/Analytics';
import { store } from 'app/store/store';
import { mockTheme } from 'app/theme/theme';
import * as flows from './flowNavbarOptions';
import type { HeaderOptions } from './headerControls';
import * as general from './navbarOptions';

const { colors } = mockTheme;
const log: string[] = [];
const note =
  (text: string) =>
  (...args: unknown[]) =>
    void log.push([text, ...args.map(String)].join(' '));
const navigation = {
  pop: note('pop'),
  navigate: jest.fn(),
  getParent: () => ({ pop: note('pop parent'), navigate: jest.fn() }),
};
const drawer = { current: { showDrawer: note('drawer') } };
const dispatch = note('dispatch');

const show = (options: HeaderOptions, side: 'headerLeft' | 'headerRight') => {
  const draw = options[side] as ((props: object) => ReactNode) | undefined;
  render(<Provider store={store}>{draw?.({})}</Provider>);
  return screen.queryAllByRole('button');
};

beforeEach(() => {
  log.length = 0;
  jest.spyOn(Analytics, 'trackEvent').mockImplementation(event => log.push(`event ${event.name}`) as never);
  jest
    .spyOn(Analytics, 'trackEventWithParameters')
    .mockImplementation(
      (event, params) => log.push(`event ${event.name} ${JSON.stringify(params)}`) as never,
    );
});
const settle = (ms = 20) => new Promise(resolve => setTimeout(resolve, ms));

const {
  getTransactionOptionsTitle: transaction,
  getEditableOptions: contact,
  getSendFlowTitle: send,
} = flows;
const sendEvent = 'event Cancel {"view":"amount","network":"rpc"}';
const quote = { params: { selectedQuote: 1 } };

test.each<[string, HeaderOptions, left: string[] | null, right: string[] | null]>([
  [
    'drawer',
    general.getDrawerNavbarOptions('wallet.title', false, drawer, colors),
    ['drawer', 'event Hamburger menu Tapped'],
    ['event undefined {"number_of_accounts":0}'],
  ],
  [
    'back and drawer',
    general.getNavbarOptionsWithBack('wallet.title', false, drawer, colors, navigation),
    ['pop', 'drawer', 'event Hamburger menu Tapped'],
    ['event undefined {"number_of_accounts":0}'],
  ],
  ['title', general.getNavigationOptionsTitle('T', navigation, false, colors), ['pop'], null],
  ['full-screen title', general.getNavigationOptionsTitle('T', navigation, true, colors), null, ['pop']],
  ['network', general.getNetworkNavbarOptions('LMR', false, navigation, colors), ['pop'], null],
  ['onboarding', general.getOnboardingNavbarOptions(colors, navigation), ['pop'], null],
  ['onboarding without back', general.getOnboardingNavbarOptionsNoBack(colors), null, null],
  ['new contact', contact('T', navigation, { params: { mode: 'add' } }, colors), ['pop'], null],
  ['contact', contact('T', navigation, { params: { dispatch } }, colors), ['pop'], ['dispatch']],
  ['request', flows.getPaymentRequestOptionsTitle('T', navigation, {}, colors), null, ['pop']],
  [
    'request, later',
    flows.getPaymentRequestOptionsTitle('T', navigation, { params: { dispatch } }, colors),
    ['dispatch'],
    ['pop'],
  ],
  [
    'confirmation',
    transaction('send.confirm', navigation, { name: 'Send', params: { dispatch } }, colors),
    ['dispatch edit'],
    ['pop'],
  ],
  [
    'frozen confirmation',
    transaction(
      'send.confirm',
      navigation,
      { name: 'Send', params: { dispatch, disableModeChange: true } },
      colors,
    ),
    [],
    ['pop'],
  ],
  [
    'edited approval',
    transaction('send.confirm', navigation, { params: { mode: 'edit' } }, colors),
    null,
    null,
  ],
  [
    'first step of sending',
    send('send.send_to', navigation, {}, colors),
    null,
    ['pop parent', 'event Cancel {"view":"send_to","network":""}'],
  ],
  [
    'amount to send',
    send('send.amount', navigation, { params: { providerType: 'rpc' } }, colors),
    ['pop'],
    ['pop parent', sendEvent],
  ],
  ['page', flows.getWebviewNavbar(navigation, { params: {} }, colors), ['pop'], []],
  [
    'on-ramp',
    flows.getFiatOnRampAggNavbar(navigation, undefined, colors, note('cancelled')),
    ['pop'],
    ['pop parent', 'cancelled'],
  ],
  [
    'on-ramp start',
    flows.getFiatOnRampAggNavbar(navigation, { showBack: false }, colors),
    null,
    ['pop parent'],
  ],
  ['swap with a quote', flows.getSwapsQuotesNavbar(navigation, quote, colors), ['pop'], ['pop parent']],
])('header "%s"', async (_name, options, left, right) => {
  for (const [side, expected] of [
    ['headerLeft', left],
    ['headerRight', right],
  ] as const) {
    const buttons = show(options, side);
    expect(buttons).toHaveLength(expected ? 1 : 0);
    if (!expected) continue;
    log.length = 0;
    fireEvent.press(buttons[0]);
    await settle();
    expect(log).toEqual(expected);
  }
});
