import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import { StagePicture } from 'app/images/StagePicture';
import { getTcInfo, packageName } from 'app/service/texts/stages';
import { radius, space } from 'app/theme/scale';

/** The picture, name and description of a stage's package. A tap shows the whole description. */
export function StageIntro({ stage }: { stage?: number }) {
  const [isOpen, setOpen] = useState(false);
  const { tcImage, stageText: group } = getTcInfo(stage);
  return (
    <Pressable role="button" aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.row}>
      <Picture source={tcImage} width={90} radius={radius.m} fallback={<StagePicture />} />
      <View style={styles.words}>
        <ShopText kind="bodyBold">{packageName(stage)}</ShopText>
        <ShopText ink="quiet" numberOfLines={isOpen ? undefined : 2}>
          {strings(`borvik.detail${group}`)}
        </ShopText>
        {isOpen ? null : <ShopText ink="accent">{strings('borvik.more')}</ShopText>}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  words: { flex: 1, gap: space.xxs },
});
