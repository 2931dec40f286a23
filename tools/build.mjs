// npm run build: the page into dist/page/, the stand-in server into dist/demo/.
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { build as bundle, loadEnv } from 'vite';

const PLATFORM = 'import.meta.env.VITE_PLATFORM_NAME';
const NAMELESS = `This build has no platform name. It would be a test build, which logs in whoever its address names, on any server.
Name its platform in VITE_PLATFORM_NAME, such as "web-dxxev-1".`;

/** The parts of the font that most texts need: they come in one file. */
const COMMON_LETTERS = /noto-sans-sc-(latin|108|109|11\d)-wght/;

/**
 * A `test` build obeys the address of its page and lets the console reach the game; a second page opens single screens,
 * for pictures of them and for tests.
 */
export async function build({ into = 'dist', test = false } = {}) {
  const name = test ? 'web-mobile-test-lan' : loadEnv('production', process.cwd()).VITE_PLATFORM_NAME;
  if (!name) throw new Error(NAMELESS);
  await bundle({
    logLevel: 'warn',
    define: {
      [PLATFORM]: JSON.stringify(name),
      'import.meta.env.TEST_BUILD': String(name.split('-').includes('test')),
    },
    build: {
      outDir: `${into}/page`,
      emptyOutDir: true,
      chunkSizeWarningLimit: 4000,
      modulePreload: { polyfill: false },
      assetsInlineLimit: (file) => COMMON_LETTERS.test(file) || undefined,
      // Libraries and the font ask for their notices with every copy.
      license: { fileName: 'licenses.md' },
      rolldownOptions: {
        // Prefabs that stand in others can be opened by themselves, too.
        checks: { ineffectiveDynamicImport: false },
        input: test ? ['index.html', 'preview.html'] : ['index.html'],
        output: {
          // The log names the class that speaks.
          keepNames: true,
          // On a phone's line each file costs more than what is in it: what the start needs comes at once, and later
          // what several screens share.
          codeSplitting: {
            groups: [
              { name: 'font', test: /@fontsource/ },
              { name: 'libraries', test: /node_modules/ },
              { name: 'start', tags: ['$initial'], test: /\/(src|assets)\/(?!main\.ts)/ },
              { name: 'game', test: /\/(src|assets\/kit)\//, minShareCount: 2 },
            ],
          },
        },
      },
    },
  });
  await bundle({
    logLevel: 'warn',
    publicDir: false,
    build: {
      ssr: true,
      outDir: `${into}/demo`,
      emptyOutDir: true,
      rolldownOptions: { input: ['demo/main.ts', 'demo/server.ts'] },
    },
  });
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
  const { values } = parseArgs({ options: { test: { type: 'boolean' }, into: { type: 'string' } } });
  await build(values).catch(({ message }) => {
    console.error(message);
    process.exitCode = 1;
  });
}
