import { expect, test, vi } from 'vitest';
import { assets, engine, Node, provideFiles, RichText, Skeleton, SkeletonData, Sprite, SpriteFrame } from '@/engine';
import { Refused } from '@/engine/assets/download';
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

test('pictures that a lost line has kept away come as soon as they can, also those within texts', async () => {
  vi.spyOn(files, 'picture')
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
    .mockRejectedValueOnce(new TypeError());
  const failed = vi.spyOn(console, 'error').mockImplementation(() => {});
  const sprite = place({ name: 'icon' }).addComponent(Sprite);
  const text = place({ name: 'price' }).addComponent(RichText);
  const hear = vi.fn();
  // A row may be drawn for the next entry while the picture of both is on its way.
  for (const row of [1, 2]) LoaderManager.getInstance().loadSpriteFrame('frames/silver', sprite, () => hear(row));
  void LoaderManager.getInstance().loadRichtextImageAtlas(text, 'icons', ['coin']);
  await vi.waitFor(() => expect(failed).toHaveBeenCalledTimes(3));
  expect([sprite.spriteFrame, text.images.size]).toEqual([null, 0]);
  engine.step(11);
  await vi.waitFor(() => expect([sprite.spriteFrame, text.images.size]).toEqual([expect.anything(), 1]));
  expect(hear.mock.calls).toEqual([[2]]);
  vi.restoreAllMocks();
});

test.each([
  ['stays where the server lacks it', new Refused('404'), 'outfits/first'],
  ['goes once a lost line is back', new TypeError('Failed to fetch'), 'outfits/second'],
])('the substitute for a picture %s', async (_, error, last) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(files, 'picture').mockRejectedValueOnce(error);
  const sprite = place({ name: 'captain' }).addComponent(Sprite);
  LoaderManager.getInstance().loadSpriteFrameOr('outfits/second', 'outfits/first', sprite);
  const shows = (path: string) =>
    vi.waitFor(() => expect(sprite.spriteFrame).toBe(assets.peek(SpriteFrame, path) ?? 'nothing'));
  await shows('outfits/first');
  engine.step(11);
  await shows(last);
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
