import { renameSync, writeFileSync } from 'node:fs';
import { create } from 'qrcode';

const WIDTH = 640;
const HEIGHT = 480;
const EDGE = 240;

/** A film that Chromium takes for its camera. It reads the file anew whenever the camera starts. */
export class FakeCamera {
  constructor(private readonly file: string) {
    this.show();
  }

  get launchArguments(): string[] {
    return ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${this.file}`];
  }

  /** A QR code with this text on a white wall; without a text, the wall alone. Several take turns, five a second. */
  show(texts?: string | string[]): void {
    const head = Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F5:1 Ip A1:1 C420jpeg\n`);
    writeFileSync(`${this.file}.new`, Buffer.concat([head, ...[texts].flat().map(picture)]));
    renameSync(`${this.file}.new`, this.file);
  }
}

function picture(text?: string): Buffer {
  const brightness = Buffer.alloc(WIDTH * HEIGHT, 235);
  if (text) {
    const { size, data } = create(text).modules;
    const dot = Math.floor(EDGE / size);
    const [left, top] = [WIDTH, HEIGHT].map(side => (side - size * dot) >> 1);
    for (let y = 0; y < size * dot; y++)
      for (let x = 0; x < size * dot; x++)
        if (data[Math.floor(y / dot) * size + Math.floor(x / dot)])
          brightness[(top + y) * WIDTH + left + x] = 16;
  }
  const noColour = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  return Buffer.concat([Buffer.from('FRAME\n'), brightness, noColour]);
}
