/*
 * Runs skeletons inside the engine's scene, steps time by hand and checks what listeners were told
 * and how bones and slots stand. The tests share one small skeleton file and the data read from
 * it. A helper puts a new node with a logging skeleton into the scene, and a clean-up empties the
 * scene after each test. File access is replaced where loading itself is tested.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Refused } from '../assets/download';
import { provideFiles } from '../assets/files';
import { Component } from '../core/component';
import { engine } from '../core/engine';
import { Node } from '../core/node';
import { component } from '../core/registry';
import { cloneNode } from '../prefab/instantiate';
import type { SkeletonFile } from './data';
import { Skeleton } from './Skeleton';
import { SkeletonData } from './skeleton-data';

/**
 * At rest the target stands at (100, 50) and the arm, doubled in size, at (100, 10). The arm turns
 * to the target only while its aim is above 0, which 'aim' sees to. 'run' declares no duration and
 * gets 1 from its last keys.
 */
const file: SkeletonFile = {
  image: 'lamp.png',
  regions: { foot: [0, 0, 60, 20], glow: [0, 20, 10, 10] },
  bones: [
    { name: 'root', x: 100 },
    { name: 'target', parent: 'root', x: 0, y: 50 },
    { name: 'arm', parent: 'root', y: 10, scaleX: 2, scaleY: 2, aimAt: 'target' },
  ],
  slots: [
    { name: 'foot', bone: 'root', attachment: 'foot' },
    { name: 'light', bone: 'arm', color: '#ff0000' },
  ],
  attachments: { glow: { x: 5, rotation: 90 } },
  animations: {
    run: {
      bones: {
        arm: {
          rotate: [
            [0, 0],
            [1, 90],
          ],
          translate: [
            [0, 0, 0],
            [1, 10, 0],
          ],
        },
      },
    },
    blink: { duration: 1, slots: { light: { attachment: [[0, 'glow']], color: [[0, '#ffffff']] } } },
    aim: { duration: 1, bones: { arm: { aim: [[0, 1]] } } },
    hit: {
      duration: 1,
      events: [
        [0, 'show'],
        [0.5, 'hit', '1,2'],
        [1, 'hit_end'],
      ],
    },
  },
};
const data = new SkeletonData(file, 'lamp');

/** A skeleton in the running scene that writes down what it tells. */
function lamp(shown: SkeletonData | null = data) {
  const node = new Node('lamp');
  engine.scene.addChild(node);
  const skeleton = node.addComponent(Skeleton);
  skeleton.skeletonData = shown;
  const log: string[] = [];
  skeleton.onComplete = (entry) => log.push(`${entry.animationName} over`);
  // An event without text has an empty `stringValue`. The filter drops it, so that the log reads
  // 'show' without a trailing space.
  skeleton.onEvent = (_, event) => log.push([event.name, event.stringValue].filter(Boolean).join(' '));
  // `taken` empties the log as it reads it, so each expectation sees only what was told since the
  // one before.
  return { node, skeleton, log, taken: () => log.splice(0) };
}

afterEach(() => {
  // Skeletons left in the scene would go on playing in the steps of the next test.
  engine.scene.destroyAllChildren();
  vi.restoreAllMocks();
});

it('tells the events and the end of an animation once, of a loop in every round, whatever the steps', () => {
  const { skeleton, taken } = lamp();
  skeleton.setAnimation(0, 'hit');
  expect(taken()).toEqual([]);
  for (let i = 0; i < 5; i++) engine.step(0.1);
  expect(taken()).toEqual(['show', 'hit 1,2']);
  // Ten additions of 0.1 come to slightly less than 1. The tolerance in `Tracks` still ends the
  // animation at the tenth step, and the five steps after it tell nothing more.
  for (let i = 0; i < 10; i++) engine.step(0.1);
  expect(taken()).toEqual(['hit_end', 'hit over']);
  const round = ['show', 'hit 1,2', 'hit_end', 'hit over'];
  const entry = skeleton.setAnimation(0, 'hit', true);
  // One step passes two full rounds and leaves 0.25 of a third, where only the event at 0 is due.
  // `trackTime` keeps counting over the rounds.
  engine.step(2.25);
  expect(taken()).toEqual([...round, ...round, 'show']);
  expect(entry?.trackTime).toBe(2.25);
});

