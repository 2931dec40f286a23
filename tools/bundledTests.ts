import { readFileSync } from 'node:fs';
import { relative, resolve } from 'node:path';
import { build, type Plugin } from 'vite';
import type {} from 'vitest/config';

/** What tests only do with modules that are loaded one by one. */
const SWAPS_MODULES = /\bvi\.(mock|doMock|resetModules)\b|\bimport \* as\b/;

/**
 * Bundles the test files of a project into `folder` before they run: to load the game module by module takes most of
 * them longer than their tests. Failures still name the files and lines of the source.
 */
export function bundledTests(folder: string): Plugin {
  const bundles = new Map<string, string>();
  return {
    name: 'starhold:bundled-tests',
    enforce: 'pre',
    // Node loads them faster than Vitest does.
    config: () => ({ test: { server: { deps: { external: [/\/chunks\/[^/]+\.js$/] } } } }),
    async configureVitest({ project }) {
      const { testFiles } = await project.globTestFiles();
      for (const file of testFiles) {
        if (SWAPS_MODULES.test(readFileSync(file, 'utf8'))) continue;
        bundles.set(file, relative(project.config.root, file).replace(/\.tsx?$/, ''));
      }
      await build({
        mode: 'test',
        logLevel: 'warn',
        publicDir: false,
        build: {
          ssr: true,
          outDir: folder,
          emptyOutDir: true,
          sourcemap: true,
          rolldownOptions: {
            input: Object.fromEntries([...bundles].map(([file, name]) => [name, file])),
            output: { entryFileNames: '[name].js', chunkFileNames: 'chunks/[name]-[hash].js', keepNames: true },
          },
        },
      });
    },
    resolveId(id) {
      const name = bundles.get(id);
      return name && resolve(folder, `${name}.js`);
    },
  };
}
