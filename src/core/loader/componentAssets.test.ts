import { expect, test, vi } from 'vitest';
import { assets, engine, Node, provideFiles, Skeleton, SkeletonData, Sprite } from '@/engine';
import { files } from '@/engine/assets/files';
import { place } from '@/testing/stage';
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

test('a picture that a lost line has kept away comes as soon as it can', async () => {
  const picture = vi.spyOn(files, 'picture').mockRejectedValueOnce(new TypeError('Failed to fetch'));
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const sprite = place({ name: 'icon' }).addComponent(Sprite);
  LoaderManager.getInstance().loadSpriteFrame('frames/silver', sprite);
  await vi.waitFor(() => expect(console.error).toHaveBeenCalled());
  expect([sprite.spriteFrame, picture.mock.calls.length]).toEqual([null, 1]);
  engine.step(11);
  await vi.waitFor(() => expect(sprite.spriteFrame).not.toBeNull());
  vi.restoreAllMocks();
});

test('mini games preload the small skeletons that they show', () => {
  vi.stubGlobal('platform', 'wechatgame-vorla2');
  const load = vi.spyOn(assets, 'load').mockReturnValue(new Promise<never>(() => {}));
  const path = '$bundleBattle/spine/heroSpine/1';
  LoaderManager.getInstance().preload(path, SkeletonData);
  LoaderManager.getInstance().loadSpineSkeleton(path, new Node().addComponent(Skeleton));
  const [preloaded, shown] = load.mock.calls.map(([, asked]) => asked);
  expect([preloaded, shown]).toEqual(Array(2).fill('$bundleBattleLow/spine/heroSpine/1'));
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
