import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { Card } from 'app/components/shop/Card';
import { LoadFailure } from 'app/components/shop/LoadFailure';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { useBusySign } from 'app/components/shop/useBusySign';
import { showToast } from 'app/components/UI/sheets/Toast';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { readLoginData } from 'app/service/accountSession';
import { checkSignedIn } from 'app/service/checkSignedIn';
import type { CommentRecord, PostRecord } from 'app/service/records/community';
import { useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { writtenTimeText } from 'app/service/texts/dateTimeText';
import { useHandIn } from 'app/service/useHandIn';
import { space } from 'app/theme/scale';
import { AboveKeyboard } from 'platform/keyboard';
import { PiecedLine } from '../posts/PiecedLine';
import { openAuthor } from '../posts/postLinks';
import { tellOutcome } from '../tellOutcome';
import { Comment } from './Comment';
import { CommentBar } from './CommentBar';
import { PostMedia } from './PostMedia';
import { usePictureSizes } from './usePictureSizes';

/** One post with its comments. */
export function PostPage({ navigation, route }: ScreenProps<'ArticleDetail'>) {
  const { postId, authorName = '', images = [] } = route.params.item;
  const post = useRemote(['post', postId], async () => (await ServiceApi.getPostDetails(postId)).data);
  const comments = useRemote(['comments', postId], async () => (await ServiceApi.getComment(postId)).data);
  // Measured while the post is still on its way, so that the pictures have their room when it comes.
  const sizes = usePictureSizes(images);
  const [text, setText] = useState('');
  const [busy, run] = useBusySign();
  const handIn = useHandIn();
  const isLoading = post.isLoading || comments.isLoading;
  const hasFailed = !isLoading && !(post.data && comments.data);

  const send = () =>
    run(async say => {
      if (!(await checkSignedIn())) return;
      const content = text.trim();
      if (!content) return showToast(strings('shequ.detail1'), { duration: 2000 });
      say(strings('shequ.publishing'));
      const author = (await readLoginData())?.data?.userId;
      const countOwn = (all: CommentRecord[] = []) =>
        all.filter(one => one.content === content && String(one.authorId) === String(author)).length;
      const outcome = await handIn({
        send: () => ServiceApi.putComment({ content, reply_post_id: postId }),
        async isThere() {
          const { data } = await ServiceApi.getComment(postId);
          return data && countOwn(data) > countOwn(comments.data);
        },
      });
      if (!tellOutcome(outcome)) return;
      // What was typed meanwhile stays.
      setText(typed => (typed === text ? '' : typed));
      say(strings('notes.waiting'));
      await comments.refresh();
    });

  return (
    <AboveKeyboard inset={useBottomRoom()} style={styles.fill}>
      <MarketPage
        testID="post-page"
        title={authorName}
        scroll={false}
        busy={busy ?? (isLoading && strings('notes.waiting'))}
        footer={<CommentBar text={text} onChange={setText} onSend={() => void send()} />}
      >
        <ScrollView keyboardShouldPersistTaps="handled">
          {post.data ? <PostMedia files={images} sizes={sizes} /> : null}
          <View style={styles.column}>
            {post.data ? <PostText post={post.data} /> : null}
            {hasFailed ? (
              <LoadFailure retry={() => Promise.all([post.refresh(), comments.refresh()])} />
            ) : null}
            {comments.data ? (
              <Card testID="comments" style={styles.comments}>
                <PiecedLine
                  pieces={[strings('shequ.detail3'), String(comments.data.length), strings('shequ.detail4')]}
                />
                {comments.data.map((comment, index) => (
                  <Comment key={index} comment={comment} onAuthor={() => openAuthor(navigation, comment)} />
                ))}
              </Card>
            ) : null}
          </View>
        </ScrollView>
      </MarketPage>
    </AboveKeyboard>
  );
}

const PostText = ({ post }: { post: PostRecord }) => (
  <Card style={styles.text}>
    <ShopText selectable role="heading" kind="heading">
      {post.title}
    </ShopText>
    <ShopText selectable kind="body">
      {post.content}
    </ShopText>
    <ShopText kind="caption" ink="quiet">
      {writtenTimeText(post.createTime)}
    </ShopText>
  </Card>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { padding: space.l, gap: space.l },
  text: { gap: space.s, overflow: 'hidden' },
  comments: { gap: space.l },
});
