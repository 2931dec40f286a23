import { beforeAll, expect, it, vi } from 'vitest';
import {
  Asset,
  type AssetFile,
  assets,
  engine,
  Node,
  Prefab,
  picture,
  provideFiles,
  providePrefabs,
  tie,
} from '@/engine';

class Sound extends Asset {
  static readonly extension = 'wav';
  static reads: string[] = [];
  static async read({ url }: AssetFile) {
    Sound.reads.push(url);
    if (url.includes('missing')) throw new Error('not there');
    return new Sound();
  }
  disposed = false;
  dispose() {
    this.disposed = true;
  }
}

beforeAll(() => provideFiles({ picture: async () => ({ width: 8, height: 8, source: null }) }));

it('reads a file once, keeps it while a node uses it and a little longer', async () => {
  const [first, again] = await Promise.all([assets.load(Sound, 'click'), assets.load(Sound, '/click')]);
  expect(again).toBe(first);
  expect(Sound.reads).toEqual(['/bundles/resources/click.wav']);
  const node = new Node();
  tie(node, first);
  engine.step(60);
  expect(assets.peek(Sound, 'click')).toBe(first);
  node.destroy();
  engine.step(5);
  expect(first.disposed).toBe(false);
  engine.step(5);
  expect([first.disposed, assets.peek(Sound, 'click')]).toEqual([true, null]);
});

it('asks a loaded bundle with its version, refuses an unknown one and tries a failed file anew', async () => {
  await expect(assets.load(Sound, '$bundleX/a')).rejects.toThrow('bundleX');
  await assets.loadBundle('bundleX', '7');
  await assets.load(Sound, '$bundleX/a');
  await expect(assets.load(Sound, 'missing')).rejects.toThrow('not there');
  await expect(assets.load(Sound, 'missing')).rejects.toThrow('not there');
  expect(Sound.reads.slice(-3)).toEqual([
    '/bundles/bundleX/a.wav?v=7',
    '/bundles/resources/missing.wav',
    '/bundles/resources/missing.wav',
  ]);
});

it('asks again for a prefab whose download broke off', async () => {
  vi.stubGlobal('customRetryLoadMaxTimesFile', 1);
  const module = vi.fn(async () => ({ default: {} })).mockRejectedValueOnce(new TypeError('Failed to fetch'));
  providePrefabs({ '/assets/public/prefabs/broken.tsx': module });
  expect((await assets.load(Prefab, 'public/prefabs/broken')).instantiate().name).toBe('broken');
  vi.unstubAllGlobals();
});

it('loads a prefab with its pictures and names its root after the file', async () => {
  const data = { children: [{ components: [{ type: 'UIOpacity', props: { icons: [picture('a'), picture('b')] } }] }] };
  providePrefabs({ '/assets/public/prefabs/box.tsx': async () => ({ default: data }) });
  const progress: number[][] = [];
  const prefab = await assets.load(Prefab, 'public/prefabs/box', (done, total) => progress.push([done, total]));
  expect(progress).toEqual([
    [1, 2],
    [2, 2],
  ]);
  const node = prefab.instantiate();
  expect(node.name).toBe('box');
  expect(node.children[0].$UIOpacity).toMatchObject({ icons: [{ path: 'a', width: 8 }, { path: 'b' }] });
});
