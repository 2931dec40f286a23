import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/**
 * Tests that bring a player into the game load all of it: they share one copy, which saves minutes. One that can't bear
 * what others leave behind says that it needs "a game of its own".
 */
const isGameTest = (file: string): boolean => {
  const text = readFileSync(file, 'utf8');
  return text.includes('@/testing/login') && !text.includes('a game of its own');
};
const tests = ['src', 'assets', 'demo', 'tools'].flatMap((folder) =>
  readdirSync(folder, { recursive: true })
    .map((file) => `${folder}/${file}`)
    .filter((file) => /\.test\.tsx?$/.test(file)),
);
const unit = { setupFiles: ['src/testing/patience.ts'], testTimeout: 30_000 };

export default defineConfig({
  resolve: {
    alias: [
      { find: /^@\//, replacement: `${here('./src')}/` },
      { find: /^@demo\//, replacement: `${here('./demo')}/` },
      { find: /^@kit$/, replacement: here('./assets/kit/index.ts') },
    ],
  },
  build: { target: 'es2022' },
  test: {
    projects: [
      { extends: true, test: { ...unit, name: 'unit', include: tests.filter((file) => !isGameTest(file)) } },
      {
        extends: true,
        test: {
          ...unit,
          name: 'game',
          include: tests.filter(isGameTest),
          isolate: false,
          setupFiles: [...unit.setupFiles, 'src/testing/freshGame.ts'],
        },
      },
      // Needs a build and a Chromium: `npm test` sees to both.
      {
        extends: true,
        test: { name: 'browser', include: ['e2e/**/*.test.ts'], testTimeout: 180_000, hookTimeout: 60_000 },
      },
    ],
  },
});
