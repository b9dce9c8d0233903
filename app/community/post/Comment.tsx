import { Pressable, StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import type { CommentRecord } from 'app/service/records/community';
import { writtenTimeText } from 'app/service/texts/dateTimeText';
import { space } from 'app/theme/scale';
import { Avatar } from '../posts/Avatar';

const AVATAR = 33;

export const Comment = ({ comment, onAuthor }: { comment: CommentRecord; onAuthor(): void }) => (
  <View testID="comment" style={styles.comment}>
    <Pressable role="button" onPress={onAuthor} style={styles.author}>
      <Avatar source={comment.authorImg} size={AVATAR} />
      <ShopText kind="smallBold" numberOfLines={1} style={styles.name}>
        {comment.authorName}
      </ShopText>
      <ShopText kind="caption" ink="quiet">
        {writtenTimeText(comment.createTime)}
      </ShopText>
    </Pressable>
    <ShopText selectable style={styles.text}>
      {comment.content}
    </ShopText>
  </View>
);

const styles = StyleSheet.create({
  // Clips stacked combining marks, which could otherwise draw over neighbouring comments.
  comment: { overflow: 'hidden' },
  author: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flex: 1 },
  text: { marginLeft: AVATAR + space.s },
});
