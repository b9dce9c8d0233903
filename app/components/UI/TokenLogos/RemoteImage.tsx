import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { throughGateway } from 'kit/controllers/collectibleMetadata';
import { Picture, type PictureProps } from '../pictures/Picture';
import { ComponentErrorBoundary } from './ComponentErrorBoundary';
import { currentIpfsGateway } from './currentIpfsGateway';

interface RemoteImageProps extends Pick<
  PictureProps,
  'fadeIn' | 'fallback' | 'onError' | 'accessibilityLabel' | 'testID'
> {
  source: { uri?: string } | number;
  /** Gives the size; without one the picture fills its parent. */
  style?: StyleProp<ViewStyle>;
  /** The ground on which the picture appears. */
  placeholderStyle?: StyleProp<ViewStyle>;
  resizeMode?: 'cover' | 'contain' | 'stretch';
}

/** A picture or an SVG document from the web or from IPFS. The picture view tells the two apart by their content. */
export function RemoteImage({
  source,
  style,
  placeholderStyle,
  resizeMode = 'cover',
  fadeIn = false,
  ...picture
}: RemoteImageProps) {
  const gateway = useSelector(currentIpfsGateway);
  const { width } = StyleSheet.flatten(style) ?? {};
  return (
    <ComponentErrorBoundary componentLabel="RemoteImage-SVG" onError={picture.onError}>
      <Picture
        {...picture}
        source={typeof source === 'number' ? source : source.uri && throughGateway(source.uri, gateway)}
        width={typeof width === 'number' ? width : '100%'}
        height="100%"
        fit={resizeMode === 'stretch' ? 'fill' : resizeMode}
        fadeIn={fadeIn}
        style={[placeholderStyle, style]}
      />
    </ComponentErrorBoundary>
  );
}
