// npm run build: the page into dist/page/, the stand-in server into dist/demo/.
import { pathToFileURL } from 'node:url';
import { build as bundle } from 'vite';

export async function build() {
  await bundle({ logLevel: 'warn', build: { outDir: 'dist/page', emptyOutDir: true } });
  await bundle({
    logLevel: 'warn',
    publicDir: false,
    build: { ssr: 'demo/main.ts', outDir: 'dist/demo', emptyOutDir: true },
  });
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) await build();
