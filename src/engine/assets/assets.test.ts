/*
 * Checks how assets are shared, kept, freed and asked for again, and how a prefab brings its
 * pictures along. Fake files and prefab modules stand in for the network, and engine.step or fake
 * timers move time forward. All tests use the same assets object, whose entries outlive a single
 * test, so each test takes paths that no other uses for the same kind.
 */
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
  SpriteFrame,
  tie,
} from '@/engine';
import { NeedsRestart } from './download';

/**
 * A minimal kind of asset that notes each address it is asked to read and whether it was disposed.
 * A path containing "missing" fails.
 */
class Sound extends Asset {
  static readonly extension = 'wav';
  /**
   * Grows across the tests, which is why a later one looks at its last three entries.
   */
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
  // The leading slash is dropped from the key, and the entry is stored before the first read ends,
  // so the second request joins the first.
  const [first, again] = await Promise.all([assets.load(Sound, 'click'), assets.load(Sound, '/click')]);
  expect(again).toBe(first);
  expect(Sound.reads).toEqual(['/bundles/resources/click.wav']);
  const node = new Node();
  tie(node, first);
  // Sixty seconds is far beyond the ten of grace, yet the tie to the node keeps the asset.
  engine.step(60);
  expect(assets.peek(Sound, 'click')).toBe(first);
  node.destroy();
  // The sweep runs every five seconds. The first one after the node's end counts five idle
  // seconds, the second reaches ten and frees the asset.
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
  // A failed entry is deleted, so this request reads again and the address appears twice below.
  await expect(assets.load(Sound, 'missing')).rejects.toThrow('not there');
  expect(Sound.reads.slice(-3)).toEqual([
    '/bundles/bundleX/a.wav?v=7',
    '/bundles/resources/missing.wav',
    '/bundles/resources/missing.wav',
  ]);
});

it('asks for a screen for as long as a short loss of the line takes, but not for what only a restart brings', async () => {
  vi.useFakeTimers();
  const lost = new TypeError('Failed to fetch dynamically imported module: http://localhost/assets/screen.js');
  const answer = vi.spyOn(globalThis, 'fetch').mockRejectedValue(lost);
  // The line is back after 20 seconds, within the 30 for which a script is tried every 2 seconds;
  // advancing by 25 covers the try that succeeds.
  const cut = Date.now() + 20_000;
  const module = vi.fn(() => (Date.now() < cut ? Promise.reject(lost) : Promise.resolve({ default: {} })));
  const fails = () => Promise.reject(lost);
  providePrefabs({ '/assets/late.tsx': module, '/assets/gone.tsx': fails, '/assets/remembered.tsx': fails });
  const late = assets.load(Prefab, 'late');
  await vi.advanceTimersByTimeAsync(25_000);
  expect((await late).instantiate().name).toBe('late');
  // A 404 is final at the first failure, so no timer has to move.
  answer.mockResolvedValue(new Response(null, { status: 404 }));
  await expect(assets.load(Prefab, 'gone')).rejects.toBeInstanceOf(NeedsRestart);
  // With status 200 the first failure still earns another try. The second comes 2 seconds later
  // and proves that only a restart helps, so 3 seconds are enough.
  answer.mockResolvedValue(new Response());
  const remembered = expect(assets.load(Prefab, 'remembered')).rejects.toBeInstanceOf(NeedsRestart);
  await vi.advanceTimersByTimeAsync(3000);
  await remembered;
  vi.useRealTimers();
  answer.mockRestore();
});

it('loads a prefab with its pictures and names its root after the file', async () => {
  // The pictures sit in an array inside the props, which shows that they are found at any depth.
  // The data has no name, so the root takes the last part of the path.
  const data = { children: [{ components: [{ type: 'UIOpacity', props: { icons: [picture('a'), picture('b')] } }] }] };
  providePrefabs({ '/assets/public/prefabs/box.tsx': async () => ({ default: data }) });
  const progress: number[][] = [];
  const prefab = await assets.load(Prefab, 'public/prefabs/box', {
    onProgress: (done, total) => progress.push([done, total]),
  });
  expect(progress).toEqual([
    [1, 2],
    [2, 2],
  ]);
  const node = prefab.instantiate();
  expect(node.name).toBe('box');
  expect(node.children[0].$UIOpacity).toMatchObject({ icons: [{ path: 'a', width: 8 }, { path: 'b' }] });
});

it('keeps the pictures of a prefab while another is still on its way', async () => {
  let arrive = () => {};
  const late = new Promise<void>((done) => {
    arrive = done;
  });
  provideFiles({
    picture: async (url) => {
      if (url.includes('late')) await late;
      return { width: 8, height: 8, source: null };
    },
  });
  const data = { components: [{ type: 'UIOpacity', props: { icons: [picture('soon'), picture('late')] } }] };
  providePrefabs({ '/assets/page.tsx': async () => ({ default: data }) });
  const page = assets.load(Prefab, 'page');
  // Waits until the first picture is loaded while the prefab itself is still pending.
  await vi.waitFor(() => expect(assets.peek(SpriteFrame, 'soon')).not.toBeNull());
  // Three sweeps make 15 idle seconds, more than the grace. The picture survives because loadNeeds
  // retains it on arrival instead of after the last one.
  engine.step(5);
  engine.step(5);
  engine.step(5);
  arrive();
  expect((await page).instantiate().$UIOpacity).toMatchObject({ icons: [{ path: 'soon' }, { path: 'late' }] });
});
