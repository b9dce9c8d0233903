import { readFileSync } from 'node:fs';
import type { Reporter, TestCase, TestResult } from '@playwright/test/reporter';

/** Tells at the end what each failed journey had before it, for machines whose files nobody can open. */
export default class LastScreens implements Reporter {
  #screens: string[] = [];

  onTestEnd({ title }: TestCase, { attachments }: TestResult): void {
    const file = attachments.find(({ name }) => name === 'error-context')?.path;
    const [, screen] = /```yaml\n([^]*?)```/.exec(file ? readFileSync(file, 'utf8') : '') ?? [];
    const texts = screen?.replace(/ \[(ref|cursor)=.*?\]/g, '').replace(/^ *- generic:\n/gm, '');
    if (texts) this.#screens.push(`\nThe last screen of "${title}":\n${texts.slice(0, 1500)}`);
  }

  onEnd(): void {
    for (const screen of this.#screens) console.log(screen);
  }

  printsToStdio = () => false;
}
