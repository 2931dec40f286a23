import { startBattle } from '@demo/features/modes/abyss';
import { DELETED, merge } from '@demo/merge';
import { useDemo } from '@demo/testing';
import { uniq } from 'es-toolkit';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { type Node, tap } from '@/engine';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { type AbyssTeam, pveAbyssHelper as abyss } from './pveAbyssHelper';
import type { pveAbyssInvitePrefab } from './pveAbyssInvitePrefab';
import type { pveAbyssMemberInvitePrefab } from './pveAbyssMemberInvitePrefab';

const FOLDER = 'mainScene/prefabs/pveAbyss/';
const MODE = `${FOLDER}pveAbyssPrefab`;
const HALL = `${FOLDER}pveAbyssInvitePrefab`;
const RECRUIT = `${FOLDER}pveAbyssMemberInvitePrefab`;
const FLIP = `${FOLDER}pveAbyssFlipPrefab`;

const demo = await useDemo();
beforeAll(() => login());
beforeEach(() => stage(MODE, HALL, RECRUIT, FLIP, 'public/prefabs/ReminderBadge'));
afterEach(() => vi.restoreAllMocks());

const press = (screen: Node, name: string): void => {
  run(0.6);
  tap(screen.findDescendant(name)!);
};
function rowOf(screen: Node, list: string, index: number): Node {
  run(0.1);
  return screen.findDescendant(list)!.$ScrollViewE.getNodeItemByIndex(index)!;
}
const toasts = () => {
  const show = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  return () => show.mock.calls.map(([key]) => key);
};

test('closed floors can be looked at, and say when they open', async () => {
  const screen = await open(MODE, 'TopFullScreen');
  const tipOf = (index: number): string | false => {
    press(rowOf(screen, '_tabs', index), '_bg');
    const tip = screen.findDescendant('_labTip')!;
    return tip.active && tip.$Label.string;
  };
  expect([tipOf(1), tipOf(2)]).toEqual([false, '以SSS评分通关上一难度后开启']);
  vi.spyOn(abyss, 'getNextDifficulty').mockReturnValue(3);
  expect([tipOf(2), tipOf(3)]).toEqual(['次日开启', '以SSS评分通关上一难度后开启']);
});

test('invitations call as long as one of the teams has a free seat', () => {
  const [first, second] = abyss.getInvitations();
  const full = { ...first, battleUserIdArr: [1, 2, 3] };
  const calls = (...teams: AbyssTeam[]): number => {
    vi.spyOn(abyss, 'getInvitations').mockReturnValue(teams);
    return abyss.getInBvitedMapRed();
  };
  expect([calls(full, second), calls(full)]).toEqual([1, 0]);
});

test('a leader fills the team, starts it and turns the card that the battle leaves', async () => {
  const player = demo.player('tester');
  const told = toasts();
  abyss.createTeam({ difficulty: 1, joinType: 1, remark: '' });
  await vi.waitFor(() => expect(abyss.getOwnTeam()?.difficulty).toBe(1));
  expect(abyss.getJoinRed()).toBe(1);
  const hall = await open(HALL, 'TopFullScreen');
  const calls = (name: string) =>
    hall.findDescendant(name)!.findDescendant('ReminderBadge')?.activeInHierarchy ?? false;
  await vi.waitFor(() => expect([calls('_btnRecruit'), calls('_ready')]).toEqual([true, false]));
  press(hall, '_ready');
  press(hall, '_btnRecruit');
  const recruits = await opened(RECRUIT);
  await vi.waitFor(() => expect(rowOf(recruits, '_list', 0)).toBeTruthy());
  for (const people of [2, 3]) {
    // The list may still hold who was invited before.
    press(rowOf(recruits, '_list', people), '_btnInvite');
    await vi.waitFor(() => expect(Object.keys(abyss.getOwnTeam()!.userMap)).toHaveLength(people));
  }
  // No seat is left.
  expect(recruits.isValid).toBe(false);
  expect([told(), abyss.getJoinRed()]).toEqual([['abyssBattle_tips11', '7_abyss66', '7_abyss66'], 0]);
  await vi.waitFor(() => expect([calls('_btnRecruit'), calls('_ready')]).toEqual([false, true]));

  press(hall, '_ready');
  await vi.waitFor(() => expect(abyss.getOwnTeam()!.autoBattleTime).toBeGreaterThan(0));
  press(hall, '_ready');
  await vi.waitFor(() => expect(abyss.getOwnTeam()!.autoBattleTime).toBe(0));

  vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(true);
  startBattle(player);
  const { mapId, uuid } = await vi.waitUntil(() => {
    const battle = BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.PVE_ABYSS);
    return battle ? { mapId: battle, uuid: '' } : undefined;
  });
  const settlement = await new Promise<Settlement>((settled, failed) =>
    battleModes[BATTLE_SCENE.PVE_ABYSS]!.end!(
      { uuid, mapId, place: parseMapId(mapId)!, battleInfo: null },
      settled,
      failed,
    ),
  );
  expect(settlement).toMatchObject({ bWin: true, round: expect.any(Number) });
  expect([abyss.getFlipRewardCountRed(), abyss.getRewardsLeft()]).toEqual([1, { left: 2, total: 3 }]);

  const show = vi.spyOn(getItems, 'show').mockImplementation(() => {});
  press(hall, '_btn_flip');
  const flip = await opened(FLIP);
  await vi.waitFor(() => expect(rowOf(flip, '_cards', 0)).toBeTruthy());
  press(flip, '_btnFlip');
  await vi.waitFor(() => expect(show).toHaveBeenCalledWith({ getItemList: [expect.anything()] }));
  press(flip, '_btnFlip');
  expect([told().at(-1), abyss.getFlipRewardCountRed()]).toEqual(['7_abyss81', 0]);
});

