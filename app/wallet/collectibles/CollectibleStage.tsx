import { useSelector } from 'react-redux';
import { CollectibleMedia, type CollectibleMediaProps } from 'app/components/UI/pictures/CollectibleMedia';
import { currentIpfsGateway } from 'app/components/UI/TokenLogos/currentIpfsGateway';
import { openableLink } from './openableLink';

/** A collectible at large: its video if it has one, else its picture. Some name a video as their picture. */
export function CollectibleStage({
  collectible,
  ...media
}: Pick<CollectibleMediaProps, 'collectible' | 'style' | 'onClose'>) {
  const gateway = useSelector(currentIpfsGateway);
  const animation = openableLink(collectible.animation || collectible.image || undefined, gateway);
  return <CollectibleMedia {...media} cover renderAnimation collectible={{ ...collectible, animation }} />;
}
