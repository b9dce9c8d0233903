import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { Locator } from '@playwright/test';
import { drawPng } from '../sandbox/pictures';
import { expect } from './app';

interface TestFile {
  name: string;
  mimeType: string;
  buffer: Buffer;
}

/** A real picture that shows its name, so that no two are alike. */
export const picture = (name: string, width = 320, height = 240): TestFile => ({
  name: `${name}.png`,
  mimeType: 'image/png',
  buffer: drawPng({ name, text: name, width, height }),
});

export const video = (name = 'heron.mp4'): TestFile => ({
  name,
  mimeType: 'video/mp4',
  buffer: readFileSync(path.join(__dirname, '../sandbox/media/heron.mp4')),
});

/** Presses what opens the library and picks these files, without waiting for their upload. */
export async function pickFiles(opener: Locator, ...files: TestFile[]): Promise<void> {
  const [chooser] = await Promise.all([opener.page().waitForEvent('filechooser'), opener.click()]);
  await chooser.setFiles(files);
}

/** Picks the files and waits until the back end has answered for all of them. */
export async function uploadFiles(opener: Locator, ...files: TestFile[]): Promise<void> {
  const page = opener.page();
  const [request] = await Promise.all([page.waitForRequest(/\/file\/upload$/), pickFiles(opener, ...files)]);
  await request.response();
  await expect(page.getByTestId('upload-sending')).toHaveCount(0);
}

/** Whether the back end serves this very file at the address. */
export const isStored = async (url: string, file: TestFile) =>
  file.buffer.equals(Buffer.from(await (await fetch(url)).arrayBuffer()));
