/*
 * Holds the draft of a post and hands it in. Two separate upload sets exist side by side, and
 * `kind` only chooses which of them is shown, checked and sent. Publishing keeps a strict order:
 * sign-in, check of the draft, request, report of the outcome, and only then the emptying of the
 * form. `handIn` gets both the request and a way to look the post up among the user's own.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sendEvent } from 'app/appEvents';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { useBusySign } from 'app/components/shop/useBusySign';
import { Radio } from 'app/components/UI/inputs/Radio';
import { TextField } from 'app/components/UI/inputs/TextField';
import { showToast } from 'app/components/UI/sheets/Toast';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { checkSignedIn } from 'app/service/checkSignedIn';
import type { PostRecord } from 'app/service/records/community';
import { ServiceApi } from 'app/service/ServiceApi';
import { UploadSlot } from 'app/service/uploads/UploadSlot';
import { useUploads } from 'app/service/uploads/useUploads';
import { useHandIn } from 'app/service/useHandIn';
import { space } from 'app/theme/scale';
import { tellOutcome } from '../tellOutcome';
import { findDraftFault } from './findDraftFault';
import { ImageUploader, THUMBNAIL } from './ImageUploader';

/**
 * `as const` keeps each kind a literal type; as plain strings they would not be accepted by
 * `setKind`.
 */
const KINDS = [
  { kind: 'photo', label: 'shequ.picture' },
  { kind: 'video', label: 'shequ.video' },
] as const;

type Draft = Required<Pick<PostRecord, 'title' | 'content' | 'images'>>;

/** Whether the user has published this post. Every upload has an address of its own. */
async function isPublished({ title, content, images }: Draft): Promise<boolean | undefined> {
  // Without data or a list of posts the result is `undefined`, which differs from `false`: a list
  // came, and the post is not in it.
  const { data } = await ServiceApi.getUserInfo();
  // The images must match in order too: two addresses `a` and `b` compare as `a,b`. A post without
  // an image list matches no draft, not even one without images.
  return data?.posts?.some(
    post => post.title === title && post.content === content && post.images?.join() === images.join(),
  );
}

/** The middle tab: a new post with pictures or with one video. Each kind keeps its files while the other is shown. */
export function PostEditor({ navigation }: ScreenProps) {
  const [kind, setKind] = useState<'photo' | 'video'>('photo');
  const [title, setTitle] = useState('');
  const [content, setContent] = useState('');
  const [wasVideoRemoved, setVideoRemoved] = useState(false);
  const photos = useUploads('/post', { quality: 0.7 });
  const videos = useUploads('/post', { kind: 'video' });
  const [busy, run] = useBusySign();
  const handIn = useHandIn();
  const media = kind === 'photo' ? photos : videos;
  // Only the first slot is used. While it is filled, the tile below gets no `pick`, so the video
  // has to be removed before another can be chosen.
  const video = videos.slots.at(0);

  function removeVideo() {
    videos.clear();
    // Empty slots alone look the same as never having chosen a video; the flag keeps the
    // difference for the check of the draft.
    setVideoRemoved(true);
  }

  /** What was typed meanwhile stays. */
  function empty() {
    // `title` is the value from the render in which publishing began, `typed` the current one. If
    // "Hello" was sent and the field now reads "Hello again", it stays; if it still reads "Hello",
    // it is emptied.
    setTitle(typed => (typed === title ? '' : typed));
    setContent(typed => (typed === content ? '' : typed));
    setVideoRemoved(false);
    photos.clear();
    videos.clear();
  }

  const publish = () =>
    run(async say => {
      if (!(await checkSignedIn())) return;
      // The flag stays set after a new video is chosen, so `!video` is needed to tell that the
      // place is still empty.
      const isCleared = kind === 'video' && wasVideoRemoved && !video;
      const fault = findDraftFault({ title, content, media, isCleared });
      if (fault) return showToast(fault, { duration: 2000 });
      say(strings('shequ.publishing'));
      // One object serves both the request and the later search, so the comparison uses the
      // trimmed texts that were sent. The addresses of either kind travel in `images`.
      const draft = { title: title.trim(), content: content.trim(), images: media.urls };
      const outcome = await handIn({
        send: () => ServiceApi.upArticle({ type: 1, ...draft, video: '' }),
        isThere: () => isPublished(draft),
      });
      // Leaving here keeps the texts and files, so the user can try again without entering them
      // anew.
      if (!tellOutcome(outcome)) return;
      sendEvent('update_article');
      empty();
      // The tab bar stays open meanwhile, and whoever has gone elsewhere is left there.
      if (navigation.isFocused()) navigation.navigate('KeldaShequ');
    });

  return (
    <MarketPage
      testID="post-editor"
      title={strings('tabbar.create')}
      back={false}
      busy={busy}
      footer={<ShopButton label={strings('shequ.public')} onPress={() => void publish()} />}
    >
      <Card style={styles.media}>
        <View role="radiogroup" style={styles.kinds}>
          <ShopText kind="smallBold" style={styles.label}>{`${strings('shequ.type')}:`}</ShopText>
          {KINDS.map(one => (
            <Radio
              key={one.kind}
              accessibilityLabel={strings(one.label)}
              label={<ShopText>{strings(one.label)}</ShopText>}
              selected={kind === one.kind}
              onPress={() => setKind(one.kind)}
              style={styles.radio}
            />
          ))}
        </View>
        {kind === 'photo' ? (
          <ImageUploader uploads={photos} maxImages={6} />
        ) : (
          <UploadSlot
            slot={video ? { ...video, pick: undefined, remove: removeVideo } : { pick: videos.pickOnly }}
            label={strings('shequ.choosevideo')}
            width={THUMBNAIL}
          />
        )}
      </Card>
      <TextField
        testID="post-title"
        placeholder={strings('shequ.placeholder1')}
        value={title}
        onChangeText={setTitle}
      />
      <TextField
        testID="post-content"
        multiline
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        placeholder={strings('shequ.placeholder2')}
        value={content}
        onChangeText={setContent}
        style={styles.content}
      />
    </MarketPage>
  );
}

/**
 * The label takes the free room in its row and so pushes the radio buttons to the far end; they
 * wrap to a new line when the translated words are too long.
 */
const styles = StyleSheet.create({
  media: { paddingTop: space.s, gap: space.s },
  kinds: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.m },
  label: { flexGrow: 1 },
  radio: { gap: 6 },
  content: { height: 300 },
});
