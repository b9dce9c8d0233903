import { Fragment } from 'react';
import { ShopText } from 'app/components/shop/ShopText';
import { Strip } from 'app/components/shop/Strip';
import type { PackageGroup, ServicePackage } from 'app/service/records/catalogue';
import { packageText } from 'app/service/records/recordLanguage';
import { Placeholder } from './Placeholder';
import { ShopTile, type ShopTileProps } from './ShopTile';

interface PackageGroupsProps {
  groups?: PackageGroup[];
  /** What a package costs here, and where its tile leads. */
  offer(
    item: ServicePackage,
    group: PackageGroup,
  ): Pick<ShopTileProps, 'price' | 'coin' | 'onPress' | 'onBuy'>;
}

/** The marketplace's own packages: a strip of tiles for each group. */
export function PackageGroups({ groups, offer }: PackageGroupsProps) {
  if (!groups) return <Placeholder />;
  return groups.map((group, place) => (
    <Fragment key={place}>
      <ShopText role="heading" kind="bodyBold">
        {packageText(group, 'name')}
      </ShopText>
      <Strip>
        {group.detail?.map((item, index) => (
          <ShopTile
            key={index}
            inStrip
            picture={item.tcImage}
            ribbon={packageText(item, 'combo')}
            name={packageText(item, 'name')}
            {...offer(item, group)}
          />
        ))}
      </Strip>
    </Fragment>
  ));
}
