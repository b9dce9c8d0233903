import { View, type StyleProp, type ViewStyle } from 'react-native';
import { ScreenScaler } from 'app/components/UI/layout/ScreenScaler';

interface SeedPhraseVideoProps {
  style?: StyleProp<ViewStyle>;
  onClose?: () => void;
}

/** An empty placeholder with the size of the video about recovery phrases. */
export const SeedPhraseVideo = (_: SeedPhraseVideoProps) => (
  <View style={{ width: '100%', height: ScreenScaler.scale(240) }} />
);
