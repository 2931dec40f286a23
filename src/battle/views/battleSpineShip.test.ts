/*
 * Plays two animations with the same events on a flat ship, of which one is marked as being edited
 * in the camera tool. The edited one must take its camera moves from `BattleData`, the other from
 * its skeleton. `run` moves the time on, and the events reach the test through the callback of
 * `playAnimation`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '@/app/AppMain';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { assets, engine, type SkeletonFile } from '@/engine';
import { provideFiles } from '@/engine/assets/files';
import { place, run } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import ship from '../../../assets/battle3dScene/prefabs/battle3dShip/battleSpineShip';
import { BattleData } from '../BattleData';

/**
 * Both come at the same moment, so that what is left out depends on the name and not on the time.
 */
const events: [number, string][] = [
  [0.5, 'hit'],
  [0.5, 'shake'],
];
const figure: SkeletonFile = {
  image: 'ship.png',
  regions: {},
  bones: [{ name: 'root' }],
  slots: [],
  animations: { skill1: { duration: 1, events }, skill2: { duration: 1, events } },
};
await assets.loadBundle('bundleBattle');

beforeEach(() => {
  provideFiles({ json: async () => figure });
  for (const level of ['log', 'error'] as const) vi.spyOn(logger, level).mockImplementation(() => {});
});
afterEach(() => engine.scene.destroyAllChildren());

test('a developer’s camera moves take the place of those of the studied animation alone', async () => {
  useTables({ mothership_tech: [{ type: 3, spine: 'ship' }] });
  Object.assign(BattleData, {
    useCameraShipEditTool: true,
    importCameraShipAni: 'skill1',
    import3dCameraTechId: 3,
    cameraShipFrameCfg: [{ frame: 6, eventName: 'camera', stringValue: '1' }],
  });
  const frames: number[] = [];
  // The array is also the owner under which the listener is registered.
  EventManager.Event.on(EventKeyEnum.GM_battle_ship_skill_frame, (frame) => frames.push(frame), frames);
  const { $battleSpineShip: view } = place(ship);
  await new Promise<void>((done) => view.init({ teamId: 1, techId: 3 }, done));
  const eventsOf = (animation: string): string[] => {
    const heard: string[] = [];
    view.playAnimation(animation, false, (_, { name }) => heard.push(name));
    run(1.1);
    return heard;
  };
  // For `skill1`, the move of frame 6 comes before `hit` at 0.5 seconds, and its own `shake` is
  // held back. `skill2` is not the edited one, so it keeps `shake` and gets no `camera`.
  expect([eventsOf('skill1'), eventsOf('skill2')]).toEqual([
    ['camera', 'hit'],
    ['hit', 'shake'],
  ]);
  // Frames go on being told well after the last listed move, at 6. With none told, the maximum
  // would be -Infinity and fail too.
  expect(Math.max(...frames)).toBeGreaterThan(25);
});
