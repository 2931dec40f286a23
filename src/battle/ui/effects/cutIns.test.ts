/*
 * Checks how cut-ins and spines follow the battle's clock, on real prefabs with time moved by
 * hand. The first test follows the captain's picture through coming, pausing, leaving and coming
 * again; the second compares a unit with an effect while a skill holds the units.
 */
import { beforeEach, expect, test } from 'vitest';
import { BattleData } from '@/battle/BattleData';
import { SpineView } from '@/battle/views/SpineView';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { engine, type Node } from '@/engine';
import { open, run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { battleAnimCaptain } from './battleAnimCaptain';

const CAPTAIN = 'battle3dScene/prefabs/battle3dUI/battleAnimCaptain';
const EFFECT = 'battle3dScene/prefabs/battle3dSpine';
const UNIT = 'battle3dScene/prefabs/heroEx3dPfb';

beforeEach(async () => {
  useTables({ mothership_skill: [{ id: 1201, name: 'Broadside' }] });
  // Pause and time scale are shared by all tests, so each begins with fresh ones.
  BattleData.reset();
  await stage(CAPTAIN, EFFECT, UNIT);
});

test('the captain comes in from the side of the ship, stays while the battle is paused, and comes the same way again', async () => {
  const screen = await open(CAPTAIN);
  const picture = (): Node => screen.getComponent(battleAnimCaptain)!.$ui._imgUserImageR;
  const come = (): number => {
    Invoke.Event.emit(Event.battle3d_playCaptainSpine, 2, 1201);
    return picture().x;
  };
  const place = picture().x;
  expect(come()).toBe(place + 540);
  run(0.3);
  expect([picture().x, picture().active]).toEqual([place, true]);
  BattleData.pause();
  // Far longer than the picture would stay; it is still there because paused time doesn't count.
  run(2);
  expect(picture().active).toBe(true);
  BattleData.resume();
  run(0.5);
  expect(picture().active).toBe(false);
  come();
  // Stops in the middle of the slide. Coming again must begin at the full 540, not be measured
  // from where the picture is just then.
  engine.step(0.1);
  expect(come()).toBe(place + 540);
});

test('units hold still while a skill fills the screen, effects go on', async () => {
  const [unit, effect] = [await open(UNIT), await open(EFFECT)].map((node) => node.getComponent(SpineView)!.skeleton);
  Invoke.Event.emit(Event.battle_stop_skill);
  BattleData.setTimeScale(2);
  expect([unit.timeScale < 0.001, effect.timeScale]).toEqual([true, 2]);
  Invoke.Event.emit(Event.battle_play_skill);
  // The unit takes up the scale that was set while it was held, not the one from before.
  expect(unit.timeScale).toBe(2);
});
