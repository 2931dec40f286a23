import { assets, providePrefabs, SpriteFrame } from '@/engine';

// Each prefab is a chunk of its own, fetched when it is first opened. The developers' come with their tools.
providePrefabs(
  import.meta.glob([
    '/assets/**/*.tsx',
    '!/assets/kit/**',
    '!/assets/scenes/{testScene,battle3dScene,battle3dCanvas}.tsx',
    '!/assets/testScene/**',
  ]),
);

const pictures = import.meta.glob<string>('/assets/**/*.{svg,png}', { query: '?url', import: 'default', eager: true });
for (const [file, url] of Object.entries(pictures)) {
  assets.provide(SpriteFrame, file.replace(/^\/assets\/(.*)\.\w+$/, '$1'), url);
}

// These are installed with the client; "bundleBattle" is loaded by the boot.
for (const bundle of ['bundleRes', 'bundleHero3d', 'bundleBattleLow']) void assets.loadBundle(bundle);
