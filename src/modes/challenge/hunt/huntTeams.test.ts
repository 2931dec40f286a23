/*
 * Plays the grading and the hunt in teams against the demo server, from the list of teams to the
 * settlement of a battle. The tests share one login and one demo player, and their order counts:
 * the one that expects a question about the missing line-up has to run before the last one saves a
 * line-up. Requests and pushes are answered later, so steps wait for the client's data before they
 * look at the screen.
 */
import { joinPlayer, startBattle } from '@demo/features/modes/huntTeams';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { BattleUserData } from '@/battle/BattleInfo';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes } from '@/battle/battleModes';
import type { MapIdInfo } from '@/battle/parseMapId';
import { damageByUser } from '@/battle/ui/results/battleEndHuntGroup';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { overlays } from '@/net/overlays';
import { newQueue } from '@/player/EmbattleQueueData';
import { login, showNotices } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { Confirm } from '@/ui/overlays/Confirm';
import { huntBattleHelper } from './huntBattleHelper';
import { huntBossGroupItemPrefab } from './huntBossGroupItemPrefab';
import { huntData } from './huntData';
import { huntNet } from './huntNet';

const FOLDER = 'mainScene/prefabs/huntPrefab/';
const [GRADE, TEAMS] = [`${FOLDER}huntGrade/huntGradePrefab`, `${FOLDER}huntBoss/huntBossGroupPrefab`] as const;
const HOME = `${FOLDER}huntMain/huntMainPrefab`;

const demo = await useDemo();
showNotices();
beforeAll(async () => {
  // A Tuesday.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-08T04:00:00Z') });
  await login();
});
beforeEach(() => stage(GRADE, TEAMS, HOME));
afterEach(() => vi.restoreAllMocks());

const tester = () => demo.player('tester');
const press = (screen: Node, name: string): void => tap(screen.findDescendant(name)!);

const openTeams = async (): Promise<Node> => {
  const screen = await open(TEAMS, 'Canvas', (node) => node.$huntBossGroupPrefab.setData({ mapId: 1 }));
  // The teams come with an answer, so the screen is handed on only when at least one row is there.
  await vi.waitFor(() => expect(rows(screen).length).toBeGreaterThan(0));
  return screen;
};

/** The teams on the screen from the top, each with its buttons and its line of time. */
function rows(screen: Node): { node: Node; shows: string[] }[] {
  run(0.3);
  // Cells that aren't active in the scene don't count as teams; with them the comparisons of whole
  // lists would fail.
  const cells = screen.getComponentsInChildren(huntBossGroupItemPrefab).filter(({ node }) => node.activeInHierarchy);
  // The order in which components are found need not be that on the screen, so the index of each
  // cell decides.
  return cells
    .sort((a, b) => a.index - b.index)
    .map(({ node }) => ({
      node,
      shows: ['_btnJoin', '_btnDissolve', '_btnExit', '_countTime'].filter((name) => node.findDescendant(name)!.active),
    }));
}

/**
 * The line-up is changed on the server's side, under the key of scene and mode. The client hears
 * of it later, so a test must wait until isNullHeroList is false before it creates a team.
 */
function saveLineUp(heroIdAliasList: string[]): void {
  const key = `${BATTLE_SCENE.PVE_HUNT}-${BATTLE_MODE.ATTACK}`;
  tester().changeUser({ commonCountData: { atkAndDefMap: { [key]: [{ ...newQueue(1), heroIdAliasList }] } } });
}

test('a refused grading can be repeated, and one whose answer was lost counts', async () => {
  const screen = await open(GRADE);
  // The server has graded the player, of which he doesn't know.
  const unknown = vi.spyOn(huntData, 'getIsGrade').mockReturnValue(false);
  // The effect of a grade.
  vi.spyOn(Invoke.Loader, 'loadSpineSkeleton').mockImplementation((_path, _skeleton, _loaded, failed) => failed?.());
  const toast = vi.spyOn(overlays, 'toast');
  press(screen, '_btnGrade');
  await vi.waitFor(() => expect(toast).toHaveBeenCalled());
  expect(screen.findDescendant('_btnConfirm')!.active).toBe(false);
  // From here on the client knows the grade that it has already, so the second press leads to the
  // confirmation instead of another refusal.
  unknown.mockRestore();
  run(0.5);
  press(screen, '_btnGrade');
  await vi.waitFor(() => expect(screen.findDescendant('_btnConfirm')!.active).toBe(true));
  expect(huntData.getIsGrade()).toBe(true);
  run(0.3);
  const ended = vi.fn();
  Invoke.Event.once(EventKeyEnum.HUNT_GRADE_END, ended);
  press(screen, '_btnConfirm');
  expect([ended.mock.calls.length, screen.isValid]).toEqual([1, false]);
});

