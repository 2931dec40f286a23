/*
 * Runs hotManager against a fake native shell that records the calls it gets and leaves it to the
 * test to send the updater's events. Each test starts with a fresh shell in
 * globalThis.nativeShell, and the manager's callbacks write into `heard`. A typical test calls
 * checkHot, which hands the shell its setup and listener, then sends events through `tell` or
 * `onEvent`, and at last compares the calls, folders, search paths and restarts.
 */
import { generateKeyPairSync, sign } from 'node:crypto';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { device } from '@/engine/platform/device';
import { storage } from '@/engine/platform/storage';
import type { AssetUpdater, Manifest, UpdateEvent, UpdaterSetup } from '@/engine/platform/updater';
import { deployment } from './deployment';
import { hotManager, versionCompareHandle } from './hotManager';
import { md5 } from './md5';
import { restartBy } from './restart';
import { StorageEx } from './StorageEx';

const KEY = 'HotUpdateSearchPaths';
const DIRECTORY = '/data/';

/** The native side, with one downloaded file. */
class Shell implements AssetUpdater {
  readonly calls: string[] = [];
  localManifest: Manifest | null = null;
  onEvent: ((event: UpdateEvent) => void) | null = null;
  setup!: UpdaterSetup;
  /**
   * Only the first two paths may be taken over: the third lies outside the update folder, and the
   * last climbs out of it with "..".
   */
  manifest: Manifest | null = {
    version: '1.2',
    searchPaths: ['/data/update/1', '/data/update/2', '/data/cache', '/data/update/../x'],
  };
  /**
   * The set compares exact text, so the manager has to ask for the one folder without a slash at
   * its end and for the other with it.
   */
  folders = new Set([`${DIRECTORY}update_temp`, `${DIRECTORY}update/`]);
  files = {
    writablePath: DIRECTORY,
    searchPaths: ['A'] as readonly string[],
    hasFolder: (path: string) => this.folders.has(path),
    removeFolder: (path: string) => void this.folders.delete(path),
    // Whatever the path, the content is these four bytes; the digests and sizes in the tests are
    // made to fit or to miss them.
    read: () => new TextEncoder().encode('code'),
    clearDownloads: () => void this.calls.push('clearDownloads'),
  };
  callStatic = () => null;
  /**
   * The shell is its own updater. It keeps the setup so that tests can call the manager's
   * `accepts` and `acceptsManifest` directly.
   */
  createUpdater = (setup: UpdaterSetup): AssetUpdater => {
    this.setup = setup;
    return this;
  };
  loadLocalManifest = () => {
    this.localManifest = this.manifest;
  };
  check = () => void this.calls.push('check');
  update = () => void this.calls.push('update');
  retry = () => void this.calls.push('retry');
  /**
   * Progress is left out because it carries a share too; tests send it through `onEvent`.
   */
  tell(type: Exclude<UpdateEvent['type'], 'progress'>): void {
    this.onEvent?.({ type });
  }
}

let shell: Shell;
const heard: string[] = [];
const restart = vi.fn();
const manager = (): hotManager =>
  new hotManager(
    'project.manifest',
    () => heard.push('start'),
    (progress) => heard.push(`progress ${progress}`),
    () => heard.push('failed'),
    (restarted) => heard.push(`end ${restarted}`),
  );

// The stored search paths and the static switch outlive a test, so they are reset along with the
// shell.
beforeEach(() => {
  shell = new Shell();
  globalThis.nativeShell = shell;
  device.isNative = true;
  heard.length = 0;
  restart.mockClear();
  restartBy(restart);
  StorageEx.remove(KEY);
  hotManager.bCloseHot = false;
});
afterEach(() => {
  device.isNative = false;
  globalThis.nativeShell = undefined;
});

// The result is the difference of the first parts that differ, taken as numbers: 2 - 10 = -8. A
// local version with fewer parts counts as older, but one with more parts counts as equal.
it.each([
  ['1.0.2', '1.0.10', -8],
  ['1.2', '1.2.0', -1],
  ['1.2.0', '1.2', 0],
  ['2.0', '1.9', 1],
])('compares %s with %s', (local, remote, result) => {
  expect(versionCompareHandle(local, remote)).toBe(result);
});

it('downloads a new version, puts its folders first and restarts on them', () => {
  const updater = manager();
  updater.checkHot();
  // A second check while the first is under way doesn't reach the shell: `calls` holds a single
  // 'check'.
  updater.checkHot();
  expect(shell.folders).toEqual(new Set([`${DIRECTORY}update/`]));
  expect(globalThis.localHotVersion).toBe('1.2');
  shell.tell('newVersion');
  shell.onEvent?.({ type: 'progress', share: 0.5 });
  shell.tell('finished');
  expect(shell.calls).toEqual(['check', 'update']);
  expect(heard).toEqual(['progress 0', 'progress 0', 'start', 'progress 0.5', 'progress 1', 'end true']);
  // The update's folders come before the old path, the manifest's second one first. The same list
  // is used at once and stored for the next start.
  const paths = ['/data/update/2', '/data/update/1', 'A'];
  expect([shell.files.searchPaths, StorageEx.getObject(KEY)]).toEqual([paths, paths]);
  expect(restart).toHaveBeenCalledOnce();
});

