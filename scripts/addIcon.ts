/** `npm run icon -- smartphone thumbs-down` copies drawings of the Lucide set into `lineIcons.ts`, one line each. */
import { execSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

type Shape = [tag: string, attributes: Record<string, string>];

const root = path.join(__dirname, '..');
const NUMBER = String.raw`\s*,?\s*(-?(?:\d*\.\d+|\d+))`;
const FIRST_MOVE = new RegExp(String.raw`^m${NUMBER}${NUMBER}[\s,]*([a-zA-Z]?)`);

/** The set is large and no build needs it, so it is no dependency: it is installed aside when first wanted. */
function loadSet(): Record<string, Shape[] | undefined> {
  const folder = path.join(root, '.build', 'lucide');
  const set = path.join(folder, 'node_modules', 'lucide');
  if (!existsSync(set)) execSync(`npm install --no-save --prefix "${folder}" lucide@1`, { stdio: 'inherit' });
  return require(set).icons;
}

/** A shape as a path that can follow any other, since an icon is drawn as one path. */
function toPath([tag, attributes]: Shape): string {
  const n = (name: string) => Number(attributes[name] ?? 0);
  switch (tag) {
    case 'path':
      // A relative first move would start from the end of the shape before.
      return attributes.d.replace(FIRST_MOVE, (_, x, y, command) => `M${x} ${y}${command || 'l'}`);
    case 'line':
      return `M${n('x1')} ${n('y1')}L${n('x2')} ${n('y2')}`;
    case 'polyline':
      return `M${attributes.points}`;
    case 'circle':
    case 'ellipse': {
      const [rx, ry] = [n('r') || n('rx'), n('r') || n('ry')];
      return `M${n('cx')} ${n('cy')}m${-rx} 0a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0`;
    }
    case 'rect': {
      const r = n('rx') || n('ry');
      const [w, h] = [n('width') - 2 * r, n('height') - 2 * r];
      const turn = (x: number, y: number) => (r ? `a${r} ${r} 0 0 1 ${x} ${y}` : '');
      return `M${n('x') + r} ${n('y')}h${w}${turn(r, r)}v${h}${turn(-r, r)}h${-w}${turn(-r, -r)}v${-h}${turn(r, -r)}z`;
    }
    default:
      throw new Error(`A ${tag} cannot be turned into a path yet`);
  }
}

const file = path.join(root, 'app', 'components', 'UI', 'pictures', 'lineIcons.ts');
const set = loadSet();
let text = readFileSync(file, 'utf8');
for (const name of process.argv.slice(2)) {
  const shapes = set[name.replace(/(?:^|-)(\w)/g, (_, letter: string) => letter.toUpperCase())];
  if (!shapes) throw new Error(`The set has no icon "${name}"`);
  const keys = [...text.matchAll(/^ {2}'?([\w-]+)'?:/gm)];
  if (keys.some(([, key]) => key === name)) continue;
  // Before the first later name, not at the end, where two people's additions would always collide.
  const at = keys.find(([, key]) => key > name)?.index ?? text.lastIndexOf('};');
  text = `${text.slice(0, at)}  '${name}': '${shapes.map(toPath).join('')}',\n${text.slice(at)}`;
}
writeFileSync(file, text);
execSync(`npx prettier --write "${file}"`, { cwd: root });