test('there are no teams only once that is known', async () => {
  // The request is held back, so the test itself decides when the answer comes.
  const ask = vi.spyOn(huntNet, 'getTeams').mockImplementation(() => {});
  const screen = await open(TEAMS, 'Canvas', (node) => node.$huntBossGroupPrefab.setData({ mapId: 1 }));
  const says = () => screen.findDescendant('_none')!.active;
  const before = says();
  // The second argument is the callback. An empty teamMap is an answer too, and only now may the
  // screen say that there are no teams.
  ask.mock.lastCall![1]({ teamMap: {}, selfTeamIncId: 0 });
  expect([before, says()]).toEqual([false, true]);
  screen.destroy();
});

test('whoever hunts with others needs a line-up', async () => {
  const asked = vi.spyOn(Confirm, 'show').mockImplementation(() => () => {});
  const screen = await openTeams();
  press(screen, '_btnCreate');
  press(rows(screen)[0].node, '_btnJoin');
  // Creating and joining must each ask once, which makes two.
  expect(asked).toHaveBeenCalledTimes(2);
});

test('nothing of the hunt is left open behind the map to which a battle leads back', async () => {
  const teams = await openTeams();
  const place = { huntInfo: { mapIndex: 1 } } as MapIdInfo;
  // The promise ends when the way back calls done; by then the list of teams must be gone and the
  // main screen open.
  await new Promise<void>((done) => battleModes[BATTLE_SCENE.PVE_HUNT]!.back!(place, {}, done));
  expect([teams.isValid, Invoke.Loader.isOpenPrefab(HOME)]).toEqual([false, true]);
});

test('a team of two goes to battle by itself, and the damage of both counts', async () => {
  saveLineUp(['20405', '21401', '23401', '22406', '20401']);
  await vi.waitFor(() => expect(huntBattleHelper.isNullHeroList()).toBe(false));
  const screen = await openTeams();
  // Of the three teams at the start, the middle one can't be joined.
  expect(rows(screen).map(({ shows }) => shows)).toEqual([['_btnJoin'], [], ['_btnJoin']]);
  press(screen, '_btnCreate');
  await vi.waitFor(() => expect(Invoke.huntTeamData.getSelfTeamIncId()).toBeGreaterThan(0));
  const id = Invoke.huntTeamData.getSelfTeamIncId();
  // The player's new team comes first, which makes four rows. As its founder he can dissolve it,
  // and the other teams no longer offer to be joined.
  expect(rows(screen).map(({ shows }) => shows)).toEqual([['_btnDissolve', '_countTime'], [], [], []]);
  // The second member makes the team full: fullTime is set and the label starts to count from
  // [10].
  joinPlayer(tester(), id);
  await vi.waitFor(() => expect(Invoke.huntTeamData.getTeamData().teamMap[id].fullTime).toBeGreaterThan(0));
  expect(rows(screen)[0].node.findDescendant('_countTime')!.$Label.string).toContain('[10]');

  // The spy takes the place of the real check and answers true; what matters is that it is asked
  // about PVE_HUNT, which shows that the start of the battle has reached the client.
  const begun = vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(true);
  startBattle(tester(), id, Invoke.huntTeamData.getTeamData().teamMap[id].fullTime);
  await vi.waitFor(() => expect(begun).toHaveBeenCalledWith(BATTLE_SCENE.PVE_HUNT));
  // Once the battle has begun the player has no team any more, so the id is back at 0.
  expect(Invoke.huntTeamData.getSelfTeamIncId()).toBe(0);
  // The battle is found by its scene, and the report and the settlement are then asked for with
  // the same id.
  const mapId = BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.PVE_HUNT)!;
  const report = await new Promise<Parameters<typeof damageByUser>[0]>((done) =>
    BattlingDataMgr.asynGetBattleingBattleData(mapId, done),
  );
  const settlement = await new Promise<object>((done) => huntNet.endChallenge({ uuid: '', mapId }, done, () => {}));
  const { userDataArr } = settlement as { userDataArr: BattleUserData[] };
  const damage = damageByUser(report);
  // Each user of the settlement is looked up in the report. One who is missing there gives
  // undefined, which isn't above 0, so the test fails if either player's damage is lost.
  expect(userDataArr.map(({ userId }) => damage.get(userId!)! > 0)).toEqual([true, true]);
  expect(huntData.getHuntInfo()!.mapData[1].bFinished).toBe(true);
  run(0.1);
  expect(screen.isValid).toBe(false);
});
