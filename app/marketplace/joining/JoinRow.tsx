import { Pressable } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { ShopText } from 'app/components/shop/ShopText';
import { Chevron } from 'app/components/UI/menus/Chevron';
import type { IconName } from 'app/components/UI/pictures/iconNames';
import { IconDisc } from '../tiles/IconDisc';
import { tileLook } from '../tiles/tileLook';

interface JoinRowProps {
  label: string;
  icon?: IconName;
  /** What has been chosen, for a row that opens a choice. */
  value?: string;
  onPress(): void;
}

export const JoinRow = ({ label, icon, value, onPress }: JoinRowProps) => (
  <Pressable role="button" onPress={onPress}>
    <Card style={tileLook.row}>
      {icon ? <IconDisc name={icon} /> : null}
      <ShopText kind="bodyBold" style={tileLook.rest}>
        {label}
      </ShopText>
      {value ? (
        <ShopText kind="body" ink="accent">
          {value}
        </ShopText>
      ) : null}
      <Chevron />
    </Card>
  </Pressable>
);
