import { changeHunt } from '@demo/hunt';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { modeStates } from '@/modes/pve/hub/timedModes';
import { battleDataHelper } from '@/player/battleDataHelper';
import { newQueue } from '@/player/EmbattleQueueData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { stage } from '@/testing/stage';
import { huntBattleHelper } from './huntBattleHelper';
import { huntData } from './huntData';
import { huntHeroData } from './huntHeroData';
import { huntNet } from './huntNet';
import type { HuntTeam } from './huntRecords';
import { huntRedHelper } from './huntRedHelper';
import { huntRules } from './huntRules';

const WIN = 'battleScene/prefabs/battleEnd/battleEndWin';

const demo = await useDemo();
beforeAll(async () => {
  // A Tuesday.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-08T04:00:00Z') });
  await login();
  stage();
});
afterEach(() => vi.restoreAllMocks());

const tester = () => demo.player('tester');
const saveLineUp = (...lines: string[][]) => {
  const queues = lines.map((heroIdAliasList) => ({ ...newQueue(1), heroIdAliasList }));
  vi.spyOn(battleDataHelper, 'getBattleData').mockReturnValue(queues);
};

test('maps open one after another, each from its day on', () => {
  const states = () => [1, 2, 3, 4].map((map) => huntData.getMainItemInfo(map));
  expect(states().map((state) => [state!.isOpen, state!.notice, ...state!.params])).toEqual([
    [true, ''],
    [false, '9_hunt_95'],
    [false, '9_hunt_52', '1'],
    [false, '9_hunt_52', '2'],
  ]);
  changeHunt(tester(), { mapData: { 1: { bFinished: true } } });
  return vi.waitFor(() => {
    expect([states()[0]!.isClear, states()[1]!.isOpen, huntData.getCurrentMapId()]).toEqual([true, true, 2]);
    expect(huntRedHelper.huntChallengeRed()).toBe(1);
  });
});

test('the hunt ends an hour before the next one begins', () => {
  const next = huntRules.getTimeInfo().endTime;
  const untilAt = (hoursBefore: number) => {
    vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(next - hoursBefore * 3_600_000);
    return modeStates[BATTLE_SCENE.PVE_HUNT]!(() => {}).until;
  };
  expect([untilAt(2), untilAt(0.5)]).toEqual([next - 3_600_000, next]);
});

test('who comes by coins sees at once that a camp can grow', async () => {
  const changed = vi.spyOn(ReminderProxy, 'changeValue');
  tester().changeBag({ propMap: { [huntRules.coinId]: { id: huntRules.coinId, num: 900_000 } } });
  await push(tester(), 'test', {});
  expect(changed).toHaveBeenCalledWith(Red.HuntLevelUp);
});

test('camps and treasures strengthen those who hunt', async () => {
  const before = huntHeroData.getHuntHero(20405)!;
  const level = huntData.getCampLevel(before.race);
  expect(huntData.getLevelUpAtkPer(before.race, 0)).toBe(150 * level);
  changeHunt(tester(), { treasureArr: [8965] });
  await new Promise<void>((done) => huntNet.campLevelUp(before.race, done));
  expect(huntData.getLevelUpAtkPer(before.race)).toBe(170 * (level + 1));
  const after = huntHeroData.getHuntHero(20405)!;
  expect(after.attr!.atk / before.attr!.atk).toBeCloseTo((10_000 + 170 * (level + 1)) / (10_000 + 150 * level));
  expect(after.combat).toBeGreaterThan(before.combat!);
  expect(huntHeroData.getHuntHero(1)).toBeNull();
});

test('a team that leaves is gone from the store, also when it is told of as nobody', async () => {
  const team = {
    teamUserId: 5,
    createTime: 1,
    fullTime: 0,
    finalEventId: 1001,
    userMap: { 5: { userId: 5 }, 6: { userId: 6 } },
  };
  await push(tester(), 'on_pve_hunt_team_change', { teamMap: { 3: team, 4: team } as object, selfTeamIncId: 3 });
  await push(tester(), 'on_pve_hunt_team_change', { teamMap: { 3: { userMap: { 6: null } }, 4: null } });
  const { teamMap, selfTeamIncId } = Invoke.huntTeamData.getTeamData();
  const members = Object.values(teamMap).map(({ userMap }: HuntTeam) => Object.keys(userMap));
  expect([selfTeamIncId, members]).toEqual([3, [['5']]]);
});

test('a fight is skipped only with somebody to fight in each team that is needed', async () => {
  const goEmbattle = vi.spyOn(huntBattleHelper, 'goHuntEmbattle').mockImplementation(() => {});
  saveLineUp(['20405'], ['20401']);
  expect(huntBattleHelper.isNullHeroList()).toBe(false);
  changeHunt(tester(), { mapData: { 2: { bGroup2: true } } });
  await vi.waitFor(() => expect(huntData.isOpenGroup2()).toBe(true));
  expect(huntBattleHelper.isNullHeroList()).toBe(false);
  saveLineUp(['20405'], ['99999']);
  expect(huntBattleHelper.isNullHeroList()).toBe(true);
  expect(goEmbattle).not.toHaveBeenCalled();
});

test('a skipped fight ends the event and shows its result', async () => {
  const heroIdAliasList = ['20405', '21401', '23401', '22406', '20401'];
  const key = `${BATTLE_SCENE.PVE_HUNT}-${BATTLE_MODE.ATTACK}`;
  tester().changeUser({ commonCountData: { atkAndDefMap: { [key]: [{ ...newQueue(1), heroIdAliasList }] } } });
  const shown = vi.spyOn(Invoke.Loader, 'loadPrefab').mockImplementation(() => {});
  huntBattleHelper.sendSkipBattle(2, 1, 0);
  await vi.waitFor(() => expect(shown).toHaveBeenCalled());
  expect([shown.mock.lastCall![0], huntData.getEventInfo(2, 1)!.bFinished]).toEqual([WIN, true]);
});
