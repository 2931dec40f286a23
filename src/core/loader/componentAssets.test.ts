import { expect, test } from 'vitest';
import { Node, provideFiles, Sprite } from '@/engine';
import { LoaderManager } from './LoaderManager';

provideFiles({ picture: async () => ({ width: 8, height: 8, source: null }) });

test('a picture comes back after another one was set by hand', async () => {
  const sprite = new Node().addComponent(Sprite);
  const load = (path: string) =>
    new Promise<void>((shown) => LoaderManager.getInstance().loadSpriteFrame(path, sprite, shown));
  await load('frames/gold');
  const gold = sprite.spriteFrame;
  sprite.spriteFrame = null;
  await load('frames/gold');
  expect(sprite.spriteFrame).toBe(gold);
  expect(gold).not.toBeNull();
});
