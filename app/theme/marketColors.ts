import { darkColors, lightColors } from './palettes';
import { useTheme } from './theme';

const light = {
  /** The title bar and large panels, the same in both themes. */
  brand: '#01A2AE',
  /** Filled buttons and chips: dark enough to carry small white text. */
  fill: '#00808B',
  onFill: '#FFFFFF',
  /** The brand's colour as text or line on a page or a card. */
  accent: '#007A85',
  /** A faint ground in the brand's colour. */
  tint: '#E2F4F5',
  page: lightColors.background.default,
  card: lightColors.background.alternative,
  /** A ground that lies deeper than a card: tracks, and what cannot be pressed. */
  well: '#E7EBEC',
  line: '#E3E8EA',
  text: lightColors.text.default,
  quiet: lightColors.text.muted,
  price: '#C2362B',
  /** Tags, and the button that spends money. */
  warm: '#C9500F',
};

export type MarketColors = typeof light;

const dark: MarketColors = {
  ...light,
  accent: '#56D4DE',
  tint: '#213F44',
  page: darkColors.background.default,
  card: darkColors.background.alternative,
  well: '#1B1D20',
  line: '#41464D',
  text: darkColors.text.default,
  quiet: darkColors.text.muted,
  price: '#FF9087',
};

/** The colours of the marketplace's pages. */
export const useMarketColors = (): MarketColors => (useTheme().themeAppearance === 'dark' ? dark : light);
