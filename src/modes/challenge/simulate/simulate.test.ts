/*
 * Checks the rules of an arena run, partly from tables and partly by playing runs against the
 * demo. The helpers follow the order of a run: begin takes a ticket and picks units, startBattle
 * stores a formation and catches the report of the battle, and fight hands that report to the mode
 * to be settled. The tests share one login and one activity, whose progress they read through
 * state, so what one test leaves behind is there for the next.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import type { BattleInfo } from '@/battle/BattleInfo';
import { BattleSceneEndMgr } from '@/battle/BattleSceneEndMgr';
import { BattleStorageMgr } from '@/battle/BattleStorageMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { offeredHeroes } from '@/formation/offeredHeroes';
import { battleDataHelper } from '@/player/battleDataHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { ActivityType } from '@/timed/ActivityHelper';
import { ArenaStep, simulateHelper as arena, BUY } from './simulateHelper';
import { simulatePrefab } from './simulatePrefab';
import { simulateSelectItemPrefab } from './simulateSelectPrefab';
import { canPick } from './startPick';

const PANEL = 'mainScene/prefabs/ActivityPrefab/simulate/simulatePrefab';
const activityId = ActivityType.simulate * 10;
const scene = BATTLE_SCENE.SIMULATE_ARENA;
const mode = battleModes[scene]!;
/**
 * The cast lets the tests pass just the two fields given here instead of a full formation
 * parameter.
 */
const param = { battleScene: scene, simulateInfo: { activityId } } as never as CurEmbattleParam;
const state = () => arena.getState(activityId);
const send = (buy: number) => new Promise((done) => arena.send(activityId, buy, done));
const select = (teamMap: Record<1 | 2 | 3, readonly number[]>) =>
  new Promise<void>((done) => arena.simulatedDuelSelect({ activityId, teamMap }, done));

await useDemo();
beforeAll(() => login());

/** Takes a ticket and picks the first units. */
async function begin(): Promise<number[]> {
  await send(BUY.enter);
  const picks: number[][] = [[], [], []];
  // Every group gets a unit before any gets its second, which leaves the groups with 2, 2 and 1.
  // Filling one group first could leave another empty at the fifth pick, and canPick refuses that.
  for (const group of [0, 1, 2, 0, 1]) {
    // A unit must not be in any group yet, and canPick must agree. Groups count from 0 here but
    // from 1 in heroTeamMap, hence the + 1 below.
    const isFree = (id: number) => !picks.flat().includes(id) && canPick(picks, group, id);
    picks[group].push(state().heroTeamMap![group + 1].find(isFree)!);
  }
  await select({ 1: picks[0], 2: picks[1], 3: picks[2] });
  return picks.flat();
}

async function startBattle(): Promise<BattleInfo> {
  // The last five, so that a unit won a moment ago, which stands at the end of the list, takes
  // part in the next battle.
  const heroIdAliasList = offeredHeroes(param)
    .slice(-5)
    .map(({ idAlias }) => idAlias);
  await new Promise<unknown>((done) =>
    battleDataHelper.setBattleData({ mode: 1, scene, list: [{ formationId: 1, heroIdAliasList }] }, done),
  );
  // The spy has to be in place before mode.start, or the report could be missed. It stands in for
  // the saving and resolves the promise with the battle; each further battle puts in its own
  // resolver.
  const report = new Promise<BattleInfo>((done) =>
    vi.spyOn(BattleStorageMgr, 'saveBattleInfo').mockImplementation(done),
  );
  mode.start!(param, () => {});
  return report;
}

async function fight(): Promise<Settlement> {
  const battleInfo = await startBattle();
  const { mapId } = battleInfo;
  const played = { uuid: battleInfo.result[0].uuid!, mapId, place: parseMapId(mapId)!, battleInfo };
  return new Promise((done) => mode.end!(played, done, () => {}));
}

