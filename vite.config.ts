import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';
import { defineConfig } from 'vitest/config';
import { bundledTests } from './tools/bundledTests.ts';
import { directKit } from './tools/directKit.ts';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** Where `npm test` wants the bundles of the unit tests; a few files start sooner without. */
const { BUNDLES } = process.env;

/** A busy machine is no failure. */
const PATIENCE = 600_000;

const VARIABLE = /^(?:export )?(?:abstract )?(?:class |(?:let|const) (?=\w+ ?[:=]))(\w+)/gm;

/** Lets a test look at what the client's modules keep to themselves; see tools/preview/held.ts. */
const showHeld: Plugin = {
  name: 'starhold:held',
  enforce: 'pre',
  transform(code, id) {
    const file = /\/src\/(?!engine\/|testing\/)(.*)(?<!\.test)\.ts$/.exec(id)?.[1];
    const names = [...code.matchAll(VARIABLE)].map(([, name]) => name);
    if (!file || names.length === 0) return null;
    return { code: `${code}\nglobalThis.held?.set('${file}', () => ({ ${names.join()} }));`, map: null };
  },
};

export default defineConfig({
  plugins: [
    directKit(here('./assets/kit')),
    {
      name: 'starhold:cache',
      // Modules that list files have to be read anew: their text stays the same when a file is added.
      configureVitest: ({ experimental_defineCacheKeyGenerator: cacheKey }) =>
        cacheKey(({ sourceCode }) => (sourceCode.includes('import.meta.glob') ? false : undefined)),
    },
  ],
  resolve: {
    alias: [
      { find: /^@\//, replacement: `${here('./src')}/` },
      { find: /^@demo\//, replacement: `${here('./demo')}/` },
      { find: /^@kit$/, replacement: here('./assets/kit/index.ts') },
    ],
  },
  build: { target: 'es2022' },
  test: {
    experimental: { fsModuleCache: true },
    projects: [
      {
        extends: true,
        plugins: [showHeld, BUNDLES ? bundledTests(BUNDLES) : null],
        test: {
          name: 'unit',
          include: ['{src,assets,demo,tools}/**/*.test.{ts,tsx}'],
          setupFiles: ['src/testing/patience.ts', 'src/testing/dice.ts', 'src/testing/day.ts'],
          testTimeout: PATIENCE,
          hookTimeout: PATIENCE,
        },
      },
      // Needs a build and a Chromium: `npm test` sees to both.
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['e2e/**/*.test.ts'],
          testTimeout: PATIENCE,
          hookTimeout: PATIENCE,
          expect: { poll: { timeout: 60_000 } },
          // Each has a browser that draws in software.
          maxWorkers: 4,
          // Vitest runs projects side by side only with the same number of workers.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
