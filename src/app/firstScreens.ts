import '@/core/ownAssets';
import { assets, fault, Prefab, providePrefabs } from '@/engine';

// Everybody sees these before the login, and rewards right after it. They come with the first scripts: the first scene
// asks for one after the other, and each further file costs a round trip.
const prefabs = import.meta.glob(
  [
    '/assets/scenes/{hot,main}Scene.tsx',
    '/assets/mainScene/prefabs/{basePrefab,loginPrefab,login/createRolePrefab}.tsx',
    '/assets/public/prefabs/{plotTipsPrefab,TooltipText,Confirm,Wait,getItems}.tsx',
    '/assets/battle3dScene/prefabs/battle3dUI/battle3dLoad.tsx',
  ],
  { eager: true },
);
for (const [file, module] of Object.entries(prefabs)) providePrefabs({ [file]: async () => module });

/** Keeps what tells of a lost line: it could not be fetched over that any more. */
export function keepWords(): void {
  for (const name of ['TooltipText', 'Confirm', 'Wait']) {
    assets.load(Prefab, `public/prefabs/${name}`).then(
      (prefab) => prefab.retain(),
      (error) => fault(name, error),
    );
  }
}
