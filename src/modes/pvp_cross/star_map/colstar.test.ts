/*
 * Follows the star-map war itself from the first moves to the end of a season and the start of the
 * next. Changes go through the demo server or straight into the war data, and the tests then check
 * who stands where, what was logged and which points were reported. They run in order on one
 * shared player: teams stay where an earlier test has put them, and the last two empty the map and
 * fill it again. Changes from the server arrive later, which is why many checks wait for them.
 */
import { changeWar, freshWar } from '@demo/colstar';
import { DELETED } from '@demo/merge';
import { OTHERS } from '@demo/others';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { ServerMoment } from '@/core/ServerMoment';
import { Invoke } from '@/core/services';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { stage } from '@/testing/stage';
import { PopupManager } from '@/ui/screens/PopupManager';
import { warDays } from './colstarTimes';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData as war } from './pvpColstarData';
import { pvpColstarLogMgr } from './pvpColstarLogMgr';
import { pvpColstarNet } from './pvpColstarNet';
import { pvpColstarRedHelper } from './pvpColstarRedHelper';

/**
 * Used both as camps and as points, since a camp goes by the id of its home.
 */
const [HOME, ENEMIES] = [1001, 1002];

const demo = await useDemo();
beforeAll(async () => {
  await login();
  stage();
});
afterEach(() => vi.restoreAllMocks());

const tester = () => demo.player('tester');
/**
 * Turns a request with two callbacks into a promise: true if it was accepted, false if it was
 * refused.
 */
const answered = (ask: (done: () => void, failed: () => void) => void) =>
  new Promise<boolean>((end) =>
    ask(
      () => end(true),
      () => end(false),
    ),
  );

/** The points that a change told of. */
function updates(): () => (readonly number[])[] {
  // The list also serves as the listener's target. Emptying it on reading means that a call
  // returns just the updates since the previous one.
  const heard: (readonly number[])[] = [];
  Invoke.Event.on(Event.pvpColstarPointUpdate, (points) => heard.push(points), heard);
  return () => heard.splice(0);
}

test('the map leads from home to points that can be taken, and moves stay among friends', async () => {
  await new Promise<void>((done) => war.checkFirstEnter(done));
  expect(war.getPointSelfTeamIndexs(HOME)).toEqual([0, 1, 2]);
  // A neighbour of home that belongs to the same camp: the team may move there but not attack it.
  const [near] = cfg.getPointConnect(HOME).filter(({ id }) => war.getPointCampId(id) === HOME);
  expect(war.isEnableTeamMovePoint(0, near.id)).toBe(true);
  expect(war.isSelfTeamEnableAtkPoint(0, near.id)).toBe(false);
  const heard = updates();
  expect(
    await answered((done, failed) => pvpColstarNet.userMove({ strongPointId: near.id, index: 0 }, done, failed)),
  ).toBe(true);
  // A move is told once, with the point that was left and the one that was reached, so that both
  // can redraw.
  expect(heard()).toEqual([[HOME, near.id]]);
  expect(war.getPointSelfTeamIndexs(near.id)).toEqual([0]);
  expect(pvpColstarLogMgr.getMyLogs()[0].cmdNum).toBe(3);
  // The home of the other camp is no place to move to, so the request has to fail.
  expect(
    await answered((done, failed) => pvpColstarNet.userMove({ strongPointId: ENEMIES, index: 1 }, done, failed)),
  ).toBe(false);
});

