import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

/** From the ground up: each may lean on those before it. All other folders are features, between `tasks` and `app`. */
const GROUND = ['engine', 'core', 'net', 'ui', 'player', 'bag', 'timed', 'rankings', 'pay', 'shops', 'tasks'];
const [FEATURE, APP, AROUND] = [GROUND.length, GROUND.length + 1, GROUND.length + 2];

/** Features that still lean on each other both ways; this list only shrinks. */
const ENTANGLED = [
  'activities, battle',
  'battle, economy',
  'battle, formation',
  'economy, fleet',
  'economy, units',
  'fleet, formation',
  'fleet, units',
  'formation, units',
];

const folderOf = (path: string): string => path.split('/')[0] ?? '';

function layerOf(path: string): number {
  const folder = folderOf(path);
  const layer = GROUND.indexOf(folder);
  if (layer >= 0) return layer;
  if (['testing', 'devtools', 'main.ts'].includes(folder)) return AROUND;
  return folder === 'app' ? APP : FEATURE;
}

/** Imports that load something; types cost nothing. */
const IMPORT = /^(?:import|export) (?!type )(?:[^;]*? from )?'(@\/|\.\.?\/)([^']+)'/gm;

const imports = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
  .flatMap((file) =>
    [...readFileSync(join('src', file), 'utf8').matchAll(IMPORT)].map(([, root, path]) => ({
      file,
      target: root === '@/' ? path! : join(file, '..', root! + path),
    })),
  );

test('nothing leans on a layer above its own', () => {
  const upward = imports.filter(({ file, target }) => layerOf(target) > layerOf(file));
  expect(upward).toEqual([]);
});

test('features lean on each other one way', () => {
  const among = imports.filter(({ file, target }) => layerOf(file) === FEATURE && layerOf(target) === FEATURE);
  const ways = new Set(among.map(({ file, target }) => `${folderOf(file)}, ${folderOf(target)}`));
  const bothWays = [...ways].filter((way) => {
    const [from, to] = way.split(', ') as [string, string];
    return from < to && ways.has(`${to}, ${from}`);
  });
  expect(bothWays.sort()).toEqual(ENTANGLED);
});
