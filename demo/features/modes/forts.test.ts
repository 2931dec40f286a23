/*
 * Plays a solo fort run through its routes and checks when a wave is counted, when a skill is
 * chosen and to which day a finished floor belongs. Requests go in a fixed order: beforeChallenge,
 * a skill where one is offered, challenge for each wave, then endChallenge. The tests compare the
 * run state kept in the player's data.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { FortRunState } from '@/modes/pve/space_warp/FortStore';
import { onWednesday } from '@/testing/day';
import { answer } from '../../args';
import type { Body } from '../../feature';
import type { Player } from '../../player';
import { routes, turnDay, World } from '../../world';

// Squad forts are open.
onWednesday();

/** He stands before the third wave of a floor, for which a skill is chosen; two more are left behind it. */
let player: Player;
// A fresh world for each test, because the routes change the run.
beforeEach(() => {
  player = new World().player('captain');
});

const ask = (route: string, body: Body = {}) => answer(routes.get(`game.${route}`)!, player, body);
/**
 * A function, so that each check reads the present state and not an older one.
 */
const run = () => player.data.userData.pveFortSoloData as Required<FortRunState>;
const choose = () => ask('fortHandler.selectSkill', { scene: 34, skillId: run().offers[0] });

test('a wave counts once the run goes on from it, or ends: who gives it up has to fight it again', () => {
  const before = run().lastFinishFbId;
  ask('fortSoloHandler.beforeChallenge');
  choose();
  const counted = [];
  for (let wave = 3; wave <= 5; wave++) {
    ask('fortSoloHandler.challenge');
    counted.push(run().lastFinishFbId - before);
  }
  // Each challenge counts the wave before it, so the first adds nothing and the third wave fought
  // isn't counted yet.
  expect(counted).toEqual([0, 1, 2]);
  expect(ask('fortSoloHandler.endChallenge', { giveUp: true })).toMatchObject({ rewards: [{ num: 8_000 }] });
  expect([run().lastFinishFbId - before, run().dayPassNum]).toEqual([2, undefined]);
  ask('fortSoloHandler.beforeChallenge');
  ask('fortSoloHandler.challenge');
  expect(ask('fortSoloHandler.endChallenge', { giveUp: false })).toMatchObject({ rewards: [{ num: 40 }] });
  expect([run().lastFinishFbId - before, run().dayPassNum]).toEqual([3, 1]);
});

test('before a wave one skill is chosen, also by those who take the run up again', () => {
  ask('fortSoloHandler.beforeChallenge');
  choose();
  // A copy, as the live map could change along with the run and the comparison would prove
  // nothing.
  const chosen = structuredClone(run().skillMap);
  ask('fortSoloHandler.beforeChallenge');
  expect([run().offers, run().skillMap]).toEqual([[], chosen]);
  ask('fortSoloHandler.challenge');
});

test('a floor that is ended the next day counts for the day on which it was fought', () => {
  ask('fortSoloHandler.beforeChallenge');
  choose();
  for (let wave = 3; wave <= 5; wave++) ask('fortSoloHandler.challenge');
  // Only Date is faked; real timers go on working.
  vi.useFakeTimers({ now: Date.now() + 86_400_000, toFake: ['Date'] });
  turnDay(player);
  ask('fortSoloHandler.endChallenge', { giveUp: false });
  expect([run().lastFinishFbId, run().dayPassNum]).toEqual([1020, 0]);
  vi.useRealTimers();
});
