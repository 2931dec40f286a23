/*
 * Checks when downloads start, which go first and when a try is given up. Fake timers drive the
 * waits, and the default fetch stub leaves each request open until finish answers it, so the keys
 * of underWay show what is being fetched at that moment. Tests about scripts or slow bodies
 * replace that stub with their own. Needs begin as Need.later and turn urgent when a second load
 * asks for the same path.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { assets, JsonAsset, Need, Prefab, picture, provideFiles, providePrefabs } from '@/engine';
import { NeedsRestart } from './download';
import { files } from './files';

/** Ends the downloads that are under way, by the names of their files. */
const underWay = new Map<string, () => void>();
/**
 * Moving the clock by nothing still lets pending promises run.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);
const finish = async (name: string) => {
  underWay.get(name)!();
  underWay.delete(name);
  await settle();
};

beforeEach(() => {
  vi.useFakeTimers();
  const fetch = (url: string) =>
    new Promise((done) => underWay.set(/(\w+)\.json/.exec(url)![1], () => done(Response.json({}))));
  vi.stubGlobal('fetch', fetch);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('doesn’t take a screen that is still arriving for one that only a restart brings', async () => {
  vi.stubGlobal('fetch', () => Promise.resolve(new Response()));
  providePrefabs({ '/assets/slow.tsx': () => new Promise(() => {}) });
  void assets.load(Prefab, 'slow', { need: Need.later() }).catch(() => {});
  await vi.advanceTimersByTimeAsync(25_000);
  // The second load makes the waiting urgent and moves the end to 55 seconds. The first try times
  // out before that and another fills the rest. Both end in silence, so the status 200 doesn't
  // count as a script that failed for good.
  const waited = expect(assets.load(Prefab, 'slow')).rejects.not.toBeInstanceOf(NeedsRestart);
  await vi.advanceTimersByTimeAsync(60_000);
  await waited;
});

it('fetches ahead while nobody waits, one after another, and at once what somebody comes to wait for', async () => {
  void assets.load(JsonAsset, 'screen');
  for (const path of ['tutorial', 'unit', 'map']) void assets.load(JsonAsset, path, { need: Need.later() });
  await settle();
  expect([...underWay.keys()]).toEqual(['screen']);
  // The same entry is reused, but its need becomes urgent, so unit starts beside screen and leaves
  // tutorial and map in line.
  void assets.load(JsonAsset, 'unit');
  await settle();
  expect([...underWay.keys()]).toEqual(['screen', 'unit']);
  await finish('screen');
  await finish('unit');
  // Fetching ahead doesn't resume in the very moment the last urgent file is done, but within the
  // next second. Between two files fetched ahead there is no such gap.
  expect([...underWay.keys()]).toEqual([]);
  await vi.advanceTimersByTimeAsync(1000);
  expect([...underWay.keys()]).toEqual(['tutorial']);
  await finish('tutorial');
  expect([...underWay.keys()]).toEqual(['map']);
  await finish('map');
});

it('hurries with what a screen needs once somebody waits for the screen', async () => {
  // The need handed to the picture, not the one of the prefab; the test shows that urgency travels
  // from one to the other.
  let asked: Need | undefined;
  provideFiles({
    picture(_url, need) {
      asked = need;
      return new Promise(() => {});
    },
  });
  const icon = { components: [{ type: 'UIOpacity', props: { icon: picture('icon') } }] };
  providePrefabs({ '/assets/popup.tsx': async () => ({ default: icon }) });
  void assets.load(Prefab, 'popup', { need: Need.later() });
  await vi.advanceTimersByTimeAsync(1000);
  expect(asked?.isUrgent).toBe(false);
  void assets.load(Prefab, 'popup');
  expect(asked?.isUrgent).toBe(true);
});

it('waits for a slow file as long as something comes, and ends a silent one', async () => {
  vi.stubGlobal('customRetryFailTimeOutFile', 30_000);
  let line!: ReadableStreamDefaultController<Uint8Array>;
  let ending!: AbortSignal;
  vi.stubGlobal('fetch', async (_url: string, { signal }: RequestInit) => {
    ending = signal!;
    const body = new ReadableStream<Uint8Array>({
      start(controller) {
        line = controller;
      },
    });
    // The fake body isn't linked to the signal as a real one is, so the abort has to break the
    // stream by hand.
    signal!.addEventListener('abort', () => line.error(signal!.reason));
    return new Response(body);
  });
  const slow = files.bytes('slow');
  // The bytes come after 20, 40 and 60 seconds. The whole takes twice the limit of 30, but each
  // part restarts the timer and no gap reaches it.
  for (const byte of [1, 2, 3]) {
    await vi.advanceTimersByTimeAsync(20_000);
    line.enqueue(Uint8Array.of(byte));
  }
  line.close();
  expect(await slow).toEqual(Uint8Array.of(1, 2, 3));

  // The response arrives but its body never sends anything. No retries are set, so the first
  // silence of 30 seconds ends the download.
  const silent = expect(files.bytes('silent')).rejects.toThrow('silent');
  await vi.advanceTimersByTimeAsync(30_000);
  await silent;
  expect(ending.aborted).toBe(true);
});
