import type { StyleProp, ViewStyle } from 'react-native';
import { settings } from 'app/buildSettings';
import { getHost, isWebAddress } from 'app/engine/browserInput';
import { Picture } from './Picture';

interface SiteFaviconProps {
  /** The page's address, or its host. */
  url: string;
  /** Address of the page's own icon. Without one, the icon service is asked. */
  icon?: string;
  /** Gives the letter that stands in for a missing icon; without one the host does. */
  title?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** The round icon of a site, or a letter in its place. */
export function SiteFavicon({ url, icon, title, size = 54, style }: SiteFaviconProps) {
  const host = getHost(url);
  const fromService = host && `${settings.iconsUrl}/${host}/64`;
  return (
    <Picture
      testID="site-icon"
      source={isWebAddress(icon) ? icon : fromService}
      width={size}
      radius={size / 2}
      fallback={(typeof title === 'string' && title.trim()) || host}
      style={style}
    />
  );
}
