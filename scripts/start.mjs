// `npm start`: what needs no package comes first, since on a fresh clone there are none yet.
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { installPackages } from './install.mjs';

process.chdir(fileURLToPath(new URL('..', import.meta.url)));
installPackages();

try {
  const require = createRequire(import.meta.url);
  require('tsx/cjs/api').register();
  await require('./start.ts').start();
} catch (error) {
  if (error?.code !== 'MODULE_NOT_FOUND') throw error;
  console.error(
    'The installed packages are damaged: delete the folder node_modules, then run npm start again.',
  );
  process.exit(1);
}
