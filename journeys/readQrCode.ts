import type { Locator } from '@playwright/test';
import jsQR from 'jsqr';

/** What a camera would read from this part of the screen. */
export async function readQrCode(place: Locator): Promise<string | undefined> {
  const png = (await place.screenshot({ scale: 'css' })).toString('base64');
  const { pixels, width, height } = await place.page().evaluate(async data => {
    const picture = await createImageBitmap(await (await fetch(`data:image/png;base64,${data}`)).blob());
    const context = new OffscreenCanvas(picture.width, picture.height).getContext('2d')!;
    context.drawImage(picture, 0, 0);
    const bytes = context.getImageData(0, 0, picture.width, picture.height).data;
    return { pixels: bytes.join(), width: picture.width, height: picture.height };
  }, png);
  return jsQR(Uint8ClampedArray.from(pixels.split(','), Number), width, height)?.data;
}
