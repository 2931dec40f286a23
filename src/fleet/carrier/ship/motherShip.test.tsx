/*
 * Drives the ship view and the skill view on real nodes, with `json` answering every request for a
 * file with the same small skeleton. The first test covers requests made before the skeleton is
 * there, the second the callbacks of repeated casts. `beforeEach` clears the count of calls, so a
 * test can tell how many files were asked for.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/core/Logger';
import '@/features';
import { assets, engine, Skeleton, type SkeletonFile } from '@/engine';
import { provideFiles } from '@/engine/assets/files';
import { place } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { motherShip } from './motherShip';
import { motherShipSkill } from './motherShipSkill';

const file: SkeletonFile = {
  image: 'ship.png',
  regions: {},
  bones: [{ name: 'root' }],
  slots: [],
  animations: { idle: { duration: 1 }, fire: { duration: 0.4, events: [[0.2, 'hit1']] } },
};
const json = vi.fn(async (_url: string) => file);

beforeEach(async () => {
  json.mockClear();
  provideFiles({ json });
  await assets.loadBundle('bundleBattle');
  useTables({ mothership_tech: [1, 2].map((type) => ({ type, spine: `ship${type}` })) });
});

const spine = (
  <node name="_spine" active={false}>
    <Skeleton />
  </node>
);

test('what is asked of a ship before it is there plays as soon as it is', async () => {
  const view = place(<node is={motherShip}>{spine}</node>).$motherShip;
  const { _spine } = view.$ui;
  view.setTechId(1);
  // The same tech again must not start a second load; the single call of `json` checked below
  // depends on it.
  view.setTechId(1);
  view.playAnimation('idle', true);
  expect(_spine.active).toBe(false);
  await vi.waitFor(() => expect(_spine.active).toBe(true));
  expect([_spine.$Skeleton.animation, json.mock.calls.length]).toEqual(['idle', 1]);

  const error = vi.spyOn(logger, 'error').mockImplementation(() => {});
  view.playAnimation('dance');
  // An unknown name is logged once and leaves `idle` playing.
  expect([_spine.$Skeleton.animation, error.mock.calls.length]).toEqual(['idle', 1]);
});

test('each cast of a skill tells of its hits and its end, once', async () => {
  const view = place(<node is={motherShipSkill}>{spine}</node>).$motherShipSkill;
  const heard: string[] = [];
  for (const cast of ['first', 'second']) {
    view.playSpineAnimation(
      'blast',
      'fire',
      false,
      (_, event) => heard.push(`${cast} ${event.name}`),
      () => heard.push(`${cast} end`),
    );
    await vi.waitFor(() => expect(view.$ui._spine.$Skeleton.animation).toBe('fire'));
    // Six steps of 0.1 pass the event at 0.2 and the end at 0.4, so a cast is heard to its end
    // before the next begins.
    for (let i = 0; i < 6; i++) engine.step(0.1);
  }
  expect(heard).toEqual(['first hit1', 'first end', 'second hit1', 'second end']);
});
