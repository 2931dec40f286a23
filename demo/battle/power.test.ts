/*
 * Checks that the power of a line-up is the same wherever it is told. The first test asks
 * lineUpPower directly; the second sends requests for five places that tell of a team and compares
 * them with what the client works out from its own units, before and after a change of equipment.
 */
import { expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { lineUpCombat } from '@/formation/lineUpCombat';
import { teamsOf, type WarTeams } from '@/guild/war/guildWarHelper';
import type { PvpBattleRecord } from '@/modes/records/PvpBattleRecord';
import type { OtherLineUp } from '@/player/battleDataHelper';
import type { UserBaseData } from '@/social/UserPages';
import { login } from '@/testing/login';
import { battleIdOf } from '@/units/data/friendHelpHeroData';
import { answer } from '../args';
import type { Body } from '../feature';
import { useDemo } from '../testing';
import { routes, settle } from '../world';
import { lineUpPower } from './power';

/**
 * Both tests share this demo, but use different players, so that the changes of one don't reach
 * the other.
 */
const demo = await useDemo({ log: () => {} });

test('the unit of a friend counts in a line-up', () => {
  const player = demo.player('captain');
  const { rentHeroMap = {} } = player.data.userData.friendHelpData;
  const [lent] = Object.values(rentHeroMap).flatMap((units) => Object.values(units));
  // The carrier and h_1 are in both sums and cancel out, so the difference is just what the
  // borrowed unit adds: its own combat, without drivers or companions.
  const [alone, helped] = [['h_1'], ['h_1', battleIdOf(lent)]].map((keys) => lineUpPower(player, keys));
  expect(helped - alone).toBe(lent.combat);
});

test('all who are told of a team hear the power that its line-up shows, also once it has changed', async () => {
  const player = demo.player('tester');
  const { userId, data } = player;
  // Settles the player after each request, so that the next one finds the work of the last one
  // done.
  const ask = <T>(route: string, body: Body = {}): T => {
    const reply = answer(routes.get(`game.${route}`)!, player, body) as T;
    settle(player);
    return reply;
  };
  const heroIdAliasList = ['h_1', 'h_2', 'h_3'];
  // The same three units go into each scene, as otherwise the places couldn't agree on one figure.
  const scenes = [3, 18, 30, 33].map((scene) => [`${scene}-1`, [{ heroIdAliasList }]]);
  player.changeUser({ commonCountData: { atkAndDefMap: Object.fromEntries(scenes) } });
  // Whoever goes along with a unit counts, too.
  Object.assign(data.bagData.heroMap.h_1, { driverIdAlias: 'dr_7001', pibroIdAlias: 'pb_9801' });
  await login('tester');
  ask('colstarHandler.addHomeBase');
  // Created once, before the equipment changes: the second look thus shows whether a team that
  // exists already gets the new power.
  ask('abyssHandler.createTeam', { difficulty: 1, joinType: 1, remark: '' });

  const toldOfTeam = () => {
    const { list } = ask<OtherLineUp>('currencyHandler.getBattleData', { userId, mode: 1, scene: 3 });
    const sector = { userIdArr: [`${userId}`], scene: 18 };
    const { battleDataArr } = ask<{ battleDataArr: WarTeams[] }>('currencyHandler.getBattleDataList', sector);
    const starMap = { userIdArr: [userId], scene: 30 };
    const { userBaseDataArr } = ask<{ userBaseDataArr: UserBaseData[] }>(
      'currencyHandler.getUserBaseDataList',
      starMap,
    );
    const [enemy] = ask<{ userArr: { userId: number }[] }>('pvpIngHandler.matching', { bRefresh: false }).userArr;
    // Fights anew at each look, since a record keeps the power of its own battle. The newest is
    // expected first in the list.
    ask('pvpIngHandler.challengeAndSettlement', { userId: enemy.userId });
    const [battle] = ask<{ list: PvpBattleRecord[] }>('pvpIngHandler.getBattleList').list;
    ask('abyssHandler.enter');
    const abyss = Object.values(data.abyssBattleData.teamMap!).find(({ userMap }) => userId in userMap);
    return {
      card: list![0]!.combat,
      sectorWar: teamsOf(battleDataArr[0])[0]!.combat,
      starMap: userBaseDataArr[0].combatArr![0],
      record: battle.atkUserInfo.combat,
      abyss: abyss!.userMap[userId].battleDataArr[0].combat,
    };
  };
  // The client's own figure, worked out anew at each call.
  const shown = () => lineUpCombat(heroIdAliasList.map((key) => Invoke.heroData.getDataByIdAlias(key)!));
  const everywhere = (power: number) => ({
    card: power,
    sectorWar: power,
    starMap: power,
    record: power,
    abyss: power,
  });

  const before = toldOfTeam();
  // Polled because the client learns of changes only after a while. The server's answers are read
  // once and stay fixed.
  await expect.poll(() => everywhere(shown())).toEqual(before);
  // A piece that h_1 wears already.
  const [piece] = Object.values(data.bagData.heroMap.h_1.wearEquipMap ?? {});
  ask('heroHandler.wearEquip', { heroId: 'h_1', opType: 1, equipIds: [piece.idAlias] });
  const after = toldOfTeam();
  // Without this, the last comparison could pass although the equipment had changed nothing.
  expect(after).not.toEqual(before);
  await expect.poll(() => everywhere(shown())).toEqual(after);
});
