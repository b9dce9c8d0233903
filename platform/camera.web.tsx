import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CodeCameraProps } from './camera';
import { oncePerSecond } from './oncePerSecond';
import type { PermissionReason } from './permissions';

export type { CodeCameraProps };

const openCamera = () =>
  navigator.mediaDevices
    ? navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment', width: { ideal: 1280 } } })
    : Promise.reject(new Error('This browser offers its camera only on https and on localhost'));

const close = (stream: MediaStream | undefined) => stream?.getTracks().forEach(track => track.stop());

/** Reads what the video shows, smaller than it is, until it is stopped. */
function readCodes(video: HTMLVideoElement, tell: (code: string) => void): () => void {
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  let timer: ReturnType<typeof setTimeout>;
  let reading = true;
  const read = async () => {
    const { default: findCode } = await import('jsqr');
    const next = () => {
      if (!reading) return;
      timer = setTimeout(next, 80);
      if (!video.videoWidth) return;
      const scale = Math.min(1, 900 / Math.max(video.videoWidth, video.videoHeight));
      canvas.width = Math.round(video.videoWidth * scale);
      canvas.height = Math.round(video.videoHeight * scale);
      context.drawImage(video, 0, 0, canvas.width, canvas.height);
      const { data, width, height } = context.getImageData(0, 0, canvas.width, canvas.height);
      const code = findCode(data, width, height, { inversionAttempts: 'attemptBoth' });
      if (code?.data) tell(code.data);
    };
    next();
  };
  void read();
  return () => {
    reading = false;
    clearTimeout(timer);
  };
}

/** The camera that looks away from the user, where there are two. Needs no network. */
export function CodeCamera({ onCode, onError, style }: CodeCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const newest = useRef({ onCode, onError });
  useEffect(() => {
    newest.current = { onCode, onError };
  });

  useEffect(() => {
    let shown = true;
    let stream: MediaStream | undefined;
    let stop = () => {};
    openCamera().then(
      opened => {
        if (!shown || !video.current) return close(opened);
        stream = opened;
        video.current.srcObject = opened;
        video.current.play().catch(() => {});
        stop = readCodes(
          video.current,
          oncePerSecond(code => newest.current.onCode(code)),
        );
      },
      error => shown && newest.current.onError?.(error),
    );
    return () => {
      shown = false;
      stop();
      close(stream);
    };
  }, []);

  return (
    <View style={style ?? StyleSheet.absoluteFill}>
      <video ref={video} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
    </View>
  );
}

/** The browser asks its user at the first time. */
export async function cameraPermission(_reason?: PermissionReason): Promise<boolean> {
  try {
    close(await openCamera());
    return true;
  } catch (error) {
    // A missing or busy camera is no refusal: the camera view tells about it.
    return (error as Error).name !== 'NotAllowedError';
  }
}
