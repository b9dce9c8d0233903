/*
 * Draws a round picture, rounding by half the size, with PersonPicture as the fallback.
 */
import { Picture } from 'app/components/UI/pictures/Picture';
import { PersonPicture } from 'app/images/PersonPicture';

export const Avatar = ({ source, size }: { source?: string; size: number }) => (
  <Picture source={source} width={size} radius={size / 2} fallback={<PersonPicture size={size} />} />
);