it('lets listeners start other animations, which silences the old one and shows in the same frame', () => {
  const { skeleton, taken } = lamp();
  const own: string[] = [];
  const entry = skeleton.setAnimation(0, 'hit')!;
  entry.onComplete = () => own.push('never');
  entry.onEvent = (_, event) => {
    own.push(event.name);
    if (event.name === 'hit') skeleton.setAnimation(0, 'blink', true);
  };
  // This one step collects all three events and the end. At 'hit' the listener replaces the entry,
  // which voids 'hit_end' and the completion behind it. The skeleton's own listener still hears
  // 'hit', as that item was already being told.
  engine.step(1);
  expect([own, taken()]).toEqual([
    ['show', 'hit'],
    ['show', 'hit 1,2'],
  ]);
  expect(skeleton.findSlot('light')?.attachment?.name).toBe('glow');
});

it('plays queued animations in turn, after the round of a loop', () => {
  const { skeleton, taken } = lamp();
  skeleton.addAnimation(0, 'run', true);
  skeleton.addAnimation(0, 'blink');
  const last = skeleton.addAnimation(0, 'run');
  engine.step(0.5);
  expect(skeleton.animation).toBe('run');
  // The time comes to 2.25: 'run' gives way at the end of its round with 1.25 left over, 'blink'
  // uses up 1, and the last entry starts with 0.25.
  engine.step(1.75);
  expect(taken()).toEqual(['run over', 'blink over']);
  expect([skeleton.getCurrent(0), last?.trackTime]).toEqual([last, 0.25]);
});

it('completes what it cannot play, once and never in the turn of the caller', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  for (const shown of [data, null]) {
    const { skeleton, taken } = lamp(shown);
    let restarts = 0;
    skeleton.setAnimation(0, 'nowhere', true)!.onComplete = () => {
      restarts++;
      skeleton.setAnimation(0, 'nowhere', true);
    };
    expect(restarts).toBe(0);
    engine.step(0.1);
    expect([restarts, taken()]).toEqual([1, ['nowhere over']]);
    engine.step(0.1);
    engine.step(0.1);
    expect(taken()).toEqual(['nowhere over']);
  }
  // Only the round with data warns, and only for the first of its two starts, as the data
  // remembers the missing name. Without data there is no list of animations to look in.
  expect(warn).toHaveBeenCalledTimes(1);
});

it('plays what was asked for before there was data, and tells the end of a one-shot only once', () => {
  const { skeleton, taken } = lamp(null);
  skeleton.setAnimation(0, 'hit');
  skeleton.setEmptyAnimation(2);
  engine.step(0.1);
  // Without data 'hit' has no length and completes at once. Emptying track 2, which was never
  // used, does nothing.
  expect([taken(), skeleton.findBone('arm')]).toEqual([['hit over'], null]);
  skeleton.skeletonData = data;
  // The entry begins again from 0 and its events are told, but it remembers that it has completed,
  // so no second 'hit over' follows.
  engine.step(1);
  expect(taken()).toEqual(['show', 'hit 1,2', 'hit_end']);
});

it('loads its data from a path and keeps animations waiting meanwhile', async () => {
  const asked: string[] = [];
  provideFiles({
    json: async () => file,
    picture: async (url) => {
      asked.push(url);
      return { width: 64, height: 64, source: null };
    },
  });
  const { skeleton, taken } = lamp(null);
  skeleton.path = 'spine/lamp';
  skeleton.setAnimation(0, 'run');
  // While the data is being loaded, time does not reach the tracks: the five seconds are neither
  // played nor made up for later.
  engine.step(5);
  expect(taken()).toEqual([]);
  await vi.waitFor(() => expect(skeleton.skeletonData?.name).toBe('lamp'));
  expect(asked).toEqual(['/bundles/resources/spine/lamp.png']);
  engine.step(1);
  expect(taken()).toEqual(['run over']);
});

it('comes late once a lost line is back, but is asked for no more when the server has no such file', async () => {
  // The first request fails as a lost connection does, the second is refused by the server.
  const answers = [new TypeError('Failed to fetch'), new Refused('404')];
  const json = vi.fn(() => Promise.reject(answers.shift()));
  provideFiles({ json });
  const { skeleton } = lamp(null);
  skeleton.path = 'spine/late';
  // The step of 11 seconds leaves enough time for another try. It brings the second call after the
  // lost connection, but no third one after the refusal.
  for (const times of [1, 2, 2]) {
    await vi.waitFor(() => expect(skeleton.isLoading).toBe(false));
    expect(json).toHaveBeenCalledTimes(times);
    engine.step(11);
  }
});

