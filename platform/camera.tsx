import { CameraView } from 'expo-camera';
import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { oncePerSecond } from './oncePerSecond';
import { requestPermission, type PermissionReason } from './permissions';

export interface CodeCameraProps {
  /** Called with the text of each QR code in view, again and again as long as the camera is shown. */
  onCode(text: string): void;
  onError?(error: Error): void;
  style?: StyleProp<ViewStyle>;
}

/** The back camera's picture. Ask for the permission first. */
export function CodeCamera({ onCode, onError, style }: CodeCameraProps) {
  const newest = useRef(onCode);
  useEffect(() => {
    newest.current = onCode;
  });
  const tell = useMemo(() => oncePerSecond(code => newest.current(code)), []);
  return (
    <CameraView
      style={style ?? StyleSheet.absoluteFill}
      facing="back"
      mute
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => tell(data)}
      onMountError={({ message }) => onError?.(new Error(message))}
    />
  );
}

export const cameraPermission = (reason?: PermissionReason): Promise<boolean> =>
  requestPermission('camera', reason);
