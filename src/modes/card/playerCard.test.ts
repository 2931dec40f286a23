import { OTHERS } from '@demo/others';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { assets, type Node, Prefab, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { EmbattleHeroInfo } from '@/formation/EmbattleHeroInfo';
import { openPrivateChat } from '@/social/chat/privateChat';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { userHeroInfo } from '@/units/info/userHeroInfo';
import { shipSkillsOf } from './playerCard';
import { pvpPointsRaceUserInfo } from './pvpPointsRaceUserInfo';

const CARD = 'mainScene/prefabs/pvpPointsRaceUserInfo/pvpPointsRaceUserInfo';
const UNIT = 'public/prefabs/userHeroInfo';
const OTHER = OTHERS[1];

await useDemo();
beforeAll(() => login());
afterEach(() => vi.restoreAllMocks());

async function openCard(userId: number): Promise<Record<string, Node>> {
  await stage(CARD);
  const node = await open(CARD, 'Canvas', (card) => card.getComponent(pvpPointsRaceUserInfo)!.setData({ userId }));
  const { $ui } = node.getComponent(pvpPointsRaceUserInfo)!;
  await vi.waitUntil(() => $ui._labUserName.$Label.string && $ui._txtCombat.$Label.string);
  run(0.1);
  return $ui;
}

test.each([
  ['in the order of casts', [3, 1, 2], [131, 111, 121]],
  ['by floor if no order was chosen', [], [111, 121, 131]],
  ['by floor if none is known', undefined, [111, 121, 131]],
])('skills of a ship stand %s; passive ones are left out', (_, skillSort, expected) => {
  const techMap = { 1: { useSkillMap: { 1: 111, 2: 121, 3: 131, 4: 142 } } };
  expect(shipSkillsOf({ shipData: { techMap }, battleLineup: { skillSort } }, 1)).toEqual(expected);
});

test('the own card leads to the settings, those of others to what can be done with them', async () => {
  const buttons = ($ui: Record<string, Node>) =>
    ['_LayoutBtn', '_btnPractice', '_btnHelpChallenge', '_btnSetting'].map((name) => $ui[name].activeInHierarchy);
  expect(buttons(await openCard(Invoke.userData.getUserInfo().userId!))).toEqual([false, false, false, true]);

  const $ui = await openCard(OTHER.userId);
  expect(buttons($ui)).toEqual([true, true, true, false]);
  expect($ui._labUserName.$Label.string).toBe(OTHER.nickname);
  expect($ui._scrollview.$ScrollViewE.getScrollviewDatas<EmbattleHeroInfo>()[0].id).toBe(20405);

  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockReturnValue();
  tap($ui._btnPractice);
  await vi.waitUntil(() => goEmbattle.mock.calls.length > 0);
  const { battleScene, friendPKInfo, battleDataEnemy } = goEmbattle.mock.calls[0][0];
  expect([battleScene, friendPKInfo, battleDataEnemy?.length]).toEqual([
    BATTLE_SCENE.FRIEND_BATTLE,
    { friendId: OTHER.userId },
    1,
  ]);
});

test('a tap on a unit tells its power, and what an own one wears; the main team defends who has chosen no other', async () => {
  const firstUnit = async (userId: number) => {
    const { _scrollview, _txtCombat } = await openCard(userId);
    await assets.load(Prefab, UNIT);
    tap(_scrollview.findDescendant('embattleHeroUnity')!);
    const { $ui } = (await opened(UNIT)).getComponent(userHeroInfo)!;
    const worn = [0, 1, 2, 3].filter((slot) => $ui[`_equip${slot}`].active).length;
    return { power: Number($ui._labCombat.$Label.string), worn, team: Number(_txtCombat.$Label.string) };
  };
  const { userId, commonCountData } = Invoke.userData.getUserInfo();
  const [first] = commonCountData!.atkAndDefMap!['1-1'][0]!.heroIdAliasList;
  const { combat, wearEquipMap } = Invoke.heroData.getDataByIdAlias(first!)!;
  const worn = Object.keys(wearEquipMap).length;
  expect(worn).toBeGreaterThan(0);
  expect(await firstUnit(userId!)).toMatchObject({ power: combat, worn });
  const { power, team } = await firstUnit(OTHER.userId);
  expect(5 * power).toBeCloseTo(team, -2);
});

test('a friend is blocked once the player agrees to lose him, and then there is no more talking; a full list takes nobody', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const $ui = await openCard(OTHER.userId);
  await vi.waitUntil(() => Invoke.friendData.getFriendInfo().blockList);
  const blocked = () => Invoke.friendData.getFriendInfo().blockList!.map(({ userId }) => userId);
  const { blockList = [] } = Invoke.friendData.getFriendInfo();
  Invoke.friendData.setFriendInfo({ blockList: Array.from({ length: 30 }, () => blockList[0]) });
  tap($ui._btnBlackUser);
  expect(toast).toHaveBeenLastCalledWith('1_friend_100031', [30]);

  Invoke.friendData.setFriendInfo({ blockList });
  run(0.5);
  const question = vi.spyOn(tipsPrefab, 'show').mockReturnValue();
  tap($ui._btnBlackUser);
  question.mock.lastCall![0].cbClickR!();
  await vi.waitUntil(() => blocked().includes(OTHER.userId));
  expect(toast).toHaveBeenLastCalledWith('1_friend_100020');
  openPrivateChat({ userId: OTHER.userId, name: 'Kestrel', headIcon: 1401, headFrame: 1 });
  expect(toast).toHaveBeenLastCalledWith('1_friend_100030');
});
