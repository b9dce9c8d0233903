import { lightColors } from 'app/theme/palettes';

export const lightPicture = {
  teal: lightColors.primary.default,
  blue: lightColors.primary.alternative,
  /** From the one to the other goes the brand's own gradient. */
  sky: '#1AD0DC',
  skyShade: '#0474A6',
  ink: lightColors.text.default,
  /** The one warm accent, its shaded side, and its light. */
  warm: '#FF9142',
  warmShade: '#F47A26',
  sun: '#FFC878',
  sunShade: '#F9B257',
  sunTint: '#FFE8CB',
  /** Ground behind a scene, near and far. */
  mist: '#E1F5F8',
  mistShade: '#BEE8EE',
  paper: '#FFFFFF',
  paperShade: '#CFEAF0',
  /** Writing and rules on paper. */
  rule: '#A9D5DD',
  /** Dark shapes that stand before the ground. */
  crest: '#073042',
  water: '#055C8C',
  reed: '#1596AE',
};

export type PictureColors = typeof lightPicture;

export const darkPicture: PictureColors = {
  ...lightPicture,
  teal: '#17C3D2',
  blue: '#0A6FB4',
  mist: '#33505C',
  mistShade: '#41677A',
  paper: '#F1F9FA',
  paperShade: '#C9E3E8',
  sunTint: '#5A4B3C',
  crest: '#0A1E29',
};
