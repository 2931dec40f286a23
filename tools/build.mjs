// npm run build: the page into dist/page/, the stand-in server into dist/demo/.
import { pathToFileURL } from 'node:url';
import { build as bundle } from 'vite';

/** With `preview`, a second page opens single screens: for pictures of them and for tests. */
export async function build({ preview = false, page = 'dist/page', demo = 'dist/demo' } = {}) {
  await bundle({
    logLevel: 'warn',
    build: {
      outDir: page,
      emptyOutDir: true,
      chunkSizeWarningLimit: 2000,
      rolldownOptions: {
        input: preview ? ['index.html', 'preview.html'] : ['index.html'],
        // The log names the class that speaks.
        output: { keepNames: true },
      },
    },
  });
  await bundle({
    logLevel: 'warn',
    publicDir: false,
    build: {
      ssr: true,
      outDir: demo,
      emptyOutDir: true,
      rolldownOptions: { input: ['demo/main.ts', 'demo/server.ts'] },
    },
  });
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
  await build({ preview: process.argv.includes('--preview') });
}