it('lays later tracks over earlier ones and returns to rest what no animation moves any more', () => {
  const { skeleton } = lamp();
  const light = skeleton.findSlot('light')!;
  const arm = skeleton.findBone('arm')!;
  skeleton.setAnimation(0, 'run');
  skeleton.setAnimation(3, 'blink');
  engine.step(0.5);
  expect([arm.rotation, arm.x, light.attachment?.name, light.color.g]).toEqual([45, 5, 'glow', 255]);
  skeleton.setEmptyAnimation(3);
  skeleton.setEmptyAnimation(0, 1);
  // 'run' has gone on to its end at 90 degrees while half of its fade is over, so 90 times 0.5
  // gives 45 again. Track 3 was emptied without a fade, so the light is already back at no picture
  // and pure red.
  engine.step(0.5);
  expect([arm.rotation, light.attachment, light.color.g]).toEqual([45, null, 0]);
  engine.step(0.5);
  expect([arm.rotation, arm.x, skeleton.getCurrent(0)]).toEqual([0, 0, null]);
});

@component('Aimer')
class Aimer extends Component {
  lateUpdate() {
    const arm = this.node.getComponent(Skeleton)!.findBone('arm')!;
    // The running animation moves x as well. The 7 lasts because `lateUpdate` comes after the
    // animations have been applied.
    arm.x = 7;
  }
}

it('draws what lateUpdate writes to bones, and keeps what is written to bones that no animation moves', () => {
  const { node, skeleton } = lamp();
  const [arm, target] = [skeleton.findBone('arm')!, skeleton.findBone('target')!];
  node.addComponent(Aimer);
  skeleton.setAnimation(0, 'run', true);
  skeleton.setAnimation(2, 'aim', true);
  target.x = 50;
  target.y = 10;
  for (let i = 0; i < 3; i++) engine.step(0.25);
  // The target now stands at (150, 10), level with the arm at (107, 10), so the direction between
  // them is exactly 0 degrees.
  expect([arm.x, arm.worldX, arm.worldY, target.x]).toEqual([7, 107, 10, 50]);
  // It points along +x at the target, though the running animation turns it.
  expect([arm.rotation, arm.a, arm.b]).toEqual([67.5, 2, 0]);
  // The point lies (10, 20) from the arm's origin, and the doubled scale halves that to (5, 10).
  expect(arm.worldToLocal({ x: 117, y: 30 })).toEqual({ x: 5, y: 10 });
});

it('carries the corners of a picture into its space and says when nothing has moved', () => {
  const { skeleton } = lamp();
  const { pose } = skeleton;
  const light = skeleton.findSlot('light')!;
  light.attachment = data.findAttachment('glow');
  engine.step(0.1);
  // `refresh` is also what fills `light.matrix`, so it has to run before the matrix is read. In
  // the arm's space the top left is at (0, -5); doubled and moved by (100, 10) it comes to (100,
  // 0).
  const still = pose!.refresh();
  // The centre is 5 along the doubled arm; the picture's top left has turned to the lower left.
  expect([...light.matrix].map((n) => Math.round(n) + 0)).toEqual([0, 20, 20, 0, 100, 0]);
  // Nothing plays and nothing is written in this step, so the slots stay as they are and the
  // number must not grow.
  engine.step(0.1);
  expect(pose!.refresh()).toBe(still);
  skeleton.setAnimation(0, 'run');
  engine.step(0.1);
  expect(pose!.refresh()).toBeGreaterThan(still);
});

it('stands still while paused and follows its time scale', () => {
  const { skeleton, taken } = lamp();
  const entry = skeleton.setAnimation(0, 'run')!;
  skeleton.paused = true;
  engine.step(1);
  skeleton.paused = false;
  skeleton.timeScale = 0.5;
  // Only this second counts, at half speed. That leaves 'run' at 0.5 of its 1 second, so no end is
  // told.
  engine.step(1);
  expect([entry.trackTime, taken()]).toEqual([0.5, []]);
});

it('is copied with its data and what it plays', () => {
  const { node, skeleton } = lamp();
  skeleton.setAnimation(0, 'run', true);
  const copy = cloneNode(node);
  engine.scene.addChild(copy);
  expect(copy.getComponent(Skeleton)).toMatchObject({ skeletonData: data, animation: 'run', loop: true });
});

it.each([
  ['there is no earlier bone "b"', { bones: [{ name: 'a', parent: 'b' }, { name: 'b' }] }],
  ['there is no attachment "hat"', { slots: [{ name: 's', bone: 'root', attachment: 'hat' }] }],
  ['there is no slot "hat"', { animations: { run: { slots: { hat: {} } } } }],
])('refuses a file with a dangling name: %s', (message, part) => {
  // Each part replaces a whole section of the file. Bones are read first, so the case without a
  // 'root' fails on its bones before any slot is looked at. The slot 'hat' is refused although it
  // has no keys.
  expect(() => new SkeletonData({ ...file, ...part }, 'lamp')).toThrow(`Skeleton "lamp": ${message}.`);
});
