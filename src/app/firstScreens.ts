import '@/core/ownAssets';
import { providePrefabs } from '@/engine';

// Everybody sees these before the login. They come with the first scripts: the first scene asks for one after the
// other, and each further file costs a round trip.
const prefabs = import.meta.glob(
  [
    '/assets/scenes/{hot,main}Scene.tsx',
    '/assets/mainScene/prefabs/{basePrefab,loginPrefab,login/createRolePrefab}.tsx',
    '/assets/public/prefabs/plotTipsPrefab.tsx',
    '/assets/battle3dScene/prefabs/battle3dUI/battle3dLoad.tsx',
  ],
  { eager: true },
);
for (const [file, module] of Object.entries(prefabs)) providePrefabs({ [file]: async () => module });
