interface ToneShades {
  default: string;
  alternative: string;
  muted: string;
  inverse: string;
  disabled: string;
}

export interface ThemeColors {
  background: { default: string; alternative: string };
  text: { default: string; alternative: string; muted: string };
  icon: { default: string; alternative: string; muted: string };
  border: { default: string; muted: string };
  overlay: { default: string; inverse: string; alternative: string };
  primary: ToneShades;
  secondary: ToneShades;
  error: ToneShades;
  warning: ToneShades;
  success: ToneShades;
  info: ToneShades;
}

/** A tone with its faint and half-strength forms, which are the same colour with less ink. */
const tone = (color: string, alternative: string, inverse = '#FCFCFC', ink = color): ToneShades => ({
  default: color,
  alternative,
  muted: `${ink}19`,
  inverse,
  disabled: `${ink}80`,
});

export const lightColors: ThemeColors = {
  background: { default: '#F5F5F5', alternative: '#FFFFFF' },
  text: { default: '#002029', alternative: '#46585F', muted: '#5F7077' },
  icon: { default: '#002029', alternative: '#5F7077', muted: '#A3AFB4' },
  border: { default: '#838F95', muted: '#B5B5B5' },
  overlay: { default: '#00000099', inverse: '#FCFCFC', alternative: '#12262C' },
  primary: tone('#0DC5D1', '#0260A4', '#FCFCFC', '#037DD6'),
  secondary: tone('#B84A08', '#8F3A05'),
  error: tone('#D73A49', '#B02533'),
  warning: tone('#F66A0A', '#B84B02'),
  success: tone('#28A745', '#1B7A31'),
  info: tone('#037DD6', '#0260A4'),
};

export const darkColors: ThemeColors = {
  background: { default: '#24272A', alternative: '#30343A' },
  text: { default: '#FFFFFF', alternative: '#D3D8DD', muted: '#A4ADB6' },
  icon: { default: '#FFFFFF', alternative: '#B9C1C9', muted: '#79828C' },
  border: { default: '#838D97', muted: '#474D55' },
  overlay: { default: '#00000099', inverse: '#FCFCFC', alternative: '#0F1113' },
  primary: tone('#1098FC', '#5CB8FD'),
  secondary: tone('#F8934F', '#FAB384'),
  error: tone('#D73A49', '#EB7C87'),
  warning: tone('#FFD33D', '#FFE07A', '#141618'),
  success: tone('#28A745', '#5BD177'),
  info: tone('#1098FC', '#5CB8FD'),
};
