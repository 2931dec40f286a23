/*
 * Opens the settings on a test stage, moves a slider and logs out, checking what is stored, that
 * the volume is reset, and that the restart waits for the answer.
 */
import { expect, test, vi } from 'vitest';
import { AudioMgr } from '@/core/AudioMgr';
import { StorageName } from '@/core/Constants';
import { restartBy } from '@/core/restart';
import { StorageEx } from '@/core/StorageEx';
import { type Node, SLIDE, tap } from '@/engine';
import { open, opened, run, stage } from '@/testing/stage';

const SETTINGS = 'mainScene/prefabs/settingPrefab/settingPrefab';
const nodeOf = (screen: Node, name: string): Node => screen.findDescendant(name)!;

test('a moved slider is heard at once and kept, and whoever logs out is asked first', async () => {
  await stage(SETTINGS, 'public/prefabs/Confirm');
  // Stored before the screen opens, because start reads the volumes once.
  StorageEx.set(StorageName.SETTING_SOUND, 0.4);
  const screen = await open(SETTINGS);
  expect(nodeOf(screen, '_sliderSound').$Slider.progress).toBe(0.4);
  const reset = vi.spyOn(AudioMgr.getInstance(), 'resetSoundVolume');
  const music = nodeOf(screen, '_sliderMusic');
  music.$Slider.progress = 0.25;
  // The test raises the slide event itself after setting progress, as the screen's handler listens
  // for that event.
  music.emit(SLIDE, music.$Slider);
  expect([StorageEx.getFloat(StorageName.SETTING_MUSIC), reset.mock.calls.length]).toEqual([0.25, 1]);

  const restart = vi.fn();
  // A mock takes the restart's place, so the logout can be observed.
  restartBy(restart);
  tap(nodeOf(screen, '_btnLogout'));
  const question = await opened('public/prefabs/Confirm');
  expect(restart).not.toHaveBeenCalled();
  run(0.5);
  tap(nodeOf(question, '_btnR'));
  expect(restart).toHaveBeenCalledOnce();
});
