/*
 * Checks both ways through showVideo: with isShow as it stands the callbacks run at once, and with
 * isShow mocked to true the prefab is loaded first. The callbacks and the mocked music calls all
 * write into `heard`, which thus shows their order.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { engine } from '@/engine';
import { stage } from '@/testing/stage';
import { AudioMgr } from './AudioMgr';
import { LoaderManager } from './loader/LoaderManager';
import { VideoManager } from './VideoManager';

const PREFAB = 'public/prefabs/videoPrefab';
const heard: string[] = [];
const show = (): void =>
  VideoManager.getInstance().showVideo(
    'opening',
    () => heard.push('open'),
    () => heard.push('end'),
  );

// The list and the spied singletons are shared by the tests; without this, isShow would go on
// answering true.
afterEach(() => {
  heard.length = 0;
  vi.restoreAllMocks();
});

it('goes on at once while videos are switched off', () => {
  show();
  expect(heard).toEqual(['open', 'end']);
});

it('plays a video without music, then closes', async () => {
  await stage(PREFAB);
  const music = AudioMgr.getInstance();
  vi.spyOn(VideoManager.getInstance(), 'isShow').mockReturnValue(true);
  vi.spyOn(music, 'pauseMusic').mockImplementation(() => void heard.push('silence'));
  vi.spyOn(music, 'resumeMusic').mockImplementation(() => void heard.push('music'));
  show();
  await vi.waitUntil(() => heard.length > 0);
  engine.step(0);
  await vi.waitUntil(() => heard.includes('end'));
  expect(heard).toEqual(['open', 'silence', 'music', 'end']);
  expect(LoaderManager.getInstance().isShowPrefabNode(PREFAB)).toBe(false);
});
