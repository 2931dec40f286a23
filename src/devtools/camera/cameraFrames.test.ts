/*
 * Checks importing, adding, removing, pasting and sorting of cues, and the easing prefix.
 * unitTable stores its frames in BattleData, so within the first test each step builds on the cues
 * left by the one before.
 */
import { expect, it, vi } from 'vitest';
import { BattleData } from '@/battle/BattleData';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { addFrame, importCues, pasteFrames, removeFrame, sortFrames, unitTable, withEasing } from './cameraFrames';

const toast = vi.spyOn(TooltipText, 'show').mockReturnValue();
const shown = (): string[] => sortFrames(unitTable).map(({ frame, eventName }) => `${frame} ${eventName}`);

it('imports the cues of a figure, and takes and loses others', () => {
  BattleData.import3dCameraAnimName = 'skill0';
  const events = [{ name: 'camera_focus', time: 1.5 }, { name: 'sound', time: 1 }, [0.51, 'shake']];
  importCues(unitTable, JSON.stringify({ animations: { skill0: { events } } }));
  // At 30 frames a second 0.51 s is 15.3, rounded to 15, and 1.5 s is 45. The sound cue is
  // dropped, since its name starts with neither camera nor shake.
  expect(shown()).toEqual(['15 shake', '45 camera_focus']);
  for (const [frame, name] of [
    ['12', 'camera'],
    ['12', 'camera'],
    ['12', 'shake'],
    ['x', 'shake'],
    ['1', ''],
  ] as const)
    addFrame(unitTable, frame, name, '');
  removeFrame(unitTable, '45', 'camera_focus');
  expect(shown()).toEqual(['12 camera', '12 shake', '15 shake']);
  // The second 12 camera is a duplicate, x is no number and the last name is empty; 12 shake
  // passes, because only frame and name together must be unique.
  expect(toast.mock.calls.flat()).toEqual(['已有该帧，（帧12）（事件名camera）', '请输入第几帧', '请输入事件名称']);
});

it.each(['[]', '{}', 'frames'])('takes no "%s" for a table', (text) => {
  expect(pasteFrames(unitTable, text)).toBe(false);
});

it('replaces an easing', () => {
  expect([withEasing('<e:7>1,2', 5), withEasing('<e:7>1,2', 0)]).toEqual(['<e:5>1,2', '1,2']);
});
