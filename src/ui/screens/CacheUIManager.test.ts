import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import '@/net/bridges/MXIOSSDKHelper';
import { AppConst } from '@/core/AppConst';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { assets, type Node, providePrefabs } from '@/engine';
import { device } from '@/engine/platform/device';
import { open, run, stage } from '@/testing/stage';
import { CacheUIManager } from './CacheUIManager';

const HUB = 'mainScene/prefabs/pvePrefab/pvePrefab';
const BAG = 'mainScene/prefabs/bagPrefab/bagPrefab';
const OTHER = 'mainScene/prefabs/other';

const { PLATFORM_NAME } = AppConst;
const before = { ...device };
let top: Node;
let breakNetwork: (on: boolean) => void;
const names = (): string[] => top.children.map((node) => node.__prefabPath ?? `(${node.___cacheUIPath})`);

function playOn(model: string): void {
  Object.assign(device, { isNative: true, os: 'iOS' });
  AppConst.PLATFORM_NAME = 'ios-xev-wan';
  globalThis.nativeShell = { callStatic: () => model };
}

beforeEach(async () => {
  let isBroken = false;
  providePrefabs(
    Object.fromEntries(
      [HUB, BAG, OTHER].map((path) => [
        `/assets/${path}.tsx`,
        async () => {
          if (isBroken) throw new Error('no network');
          return { default: {} };
        },
      ]),
    ),
  );
  breakNetwork = (on) => {
    isBroken = on;
  };
  top = (await stage(HUB, BAG, OTHER)).getChildByName('_nodeTop')!;
});

afterEach(() => {
  Object.assign(device, before);
  AppConst.PLATFORM_NAME = PLATFORM_NAME;
  globalThis.nativeShell = undefined;
});

it('takes covered screens out of memory and brings them back to their places', async () => {
  playOn('iPhone9,1');
  const hub = await open(HUB, 'TopFullScreen');
  await open(OTHER, 'TopFullScreen');
  const bag = await open(BAG, 'TopFullScreen');
  expect([hub.isValid, names()]).toEqual([false, [`(${HUB})`, OTHER, BAG]]);
  expect(CacheUIManager.findCacheUI(HUB)).toBe(top.children[0]);
  top.children[1].destroy();
  bag.destroy();
  await vi.waitUntil(() => names().join() === HUB);
  expect(top.children[0].opacity).toBe(255);
  expect(LoaderManager.getInstance().isExistFullScreenUI()).toBe(true);
});

it('a page that is opened anew takes along what lay on it, also if it was out of memory', async () => {
  playOn('iPhone9,1');
  await open(HUB, 'TopFullScreen');
  await open(OTHER);
  await open(BAG, 'TopFullScreen');
  await open(HUB, 'TopFullScreen');
  expect(names()).toEqual([`(${BAG})`, HUB]);
});

it('brings a screen back beneath what was asked for meanwhile, even if that comes last', async () => {
  playOn('iPhone9,1');
  await open(HUB, 'TopFullScreen');
  const bag = await open(BAG, 'TopFullScreen');
  const { load } = assets;
  const hubIsBack = (): boolean => names().includes(HUB);
  vi.spyOn(assets, 'load').mockImplementation(async (kind, path, options) => {
    if (path === OTHER) await vi.waitUntil(hubIsBack);
    return load.call(assets, kind, path, options) as never;
  });
  const other = open(OTHER);
  bag.destroy();
  await other;
  vi.restoreAllMocks();
  expect(names()).toEqual([HUB, OTHER]);
});

it('keeps trying until the screen is back', async () => {
  playOn('iPhone8,4');
  await open(HUB, 'TopFullScreen');
  const bag = await open(BAG, 'TopFullScreen');
  run(60);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  breakNetwork(true);
  bag.destroy();
  await vi.waitUntil(() => !top.children[0].___cacheUIPath_revert);
  expect(names()).toEqual([`(${HUB})`]);
  breakNetwork(false);
  run(5);
  await vi.waitUntil(() => names().join() === HUB);
});

it.each(['iPhone10,3', ''])('only hides screens on other devices: "%s"', async (model) => {
  playOn(model);
  const hub = await open(HUB, 'TopFullScreen');
  await open(BAG, 'TopFullScreen');
  expect([hub.isValid, hub.opacity]).toEqual([true, 0]);
});