// Races 4 and 5 are rare: 23401, 23403 and 23406.
test.each([
  ['the first one', [[], [], []], 0, 20401, true],
  ['a fourth of one group', [[20401, 20402, 20405], [], []], 0, 21401, false],
  ['the last one from a group that has given some', [[20401, 20402, 20405], [21401], []], 1, 21403, false],
  ['the last one from the empty group', [[20401, 20402, 20405], [21401], []], 2, 21403, true],
  ['one too many', [[20401, 20402, 20405], [21401], [21403]], 2, 21404, false],
  ['a third rare one', [[23401], [23403], []], 2, 23406, false],
  ['a common one beside two rare ones', [[23401], [23403], []], 2, 21404, true],
])('a run begins with units of each group: %s', (_, picks, group, id, expected) => {
  // With three units in the first group and one in the second, the fifth and last pick must go to
  // the empty third group: 21403 is refused for group 1 and accepted for group 2.
  expect(canPick(picks, group, id)).toBe(expected);
});

// Before a run the dot counts the tickets; while units wait to be picked it shows 1, even with no
// ticket left.
test.each([
  [ArenaStep.enter, 0, 0],
  [ArenaStep.enter, 1, 1],
  [ArenaStep.pick, 0, 1],
])('at step %d with %d tickets the red dot counts %d', (step, battleCount, count) => {
  const getState = vi.spyOn(arena, 'getState').mockReturnValue({ step, battleCount });
  expect(ReminderProxy.getReminderCount(Red.Simulate, activityId)).toBe(count);
  // The tests that follow need the real state again.
  getState.mockRestore();
});

test('a run takes a ticket, grows by a unit with each victory and ends with a reward', async () => {
  const tickets = state().battleCount!;
  const picked = await begin();
  expect(state()).toMatchObject({ step: ArenaStep.battle, battleCount: tickets - 1 });
  expect(offeredHeroes(param).map(({ id }) => id)).toEqual(picked);

  while (state().step !== ArenaStep.end) {
    const { totalWinCount = 0 } = state();
    const { bWin } = await fight();
    expect(state().totalWinCount).toBe(totalWinCount + Number(bWin));
    // Only a run that waits for a pick gets a new unit; otherwise the loop fights on, or stops if
    // the run is over.
    if (state().step !== ArenaStep.pick) continue;
    const [offer = []] = Object.values(state().heroTeamMap!);
    await select({ 1: offer, 2: [], 3: [] });
    expect(arena.getSimulateHeroList(activityId).at(-1)!.id).toBe(offer[0]);
  }
  await send(BUY.reward);
  expect(state().step).toBe(ArenaStep.enter);
});

test('the unit that was picked stays so when the panel is drawn anew', async () => {
  const picking = { step: ArenaStep.pick, totalWinCount: 1, heroTeamMap: { 1: [20401], 2: [20402] } };
  // Puts the state straight into the user data, so the panel opens in the middle of a pick without
  // any battle.
  Invoke.userData.setUserInfo({ activityData: { [`${scene}-${activityId}`]: picking } });
  await stage(PANEL);
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(simulatePrefab)!.setActivityId(activityId));
  const offers = () => panel.getComponentsInChildren(simulateSelectItemPrefab).map(({ $ui }) => $ui._select.active);
  // As long as no offer is there, each check also moves the game on by 0.1 seconds, without which
  // the panel would not get any further.
  await vi.waitUntil(() => offers().length > 0 || run(0.1));
  tap(panel.findDescendant('_btnSelect')!);
  panel.getComponent(simulatePrefab)!.updateUI();
  run(0.1);
  expect(offers()).toContain(true);
});

test('nobody escapes a defeat by giving up', async () => {
  await begin();
  const { mapId } = await startBattle();
  // The same function serves as both callbacks, so the promise settles whichever of them is
  // called; the state then tells what happened.
  await new Promise((done) => BattleSceneEndMgr.giveUpBattle(mapId, done, done));
  expect(state()).toMatchObject({ step: ArenaStep.end, totalWinCount: 0 });
});

test('tickets are on sale again when the player returns on another day', async () => {
  const all = arena.getTicketsLeft(activityId);
  for (let left = all; left > 0; left--) await send(BUY.ticket);
  expect(arena.getTicketsLeft(activityId)).toBe(0);

  // Only Date is faked, and it stands 24 hours ahead (86,400,000 ms). Real timeouts go on working,
  // so the login can finish, and it is this login on the new day that brings the tickets back.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 86_400_000 });
  await login();
  vi.useRealTimers();
  expect(arena.getTicketsLeft(activityId)).toBe(all);
});