it('goes on with what is installed when the device can’t remember where the update lies', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // Storage that refuses to write makes the manager give the update up: its folder goes, the
  // search paths stay and nothing restarts.
  const full = vi.spyOn(storage, 'setItem').mockReturnValue(false);
  manager().checkHot();
  shell.tell('newVersion');
  shell.tell('finished');
  full.mockRestore();
  expect([heard.at(-1), shell.files.searchPaths, [...shell.folders], restart.mock.calls.length]).toEqual([
    'end false',
    ['A'],
    [],
    0,
  ]);
});

it('takes only files that are as the manifest says', () => {
  // The check has to come first, as it creates the updater and so fills `shell.setup`.
  manager().checkHot();
  const good = { path: 'main.js', md5: md5('code'), size: 4 };
  const accepts = (change: object) => shell.setup.accepts('main.js', { ...good, ...change });
  expect([accepts({}), accepts({ md5: md5('other') }), accepts({ size: 5 })]).toEqual([true, false, false]);
});

it('takes files of signed manifests only, where the settings have a key', () => {
  const content = new TextEncoder().encode('{"version":"1.3"}');
  const { publicKey, privateKey } = generateKeyPairSync('ed25519');
  // The last 32 bytes of this DER form are the bare Ed25519 key, which the setting holds in
  // hexadecimal digits.
  deployment.updateKey = publicKey.export({ type: 'spki', format: 'der' }).subarray(-32).toString('hex');
  manager().checkHot();
  // Without a size, the digest alone decides about the file.
  const file = { path: 'main.js', md5: md5('code') };
  // The order matters: the manifest is judged first, and the answer for the file depends on the
  // outcome.
  const takes = (signature: Uint8Array) => [
    shell.setup.acceptsManifest(content, signature),
    shell.setup.accepts('main.js', file),
  ];
  // No manifest has been accepted yet, so even a file with the right digest is refused.
  expect(shell.setup.accepts('main.js', file)).toBe(false);
  expect(takes(new Uint8Array())).toEqual([false, false]);
  // The right key signed this, but over other content.
  expect(takes(sign(null, new TextEncoder().encode('{}'), privateKey))).toEqual([false, false]);
  expect(takes(sign(null, content, privateKey))).toEqual([true, true]);
  // The settings are shared, so the key must not stay for the tests that follow.
  deployment.updateKey = '';
});

it('fetches missing files again only when a download has failed', () => {
  const updater = manager();
  updater.checkHot();
  shell.tell('newVersion');
  // Nothing has failed yet, so this call does nothing. Of the two calls after the failure only the
  // first gets through, because the failure is used up by then.
  updater.retryHot();
  shell.tell('failed');
  updater.retryHot();
  updater.retryHot();
  expect(shell.calls).toEqual(['check', 'update', 'retry']);
  shell.tell('finished');
  expect(heard.slice(-3)).toEqual(['failed', 'progress 1', 'end true']);
});

it('knows when downloading the same files again has become useless', () => {
  const updater = manager();
  const isStuckAfter = (digest: string) => {
    shell.setup.accepts('main.js', { path: 'main.js', md5: digest });
    shell.tell('failed');
    return updater.isStuck;
  };
  updater.checkHot();
  shell.tell('newVersion');
  // The downloaded file reads 'code' each time, so only the digest of 'newer' refuses it. The
  // manager is stuck after that failure, and no longer once the next round accepts the file.
  expect([md5('code'), md5('newer'), md5('code')].map(isStuckAfter)).toEqual([false, true, false]);
});

it('announces each download of a run', () => {
  const updater = manager();
  const steps: string[] = [];
  updater.onStep = (step) => steps.push(step);
  // The first round ends without a remote manifest, which is a step of its own; the manager can
  // then check again, and 'finished' adds no step.
  for (const type of ['noRemoteManifest', 'finished'] as const) {
    updater.checkHot();
    shell.tell('newVersion');
    shell.tell(type);
  }
  expect(steps).toEqual(['CHECK_HOT', 'HOT_START', 'HOT_REMOTE_SKIP', 'CHECK_HOT', 'HOT_START']);
});

it.each(['noRemoteManifest', 'badRemoteManifest', 'upToDate'] as const)(
  'goes on with what is installed: %s',
  (type) => {
    manager().checkHot();
    shell.tell(type);
    // The repeated event must not report the end a second time.
    shell.tell(type);
    expect(heard).toEqual(['progress 0', 'end false']);
  },
);

it('goes on without a manifest, and on devices that have no updater', () => {
  shell.manifest = null;
  manager().checkHot();
  // This shell can't create an updater, so the manager ends without a restart, just as it does
  // without a manifest.
  globalThis.nativeShell = { callStatic: () => null };
  manager().checkHot();
  expect(heard).toEqual(['progress 0', 'end false', 'progress 0', 'end false']);
});

it('throws downloads away, and restarts only if they were in use', () => {
  hotManager.clearHot();
  expect([shell.folders.has(`${DIRECTORY}update/`), restart.mock.calls.length]).toEqual([false, 0]);
  // Now a path below the update folder is in use, so clearing must also take it out of the search
  // paths, forget the stored list and restart.
  shell.files.searchPaths = ['/data/update/src', 'A'];
  StorageEx.set(KEY, shell.files.searchPaths);
  hotManager.clearHot();
  expect([StorageEx.getString(KEY), shell.files.searchPaths, shell.calls]).toEqual(['', ['A'], ['clearDownloads']]);
  expect(restart).toHaveBeenCalledOnce();
});