test('a card can be turned by itself, and the button turns those that are left', async () => {
  const cards = ['a', 'b', 'c'].map((battleIncId) => {
    return { battleIncId, scoreLevel: 3, userReardArr: [{ id: 2, num: 5 }], bReceive: false };
  });
  vi.spyOn(abyss, 'getCardList').mockImplementation((_, done) =>
    done!({ cardDataMap: Object.fromEntries(cards.entries()) }),
  );
  vi.spyOn(getItems, 'show').mockImplementation(() => {});
  const ask = vi.spyOn(abyss, 'openCard').mockImplementation((_, done) => done!({ rewardArr: [] }));
  const flip = await open(FLIP, 'Canvas');
  run(0.1);
  const backs = () => {
    run(0.5);
    return cards.map((_, i) => rowOf(flip, '_cards', i).findDescendant('_imgCardBack')!.active);
  };
  press(rowOf(flip, '_cards', 1), '_btnClick');
  expect(backs()).toEqual([true, false, true]);
  press(flip, '_btnFlip');
  expect(backs()).toEqual([false, false, false]);
  expect(ask.mock.calls.map(([sent]) => sent.battleIncId)).toEqual(['b', 0]);
});

test('who leaves has left only when the server says so', async () => {
  const told = toasts();
  const hall = await open(HALL, 'TopFullScreen');
  demo.disturb('game.abyssHandler.exitTeam', { code: 500, times: 1 });
  demo.disturb('game.abyssHandler.dissolveTeam', { code: 500, times: 1 });
  const setisExit = vi.spyOn(abyss, 'setisExit');
  press(hall, '_exit');
  await vi.waitFor(() => expect(setisExit.mock.calls).toEqual([[true], [false]]));
  expect([told(), abyss.getOwnTeam()]).toEqual([[], expect.anything()]);
  press(hall, '_exit');
  await vi.waitFor(() => expect(told()).toEqual(['7_abyss56']));
  expect(abyss.getOwnTeam()).toBeUndefined();
});

test('the hall hides teams whose leader has to agree, as long as that is ticked', async () => {
  const hall = await open(HALL, 'TopFullScreen', (node) =>
    node.getComponent<pveAbyssInvitePrefab>('pveAbyssInvitePrefab')!.setData(0),
  );
  const kinds = () => {
    const teams = hall.findDescendant('_list')!.$ScrollViewE.getScrollviewDatas<AbyssTeam>();
    return uniq(teams.map(({ joinType }) => joinType)).sort();
  };
  expect(kinds()).toEqual([0, 1]);
  press(hall, '_toggle2');
  expect(kinds()).toEqual([0]);
  press(hall, '_toggle2');
  expect(kinds()).toEqual([0, 1]);
});

test('a team that others have ended is told of', async () => {
  const player = demo.player('tester');
  const told = toasts();
  abyss.createTeam({ difficulty: 1, joinType: 0, remark: '' });
  const team = await vi.waitUntil(() => abyss.getOwnTeam());
  const teamMap = { [team.teamIncId]: DELETED };
  merge(player.data.abyssBattleData, { teamMap });
  await push(player, 'on_abyss_battle_change', { teamMap });
  expect(told()).toEqual(['abyss_gone']);
});

test('a leader sees at once who asks to join meanwhile', async () => {
  const player = demo.player('tester');
  abyss.createTeam({ difficulty: 1, joinType: 1, remark: '' });
  const team = await vi.waitUntil(() => abyss.getOwnTeam());
  const recruits = await open(RECRUIT, 'Canvas', (node) =>
    node.getComponent<pveAbyssMemberInvitePrefab>('pveAbyssMemberInvitePrefab')!.setData(true, team),
  );
  const names = () => recruits.findDescendant('_list')!.$ScrollViewE.getScrollviewDatas<{ nickname: string }>();
  const before = names().length;
  const applicant = { userId: 9, nickname: 'Late', flag: 1401, level: 60, combat: 1, gameId: 1 };
  await push(player, 'on_abyss_battle_change', { applyUserMap: { [player.userId]: { 9: applicant } } });
  expect(names()).toHaveLength(before + 1);
});

test('applications call only the leader of a team with a free seat', () => {
  const self = demo.player('tester').userId;
  const data = abyss.getAbyssBattleData();
  const before = { ...data };
  const redOf = (leaderUserId: number, seats: number, isRobot = false): number => {
    const battleUserIdArr = [self, 7, 8].slice(0, seats);
    const team = { leaderUserId, battleUserIdArr, userMap: { [self]: { bRobot: isRobot } } };
    Object.assign(data, { teamMap: { 1: team as unknown as AbyssTeam }, applyUserMap: { [self]: { 9: {} } } });
    return abyss.getJoinRed();
  };
  expect([redOf(self, 2), redOf(self, 3), redOf(7, 2), redOf(self, 2, true)]).toEqual([1, 0, 0, 0]);
  Object.assign(data, before);
});
