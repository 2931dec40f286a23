/*
 * Drives the first scene against a demo server: its progress bar, the way through its stages, its
 * stop at a failure and its choice between a retry and a new check. The scene is loaded before
 * each test but gets no frame, so nothing loads until a test steps the engine or calls a method
 * itself. Settings of the device and the file functions are shared by all tests and have to be put
 * back.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import '@/app/AppMain';
import '@/core/ownAssets';
import { AppConst } from '@/core/AppConst';
import type { hotManager } from '@/core/hotManager';
import { assets, engine, loadScene, type Node } from '@/engine';
import { files, provideFiles } from '@/engine/assets/files';
import { device } from '@/engine/platform/device';
import { hotScene } from './hotScene';

const demo = await useDemo({ log: () => {} });
assets.base = `${demo.address}/bundles/`;

const boot = (): hotScene => engine.scene.getChildByName('Canvas')!.getComponent(hotScene)!;
const text = (name: string): string => boot().$ui[name].$Label.string;
/**
 * Keeps expected failures out of the output; the calls are read later to see the reason that was
 * logged.
 */
const errors = vi.spyOn(console, 'error').mockImplementation(() => {});

/** Without its start, which would begin to load. */
beforeEach(async () => {
  errors.mockClear();
  await loadScene('hotScene');
});
afterEach(() => {
  device.isBrowser = true;
});

it('shows the share that is loaded, with a light that fades near the ends', () => {
  const shown = (progress: number) => {
    boot().setProgress(progress);
    const { _progressLoad, _progressLight } = boot().$ui;
    return [_progressLoad.$ProgressBar.progress, text('_lblProcessLoad'), _progressLight.$Sprite.color.a];
  };
  // The light's alpha is half of 255 at 8% and 0.7 of it at 90%.
  expect(shown(0.08)).toEqual([0.08, '8%', expect.closeTo(127.5)]);
  // 0.29 * 100 is 28.999999999999996, so cutting off the decimals would show 28%.
  expect(shown(0.29)).toEqual([0.29, '29%', 255]);
  expect(shown(0.9)).toEqual([0.9, '90%', expect.closeTo(178.5)]);
  expect(shown(1.4)).toEqual([1, '100%', 0]);
});

it('never moves the bar back within a stage, nor to its end', () => {
  const steps = [3, 1, 6].map((done) => boot().setResLoadProgress(0.4, 0.6, 0.5, done, 6));
  // Half of the stage would be 0.4 + 0.5 * 0.19 = 0.495, less than the 0.5 shown before, so 0.5
  // stays. All six of six give 0.59, since 0.6 is left for the stage's real end.
  expect(steps).toEqual([0.5, 0.5, 0.59]);
});

it('leads through all stages to the login', async () => {
  const tips: string[] = [];
  const { setTip } = boot();
  // Replaced on the instance, to note each tip and still show it. It must be in place before the
  // step below, which runs `start` and with it the first tip.
  boot().setTip = function (this: hotScene, tip: string) {
    tips.push(tip);
    setTip.call(this, tip);
  };
  engine.step(0);
  const login = (): Node | null => engine.scene.getChildByName('Canvas/_nodeLoginLoad');
  // The login is put into the main scene without anyone waiting for it, so the test has to poll
  // for it.
  await vi.waitUntil(() => login()?.children.length);
  expect(tips.filter((tip) => !tip.endsWith('_SUCC') || tip === 'LOAD_SUCC')).toEqual([
    '',
    'LOAD_CFG',
    'LOAD_BUNDLE_CFG',
    'LOAD_BUNDLEBATTLE',
    'LOAD_MAINSCENE',
    'LOAD_MAINDLG',
    'LOAD_LOGIN',
    'LOAD_CREATE_ROLE',
    'LOAD_BATTLELOAD',
    'LOAD_SUCC',
  ]);
  expect(login()!.children[0].name).toBe('loginPrefab');
});

it('stops where a stage fails, says why, and loads again when it is told to', async () => {
  const version = AppConst.CLIENT_CFG_VERSION_URL;
  AppConst.CLIENT_CFG_VERSION_URL = `${demo.address}/nowhere.json`;
  // Resolves even though the stage fails: the error is caught inside and turned into a log entry
  // and a button.
  await boot().loadMainScene();
  expect([text('_labTip'), text('_lblProcessLoad')]).toEqual(['LOAD_CFG', '0%']);
  AppConst.CLIENT_CFG_VERSION_URL = version;
  // Stubbed, so the button only has to show that it would load again.
  const load = vi.spyOn(boot(), 'loadMainScene').mockResolvedValue();
  expect(boot().$ui._btnReStartHot.active).toBe(true);
  boot()._onBtnReStartUpdateTouchEnd();
  expect(load).toHaveBeenCalled();
  load.mockRestore();

  device.isBrowser = false;
  AppConst.BUNDLE_CFG_URL = 'bundleHash.json';
  const { json } = files;
  // The answer lacks `bundleHero3d` and is therefore refused. Other files still come from the real
  // function, as the first stage needs them.
  provideFiles({ json: async (url) => (url.startsWith('bundleHash') ? { bundleBattle: '7' } : json(url)) });
  await boot().loadMainScene();
  provideFiles({ json });
  // 5% is the end of the first stage, where the bar stays when the second one fails.
  expect([text('_labTip'), text('_lblProcessLoad')]).toEqual(['LOAD_BUNDLE_CFG', '5%']);
  expect(errors.mock.calls.flat().join()).toContain('配置表bundle有误');
});

it('looks for a newer update when nothing comes any more, but only while the server can be reached', async () => {
  const calls: string[] = [];
  const updater = { isStuck: false, checkHot: () => calls.push('check'), retryHot: () => calls.push('retry') };
  boot().am = updater as unknown as hotManager;
  // A browser build would take the server as reachable without asking it.
  device.isBrowser = false;
  const { json } = files;
  for (const [isStuck, versions] of [
    [false, { bundleHero3d: '', bundleBattle: '' }],
    [true, null],
    [true, { bundleHero3d: '', bundleBattle: '' }],
  ] as const) {
    updater.isStuck = isStuck;
    provideFiles({ json: async () => versions });
    await boot()._onBtnReHotTouchEnd();
  }
  provideFiles({ json });
  // Not stuck: retry. Stuck, but no usable answer: retry. Stuck with an answer: a new check.
  expect(calls).toEqual(['retry', 'retry', 'check']);
});
