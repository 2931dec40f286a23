/*
 * Checks that listeners hear of a speed change once and read the new speed, and that registered
 * tweens which already run take it over. `BattleData` is static, so the speed is set anew before
 * each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { engine, Node } from '@/engine';
import { tween } from '@/engine/tween';
import { BattleData } from './BattleData';
import { BattleTweenMgr } from './BattleTweenMgr';

beforeEach(() => BattleData.setTimeScale(1.2));

// In the first case the second `pause` returns early; otherwise it would remember 1e-9 as the
// speed to go back to, and `resume` would not bring 1.2.
test.each([
  ['pausing twice', ['pause', 'pause', 'resume'], [1e-9, 1.2]],
  ['resuming what runs', ['resume'], []],
  ['choosing a speed meanwhile, which ends the pause', ['pause', 2, 'resume'], [1e-9, 2]],
] as const)('%s changes the speed to the last one, and tells it once', (_, acts, expected) => {
  const told: number[] = [];
  // The array also serves as the listener's owner, by which `removeAll` finds it.
  EventManager.Event.on(EventKeyEnum.battle_timeScale, () => told.push(BattleData.timeScale), told);
  for (const act of acts) {
    if (typeof act === 'number') BattleData.setTimeScale(act);
    else BattleData[act]();
  }
  EventManager.Event.removeAll(told);
  expect(told).toEqual(expected);
});

test('waits that run already follow the speed; those of destroyed nodes are forgotten', () => {
  const [node, gone] = [new Node(), new Node()];
  let isDone = false;
  const wait = tween(node).delay(3);
  BattleTweenMgr.registerTween(wait.call(() => (isDone = true)).start(), 1);
  BattleTweenMgr.registerTween(tween(gone).delay(3).start(), 1);
  gone.destroy();
  BattleData.pause();
  expect(BattleTweenMgr.battleTweenList).toEqual([wait]);
  // 5 seconds at a speed of 1e-9 hardly move the wait of 3; one second at speed 3 then completes
  // it.
  engine.step(5);
  expect(isDone).toBe(false);
  BattleData.setTimeScale(3);
  engine.step(1);
  expect(isDone).toBe(true);
});
