import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

/**
 * The folders from the ground up: each leans only on those before it. What isn't here, such as the developers' tools, may
 * lean on all of them; none leans on that.
 */
const LAYERS = [
  'engine',
  'core',
  'net',
  'ui',
  'player',
  'bag',
  'timed',
  'rankings',
  'pay',
  'shops',
  'tasks',
  'units',
  'fleet',
  'economy',
  'formation',
  'battle',
  'social',
  'guidance',
  'modes',
  'activities',
  'guild',
  'mainline',
  'app',
];

function layerOf(path: string): number {
  const layer = LAYERS.indexOf(path.split('/')[0]);
  return layer < 0 ? LAYERS.length : layer;
}

/** Imports that load something; types cost nothing. */
const IMPORT = /^(?:import|export) (?!type )(?:[^;]*? from )?'(@\/|\.\.?\/)([^']+)'/gm;

const imports = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
  .flatMap((file) =>
    [...readFileSync(join('src', file), 'utf8').matchAll(IMPORT)].map(([, root, path]) => ({
      file,
      target: root === '@/' ? path : join(file, '..', root + path),
    })),
  );

test('nothing leans on a layer above its own', () => {
  const upward = imports.filter(({ file, target }) => layerOf(target) > layerOf(file));
  expect(upward).toEqual([]);
});
