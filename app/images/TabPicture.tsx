/*
 * Chooses the icon of a tab by its name. One name gets a gradient tile with a plus, drawn right
 * here; the others are looked up in a table of paths and handed to DuotonePicture with an ink and,
 * when selected, a fill.
 */
import { View } from 'react-native';
import { Path, Rect, Svg } from 'react-native-svg';
import { Shade, usePicture } from './drawing';
import { DuotonePicture, type Duotone } from './DuotonePicture';

/**
 * Keys are the names that reach TabPicture, so renaming a tab means renaming its key here too. The
 * tile with the plus has no entry, because it returns before the lookup.
 */
const drawings: Record<string, Duotone> = {
  Home: [
    'M5.500 9V18a2 2 0 0 0 2 2h9a2 2 0 0 0 2-2V9L13.300 4.500a2 2 0 0 0-2.600 0z',
    'M3.500 10.700L5.500 9M20.500 10.700L18.500 9M9.700 20v-4.200a2.300 2.300 0 0 1 4.600 0V20',
  ],
  NFTMarket: [
    'M12 20.200C6 16.300 3.200 12.900 3.200 9.200a4.700 4.700 0 0 1 8.800-2.300a4.700 4.700 0 0 1 8.800 2.300c0 3.700-2.800 7.100-8.800 11z',
    'M12 9.700v5M9.500 12.200h5',
  ],
  KeldaShequ: [
    'M12 3.900c4.900 0 8.700 3.300 8.700 7.600s-3.800 7.600-8.700 7.600c-1.100 0-2.100-.2-3-.5l-4 1.700l.7-3.500c-1.500-1.400-2.400-3.200-2.400-5.300c0-4.300 3.800-7.600 8.700-7.600z',
    'M8.600 12c.8 1.500 2 2.200 3.400 2.200s2.600-.7 3.400-2.200',
  ],
  KeldaMe: [
    'M12 12.200a4.100 4.100 0 1 0 0-8.200a4.100 4.100 0 0 0 0 8.200zM4.500 20c.6-3.300 3.700-5 7.500-5s6.900 1.700 7.500 5z',
    '',
  ],
};

/** What a tab shows above its label. */
export function TabPicture({ name, selected }: { name: string; selected: boolean }) {
  // Stays above the early return, since hooks must run in the same order on each render, though
  // just the tile uses the result.
  const { colors, id } = usePicture();
  // This tile looks the same whether selected or not. The offset of 10 moves it down without
  // taking room from its neighbours in the layout.
  if (name === 'KeldaCreate')
    return (
      <View style={{ top: 10 }}>
        <Svg width={30} height={30} viewBox="0 0 30 30">
          <Shade id={id} from={colors.sky} to={colors.skyShade} />
          <Rect width={30} height={30} rx={11} fill={`url(#${id})`} />
          <Path d="M15 9v12M9 15h12" stroke="#FFFFFF" strokeWidth={2.4} strokeLinecap="round" />
        </Svg>
      </View>
    );
  const ink = selected ? '#0382F9' : '#B2B8BF';
  // The fill goes along just for the selected tab, in the same colour as the ink.
  return <DuotonePicture drawing={drawings[name]} ink={ink} fill={selected ? ink : undefined} />;
}