test('a team stands on one point only, and those of a user who has left on none', async () => {
  // A user of the server that fights for `HOME`, whose team stands there at first.
  const { userId } = OTHERS.find(({ gameId }) => gameId === 1)!;
  const heard = updates();
  changeWar(tester(), { userGameDataMap: { [userId]: { teamMap: { 0: { strongPointId: 2034 } } } } });
  // Teams are keyed by user and team index, so that several teams of one user can stand on a
  // point.
  await vi.waitFor(() => expect(war.getPointTeamMap(2034)).toEqual({ [`${userId}_0`]: userId }));
  expect(war.getPointTeamMap(HOME)).not.toHaveProperty(`${userId}_0`);
  // Moving also takes the team off its old point; otherwise it would be counted on both.
  expect(heard()).toEqual([[HOME, 2034]]);
  changeWar(tester(), { userGameDataMap: { [userId]: DELETED as never } });
  await vi.waitFor(() => expect(war.getPointTeamCount(2034)).toBe(0));
  // An empty map of users takes all teams off their points, the player's own included, even though
  // this is a partial change.
  war.mergeData({ mapDataMap: { userGameDataMap: {} } }, false);
  expect(war.getPointTeamCount(HOME)).toBe(0);
  // All of it again, as after a new login.
  war.mergeData(structuredClone(tester().data.colstarData), true);
  // The full data has been read in again from the demo server's record, and the user who has left
  // must not return with it.
  expect(Object.keys(war.getPointTeamMap(HOME)).some((key) => key.startsWith(String(userId)))).toBe(false);
});

test('why a point can’t be attacked', () => {
  const next = cfg.getPointConnect(HOME)[0].id;
  // Gives the neighbouring point a chosen camp and number of teams. These spies stay for the rest
  // of the test.
  const points = (campId: number | undefined, teams: number) => {
    vi.spyOn(war, 'getPointCampId').mockReturnValue(campId);
    vi.spyOn(war, 'getPointTeamCount').mockReturnValue(teams);
    return war.checkAtkAndTips(next, 1).tips;
  };
  vi.spyOn(war, 'isUnionCamp').mockImplementation((_, camp) => camp === 1003);
  // Checked before `points` is first called, while camps and teams are still the real ones.
  expect([war.checkAtkAndTips(ENEMIES, 1).tips, war.checkAtkAndTips(next, 9).tips]).toEqual(
    Array(2).fill('colstar_error_tips1'),
  );
  // In turn: the own camp, an allied one, an enemy point without teams, and an enemy point with
  // two, where the empty text means that nothing stands in the way.
  expect([points(HOME, 1), points(1003, 0), points(ENEMIES, 0), points(ENEMIES, 2)]).toEqual([
    ...['colstar_error_tips2', 'colstar_error_tips3', 'colstar_error_tips4', ''],
  ]);
});

test('a point is taken when the last of those who held it is beaten', async () => {
  // An empty point, so that the one team placed there below is the last to be beaten.
  const target = cfg.getAllPointIds().find((id) => war.getPointTeamCount(id) === 0)!;
  const [from] = cfg.getPointConnect(target);
  const weakest = OTHERS.findLast(({ gameId }) => gameId === 2)!;
  const at = (strongPointId: number) => ({ teamMap: { 0: { strongPointId } } });
  // Sets the scene in one change: the enemy holds the target with a single team, and the player's
  // team 0 stands next to it.
  changeWar(tester(), {
    strongPointMap: { [target]: { campId: ENEMIES } },
    userGameDataMap: { [weakest.userId]: at(target), [tester().userId]: at(from.id) },
  });
  // The attack can't begin before the client has received that change.
  await vi.waitFor(() => expect(war.isSelfTeamEnableAtkPoint(0, target)).toBe(true));
  CurEmbattleMgr.setCurEmbattleParam({
    battleScene: BATTLE_SCENE.PVP_COLSTAR,
    pvpColstarInfo: { strongPointId: target, teamIndex: 0 },
  });
  const { start, end } = battleModes[BATTLE_SCENE.PVP_COLSTAR]!;
  start!(CurEmbattleMgr.getCurEmbattleParam(), () => {});
  const mapId = `30_${target}_0`;
  // `end` below settles the battle by this id, so `start` must have registered it first.
  await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.PVP_COLSTAR)).toBe(mapId));
  const { bWin } = await new Promise<Settlement>((settled) =>
    end!({ uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: null }, settled, () => {}),
  );
  // Victory hands the point to the player's camp and moves the attacking team onto it.
  expect([bWin, war.getPointCampId(target), war.getPointSelfTeamIndexs(target)]).toEqual([true, HOME, [0]]);
});

