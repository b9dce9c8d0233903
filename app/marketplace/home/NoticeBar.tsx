import { useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { contentText } from 'app/service/records/recordLanguage';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space, touchTarget } from 'app/theme/scale';
import { loadNotices, openContent } from './content';
import { MarqueeText } from './MarqueeText';

/** One notice at a time: each load shows the next. */
export function NoticeBar() {
  const colors = useMarketColors();
  const turn = useRef(0);
  const { data: notice } = useRemote(
    ['notice'],
    async () => {
      const notices = await loadNotices();
      return notices?.length ? notices[turn.current++ % notices.length] : null;
    },
    { every: REFRESH_INTERVAL },
  );
  if (!notice) return null;
  return (
    <Pressable
      testID="notice-bar"
      role="link"
      onPress={() => openContent(notice)}
      style={[styles.bar, { backgroundColor: colors.tint }]}
    >
      <Icon name="bell" size={18} color={colors.accent} />
      <View style={[styles.divider, { backgroundColor: colors.accent }]} />
      <MarqueeText marqueeOnStart={false}>{contentText(notice, 'title')}</MarqueeText>
      <Icon name="chevron-right" size={18} color={colors.accent} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: touchTarget,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
  },
  divider: { width: 1, height: 16, opacity: 0.25 },
});
