import { Dimensions, PixelRatio } from 'react-native';

const IPHONE_6_WIDTH = 375;
const IPHONE_6_HEIGHT = 667;

/** The screens that sizes were drawn for: width and height. */
const models: Record<number, readonly [number, number] | undefined> = { 1: [375, 812], 2: [414, 896] };

interface ScaleOptions {
  /** Damps the change: 1 follows the screen, 0 changes nothing. */
  factor?: number;
  scaleVertical?: boolean;
  /** Lets sizes grow on screens that are larger than the model. */
  scaleUp?: boolean;
  /** In place of the screen's own side. */
  baseSize?: number;
  baseModel?: number;
}

/** Brings a size that was drawn for one phone to the present one, whichever way it is held. */
export const ScreenScaler = {
  IPHONE_6_WIDTH,
  IPHONE_6_HEIGHT,

  scale(size: number, options: ScaleOptions = {}): number {
    const { factor = 1, scaleVertical = false, scaleUp = false, baseSize, baseModel = 0 } = options;
    const [modelWidth, modelHeight] = models[baseModel] ?? [IPHONE_6_WIDTH, IPHONE_6_HEIGHT];
    const { width, height } = Dimensions.get('window');
    const side = scaleVertical ? Math.max(width, height) : Math.min(width, height);
    const scaled = ((baseSize || side) / (scaleVertical ? modelHeight : modelWidth)) * size;
    if (scaled > size && !scaleUp) return size;
    return PixelRatio.roundToNearestPixel(size + (scaled - size) * factor);
  },

  scaleVertical: (size: number, options?: ScaleOptions): number =>
    ScreenScaler.scale(size, { scaleVertical: true, ...options }),
};
