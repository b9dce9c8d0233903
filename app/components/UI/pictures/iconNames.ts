import { lineIcons } from './lineIcons';

type Drawing = keyof typeof lineIcons;

/** Other names that screens use for one and the same drawing. */
const aliases = {
  add: 'plus',
  'alert-circle': 'circle-alert',
  'arrow-back': 'arrow-left',
  'arrow-forward': 'arrow-right',
  'arrow-top-right': 'arrow-up-right',
  checkmark: 'check',
  done: 'check',
  'checkmark-circle': 'circle-check',
  'check-circle': 'circle-check',
  'chevron-back': 'chevron-left',
  'angle-left': 'chevron-left',
  'chevron-forward': 'chevron-right',
  'angle-right': 'chevron-right',
  'caret-down': 'chevron-down',
  close: 'x',
  'close-circle': 'circle-x',
  'face-recognition': 'scan-face',
  iris: 'scan-eye',
  'finger-print': 'fingerprint-pattern',
  information: 'info',
  'information-circle': 'info',
  'info-circle': 'info',
  'lock-closed': 'lock',
  sync: 'refresh-cw',
  refresh: 'rotate-cw',
  share: 'share-2',
  'share-variant': 'share-2',
  'share-google': 'share-2',
  account: 'circle-user',
  'account-details': 'id-card',
  logout: 'log-out',
  'keyboard-tab': 'arrow-right-to-line',
  card: 'credit-card',
  bank: 'landmark',
  loading: 'loader-circle',
  time: 'clock',
  edit: 'pencil',
  qrcode: 'qr-code',
  earth: 'globe',
  warning: 'triangle-alert',
  alert: 'triangle-alert',
  'exclamation-triangle': 'triangle-alert',
  key: 'key-round',
  email: 'mail',
  'phone-portrait': 'smartphone',
  location: 'map-pin',
  open: 'external-link',
  remove: 'minus',
  home: 'house',
  'volume-high': 'volume-2',
  'volume-mute': 'volume-x',
  contract: 'minimize',
  'swap-vertical': 'arrow-up-down',
} satisfies Record<string, Drawing>;

type PlainName = Drawing | keyof typeof aliases;

/** A name without a drawing does not compile: `npm run icon -- NAME` adds one. */
export type IconName = `${'' | 'ios-' | 'md-'}${PlainName}${'' | '-outline'}`;

/** The line drawing of an icon. What only differs in its system or in being an outline is the same drawing. */
export function strokesOf(name: IconName): string {
  const plain = name.replace(/^(ios|md)-|-outline$/g, '');
  return lineIcons[(aliases as Record<string, Drawing>)[plain] ?? plain];
}
