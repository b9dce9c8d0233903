import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import { Picture } from 'app/components/UI/pictures/Picture';
import { Spinner } from 'app/components/UI/status/Spinner';
import { strings } from 'app/i18n/strings';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { PickedFile } from 'platform/pickFiles';
import { VideoView } from 'platform/video';
import type { Slot } from './useUploads';

interface UploadSlotProps {
  slot: Slot;
  /** What a screen reader says. */
  label: string;
  width?: number | '100%';
  height?: number;
  round?: boolean;
  /** Stands in the empty box in place of the plus. */
  placeholder?: ReactNode;
  testID?: string;
}

const Preview = ({ file: { uri, type } }: { file: PickedFile }) =>
  type.startsWith('video/') ? (
    <VideoView source={{ uri }} paused muted fit="cover" style={styles.video} />
  ) : (
    <Picture source={{ uri }} width="100%" fadeIn={false} />
  );

/** A box that asks for a file, then shows it and how its upload stands. A press on a failed one sends it again. */
export function UploadSlot({
  slot,
  label,
  width = 70,
  height,
  round,
  placeholder,
  testID = 'upload-slot',
}: UploadSlotProps) {
  const colors = useMarketColors();
  const { overlay, error } = useTheme().colors;
  const { upload, remove } = slot;
  const hasFailed = upload?.state === 'failed';
  const onPress = hasFailed ? slot.retry : slot.pick;
  const veil = [StyleSheet.absoluteFill, styles.centered, { backgroundColor: overlay.default }];

  return (
    <View testID={testID} style={{ width, height: height ?? width }}>
      <Pressable
        role="button"
        aria-label={hasFailed ? `${label}: ${strings('shequ.upload_failed')}` : label}
        disabled={!onPress}
        onPress={onPress}
        style={[
          styles.box,
          styles.centered,
          { borderRadius: round ? radius.pill : radius.m, backgroundColor: colors.well },
        ]}
      >
        {upload ? (
          <Preview file={upload.file} />
        ) : (
          (placeholder ?? <Icon name="plus" size={32} color={colors.quiet} />)
        )}
        {upload?.state === 'sending' ? (
          <View testID="upload-sending" style={veil}>
            <Spinner color={overlay.inverse} />
          </View>
        ) : null}
        {hasFailed ? (
          <View testID="upload-failed" style={veil}>
            <Icon name="rotate-cw" size={20} color={overlay.inverse} />
            <ShopText kind="caption" ink="onFill" numberOfLines={1}>
              {strings('borvik.retry')}
            </ShopText>
          </View>
        ) : null}
      </Pressable>
      {upload && remove ? (
        <Pressable
          role="button"
          aria-label={strings('shequ.edit3')}
          hitSlop={space.m}
          onPress={remove}
          style={[
            styles.remove,
            styles.centered,
            { backgroundColor: error.default, borderColor: colors.card },
          ]}
        >
          <Icon name="x" size={14} color={error.inverse} />
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden' },
  centered: { alignItems: 'center', justifyContent: 'center' },
  video: { width: '100%', height: '100%', pointerEvents: 'none' },
  remove: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 26,
    height: 26,
    borderRadius: 13,
    borderWidth: 2,
  },
});
