import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

/** From the ground up: each may lean on those before it. All other folders are features, between `bag` and `app`. */
const GROUND = ['engine', 'core', 'net', 'ui', 'player', 'bag'];
const [FEATURE, APP, AROUND] = [GROUND.length, GROUND.length + 1, GROUND.length + 2];

function layerOf(path: string): number {
  const [folder = ''] = path.split('/');
  const layer = GROUND.indexOf(folder);
  if (layer >= 0) return layer;
  if (['testing', 'devtools', 'main.ts'].includes(folder)) return AROUND;
  return folder === 'app' ? APP : FEATURE;
}

/** Imports that load something; types cost nothing. */
const IMPORT = /^(?:import|export) (?!type )(?:[^;]*? from )?'(@\/|\.\.?\/)([^']+)'/gm;

test('nothing leans on a layer above its own', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' });
  const sources = files.filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file));
  const upward = sources.flatMap((file) =>
    [...readFileSync(join('src', file), 'utf8').matchAll(IMPORT)].flatMap(([, root, path]) => {
      const target = root === '@/' ? path! : join(file, '..', root! + path);
      return layerOf(target) > layerOf(file) ? `${file}: ${target}` : [];
    }),
  );
  expect(upward).toEqual([]);
});
