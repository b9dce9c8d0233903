import { mkdirSync } from 'node:fs';
import path from 'node:path';
import { runTool } from './runTool';

/** Makes a project's script for Android with the command that Gradle gives for a release. A source map lies beside it. */
export function bundleForPhone(project: string, entry: string, name: string): { file: string; said: string } {
  const file = path.join(project, '.build', 'phone', `${name}.js`);
  mkdirSync(path.dirname(file), { recursive: true });
  const said = runTool(project, 'expo', [
    ...['export:embed', '--platform', 'android', '--dev', 'false', '--minify', 'false'],
    ...[
      '--entry-file',
      path.join(project, entry),
      '--bundle-output',
      file,
      '--sourcemap-output',
      `${file}.map`,
    ],
  ]);
  return { file, said };
}