test('the war is announced at the first login of its days in each month', () => {
  const announce = vi.spyOn(PopupManager.getInstance(), 'addPopupList').mockReturnValue();
  // Fixed days, so that the dates below don't depend on the configured ones.
  vi.spyOn(cfg, 'getBattleDays').mockReturnValue([5, 20]);
  const clock = vi.spyOn(Invoke.userData, 'getServerRefreshMoment');
  // The login of this file may have announced that of its month.
  const logins = ['2021-01-04', '2021-01-05', '2021-01-06', '2021-02-20', '2021-03-21'].map((day) => {
    clock.mockReturnValue(new ServerMoment(Date.parse(day), 0));
    pvpColstarRedHelper.checkOpenPreview();
    return announce.mock.calls.length;
  });
  // Running totals of announcements. The 4th is too early, the 5th announces, the 6th falls in a
  // month already announced. February 20th is the last day but the first login in its month, so it
  // counts; March 21st is too late.
  expect(logins).toEqual([0, 1, 1, 2, 2]);
});

// On the 3rd the wait ends on the 5th of the same month, on the 21st on the 5th of the next. A war
// ends at the close of its last day: 20 days after February 1st is the 21st. With 31 as last day
// that would be March 4th, so the start of March limits it.
test.each([
  ['2027-02-03', [5, 20], false, '2027-02-05'],
  ['2027-02-20', [5, 20], true, '2027-02-21'],
  ['2027-02-21', [5, 20], false, '2027-03-05'],
  ['2027-02-20', [5, 31], true, '2027-03-01'],
])('on %s a war of the days %o is on: %s, until %s', (day, days, isFought, until) => {
  vi.spyOn(cfg, 'getBattleDays').mockReturnValue(days as [number, number]);
  vi.spyOn(Invoke.userData, 'getServerRefreshMoment').mockReturnValue(new ServerMoment(Date.parse(day), 0));
  expect(warDays()).toEqual({ isFought, until: Date.parse(until) });
});

test('the player’s own events are told apart from teams that others have sent', () => {
  const { userId } = tester();
  // Spreading the list gives an object keyed 0, 1, 2, like the records that the server sends. With
  // `true` the logs start afresh, so a call doesn't count the events of an earlier one.
  const told = (...events: object[]) => {
    pvpColstarLogMgr.classifyMyLog({ ...events } as never, true);
    return [pvpColstarLogMgr.getMyLogs().length, pvpColstarLogMgr.getDispatchLogs().length];
  };
  // Only the first event belongs to the player. One that names the player just as the other user
  // goes in neither log, and one without data is passed over.
  expect(told({ cmdNum: 3, data: { userId } }, { cmdNum: 3, data: { otherUserId: userId } }, { cmdNum: 3 })).toEqual([
    1, 0,
  ]);
  // An event that names the player on both sides appears in both logs, and its number may come as
  // text.
  expect(told({ cmdNum: '4', data: { userId, otherUserId: userId } })).toEqual([1, 1]);
  // Having no events at all clears both logs, even in a partial change.
  pvpColstarLogMgr.classifyMyLog({}, false);
  expect([pvpColstarLogMgr.getMyLogs(), pvpColstarLogMgr.getDispatchLogs()]).toEqual([[], []]);
});

test('the end of a season empties the map and tells all who show it', async () => {
  const heard = updates();
  // A map with nothing in it is how the end of a season is told.
  tester().push('on_colstar_change', { mapDataMap: {} });
  // One update that names all points, so that whatever shows any of them redraws.
  await vi.waitFor(() => expect(heard()).toEqual([cfg.getAllPointIds()]));
  expect([war.getPointTeamCount(HOME), pvpColstarLogMgr.getAllLogs().length]).toEqual([0, 0]);
});

test('with a new season its dots come by themselves', async () => {
  const recounted = vi.fn();
  // Registered before the push, so that the call can be put down to the new season.
  ReminderProxy.registerReminder(recounted, Red.pvpColstarShop, recounted);
  tester().push('on_colstar_change', freshWar(1));
  await vi.waitFor(() => expect(recounted).toHaveBeenCalled());
  expect(war.isOpen()).toBe(true);
});
