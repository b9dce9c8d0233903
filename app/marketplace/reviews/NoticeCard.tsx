import { Pressable, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { ShopText } from 'app/components/shop/ShopText';
import { Chevron } from 'app/components/UI/menus/Chevron';
import { Picture } from 'app/components/UI/pictures/Picture';
import type { ReviewNotice } from 'app/service/records/community';
import { radius, space } from 'app/theme/scale';
import { IconDisc } from '../tiles/IconDisc';
import { tileLook } from '../tiles/tileLook';
import { describeNotice } from './describeNotice';

const inks = { refused: 'price', approved: 'accent', other: 'text' } as const;

export function NoticeCard({ notice, onOpen }: { notice: ReviewNotice; onOpen(): void }) {
  const { outcome, picture, title, text, time } = describeNotice(notice);
  const card = (
    <Card testID="review-notice" style={tileLook.row}>
      {picture ? (
        <Picture source={picture} width={64} radius={radius.m} />
      ) : (
        <IconDisc name={outcome === 'approved' ? 'shield-check' : 'bell'} size={64} />
      )}
      <View style={[tileLook.rest, { gap: space.xs }]}>
        <ShopText kind="smallBold" ink={inks[outcome]} numberOfLines={2}>
          {title}
        </ShopText>
        {text ? <ShopText numberOfLines={outcome === 'refused' ? 3 : undefined}>{text}</ShopText> : null}
        {time ? (
          <ShopText kind="caption" ink="quiet">
            {time}
          </ShopText>
        ) : null}
      </View>
      {outcome === 'approved' ? <Chevron /> : null}
    </Card>
  );
  if (outcome !== 'approved') return card;
  return (
    <Pressable role="button" onPress={onOpen}>
      {card}
    </Pressable>
  );
}
