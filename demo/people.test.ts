/*
 * Gathers all that the server tells the sample player, picks out each record that names somebody,
 * and checks it against that person's card, line-up and fights. Asking and gathering happen while
 * the module loads, so the list of people is fixed before the first test runs. All tests share one
 * player and one `told` list, and some rename the player, block people or leave the guild. They
 * therefore depend on their order, and the one that leaves the guild has to stay last.
 */
import { groupBy, isEqual } from 'es-toolkit';
import { expect, test } from 'vitest';
import type { BattleHeroData, BattleInfo } from '@/battle/BattleInfo';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { getHalosAdd, getHalosByRaceArr } from '@/formation/halos';
import type { GuildRecord, GuildSummary } from '@/guild/core/GuildRecord';
import type { PlayerCardInfo } from '@/modes/card/playerCard';
import type { OtherLineUp } from '@/player/battleDataHelper';
import type { RankListResult } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import type { FriendInfo } from '@/social/friends/friendData';
import { type Args, answer, argsOf } from './args';
import type { Body } from './feature';
import { attackKey, duelOf } from './features/guild/matchedWar';
import { starForLevel } from './features/units/unitGrowth';
import { UNITS } from './features/units/units';
import { useDemo } from './testing';
import { enter, routes, settle, World } from './world';

/*
 * Whoever is named somewhere can be tapped there: then card, line-up, lists and fights tell the same of them.
 */

await useDemo();
await Invoke.Config.preloadAllCfg();

const player = new World().player('demo');
/**
 * Holds the player's data by reference, so a later reading of this entry finds their present
 * state.
 */
const told: { by: string; what: object }[] = [{ by: 'login', what: player.data }];
// Without a session, pushes would be lost. Here they land in the same list as the replies, under
// their route.
player.session = { push: (by, what) => told.push({ by, what }), kick: () => {} };

function ask<T>(route: string, body: Body = {}): T {
  const reply = answer(routes.get(`game.${route}`)!, player, body) as T;
  // Lets the consequences of a request happen before the caller looks at `told` or asks again.
  settle(player);
  return reply;
}

// ---- Who is named

/** Requests that only want to know something. */
const ASKS = /\.(get|enter|recommend|match|guildList)/;
/** Small numbers, rankings and guilds: one of them fits nearly everything. */
const VALUES = [undefined, 2, 1, 3, 0, ...Object.values(RankType), 1001, 1002, 1003, 1004, 1005, 1006, 1007, '1', true];

/** What fits all arguments, and then in turn all else that fits one of them. */
function variantsOf(args: Args): Body[] {
  // `undefined` comes first in `VALUES`, so an argument that may be missing is missing in the
  // first round.
  const fitting = Object.entries(args).map(([name, fits]) => [name, VALUES.filter((value) => fits(value))] as const);
  return [0, 1].flatMap((nth) => {
    // The second round takes the second fitting value, or the first where there is no other.
    const usual = Object.fromEntries(fitting.map(([name, values]) => [name, values[nth] ?? values[0]]));
    // Only one argument varies at a time, so the bodies grow with the sum of the values, not their
    // product. If `a` fits undefined and 2, and `b` fits only 1, each round gives 1 + 2 + 1 = 4
    // bodies, some of them alike. A route without arguments is asked twice with an empty body.
    return [usual, ...fitting.flatMap(([name, values]) => values.map((value) => ({ ...usual, [name]: value })))];
  });
}

function askAll(): void {
  settle(player);
  enter(player);
  for (const [route, handler] of routes) {
    if (!ASKS.test(route)) continue;
    for (const body of variantsOf(argsOf(handler))) {
      // Kept with the reply, so that a contradiction can name the very request that caused it.
      const by = `${route} ${JSON.stringify(body)}`;
      try {
        // A handler may reply with nothing, but `mentionsIn` needs an object to walk through.
        told.push({ by, what: answer(handler, player, body) ?? {} });
      } catch {
        // Not everything is there to be known.
      }
    }
  }
}

interface Mention {
  userId: number;
  nickname?: string;
  level?: number;
  flag?: string | number;
  guildId?: number;
  combat?: number;
  combatArr?: number[];
}
/**
 * Only whether these are set matters, so their types stay open.
 */
type Kind = Partial<Record<'bRobot' | 'npcId' | 'heroId', unknown>>;

/** Robots can't be tapped, and units on loan are no people. */
function* mentionsIn(what: object): Generator<Mention> {
  const one = what as Mention & Kind;
  if (one.userId && !one.bRobot && !one.npcId && !one.heroId) yield one;
  // The search goes on inside records that were passed over as well as those that were named. It
  // has no guard against cycles, so nothing told may contain itself.
  for (const inner of Object.values(what)) if (typeof inner === 'object' && inner) yield* mentionsIn(inner);
}
/**
 * Reads `told` anew at each call and copies the records found, so a result kept from earlier
 * doesn't grow with later requests.
 */
const all = () => told.flatMap(({ by, what }) => [...mentionsIn(what)].map((one) => ({ by, ...one })));

/** What a record says of somebody. Without a name it is a battle's, or a place on a map. */
function sayingsOf({ nickname, level, flag, guildId, combat, combatArr }: Mention) {
  const power = nickname ? (combat ?? combatArr?.[0]) : undefined;
  // Flags come as numbers or text, and 20405 has to equal '20405'. A missing one stays undefined,
  // which the comparison takes as saying nothing.
  return { nickname, level, flag: flag && `${flag}`, guildId, power };
}

// ---- What is told of them

type Unit = Pick<BattleHeroData, 'heroId' | 'level' | 'star' | 'hpMax'>;
/**
 * Cuts a unit down to what both a card and a fight tell, as any further field would make a deep
 * comparison fail.
 */
const asUnit = ({ heroId, level, star, hpMax }: Unit): Unit => ({ heroId, level, star, hpMax });

/**
 * Puts the card together from three requests: the person, the first line-up, and the details of
 * its units, which alone are used for `hpMax`. The details have to come in the order of the
 * aliases asked for. The names of the fields match those of `sayingsOf`, so that values can be
 * looked up by name.
 */
function cardOf(userId: number) {
  const { nickname, level, flag, guildInfo } = ask<PlayerCardInfo>('currencyHandler.getUserInfo', { userId });
  const { list } = ask<OtherLineUp>('currencyHandler.getBattleData', { userId, mode: 2, scene: 3 });
  const { combat: power, heroList } = list![0]!;
  const idAliasArr = heroList.map((unit) => unit!.idAlias);
  const details = ask<{ attr: Unit }[]>('currencyHandler.getBagDataHeroDetail', { userId, idAliasArr });
  const units = heroList.map((unit, i) => asUnit({ ...(unit as unknown as Unit), hpMax: details[i].attr.hpMax }));
  return { nickname, level, flag: `${flag}`, guildId: guildInfo?.guildId, power, units };
}

function fightWith(route: string, body: Body) {
  // Earlier fights are in `told` too; only what is pushed from here on belongs to this one. The
  // request has to push an `on_battle`, or the lookup fails.
  const before = told.length;
  ask(route, body);
  const { result } = told.slice(before).find(({ by }) => by === 'on_battle')!.what as BattleInfo;
  const { userData2, heroDataArr2 } = result[0];
  const fighters = heroDataArr2!.map((unit) => asUnit(unit!));
  // The races of a team add to its units.
  const races = fighters.map(({ heroId }) => UNITS.find(([id]) => id === heroId)![1]);
  // `hpMaxPer` counts in ten-thousandths. With 1000 of it, a unit that fights with 11,000 has
  // 11,000 / 1.1 = 10,000 on its card. Rounding removes what the division leaves over.
  const { hpMaxPer } = getHalosAdd(getHalosByRaceArr(races));
  const units = fighters.map((unit) => ({ ...unit, hpMax: Math.round(unit.hpMax / (1 + hpMaxPer / 10_000)) }));
  return { nickname: userData2!.nickname, level: userData2!.level, units };
}

askAll();
/**
 * The player is left out, since the tests below change their name, flag and power.
 */
const mentions = all().filter(({ userId }) => userId !== player.userId);
const people = Object.entries(groupBy(mentions, ({ userId }) => userId)).map(([id, of]) => ({
  userId: Number(id),
  of,
}));
const userIds = people.map(({ userId }) => userId);

test('whoever can be tapped is the same on the card, in the line-up, in all lists and in fights', () => {
  // Guards against passing merely because the requests found hardly anybody.
  expect(people.length).toBeGreaterThan(120);
  const { userBaseDataArr } = ask<{ userBaseDataArr: Mention[] }>('currencyHandler.getUserBaseDataList', {
    userIdArr: userIds,
  });
  const contradictions = people.flatMap(({ userId, of }, i) => {
    const card = cardOf(userId);
    const fight = fightWith('friendHandler.challenge', { friendId: userId });
    // The base data were asked for in the order of `userIds`, which is that of `people`, so the
    // index finds the right one.
    const sayings = [...of, { by: 'base data', ...userBaseDataArr[i] }].map((one) => ({
      by: one.by,
      ...sayingsOf(one),
    }));
    // `by` is only the source; every other value is compared, unless it is undefined. Units are
    // compared in depth, and each mismatch becomes a line of text, so that a failure lists them
    // all.
    return [...sayings, { by: 'fight', ...fight }].flatMap(({ by, ...said }) =>
      Object.entries(said).flatMap(([name, value]) =>
        value === undefined || isEqual(value, card[name as keyof typeof card])
          ? []
          : `${by}: ${name} of ${userId} is ${value}, not ${card[name as keyof typeof card]}`,
      ),
    );
  });
  expect(contradictions).toEqual([]);
});

test('their units have the stars that their levels take', () => {
  const units = userIds.flatMap((userId) => cardOf(userId).units);
  // The level sets the least number of stars; more are fine.
  expect(units.filter(({ level, star }) => star < starForLevel(level))).toEqual([]);
});

test('enemies of the guild match fight as their cards say', () => {
  const { enemyMemberData } = duelOf(player).record.pvpDataMap![attackKey(player)];
  const enemy = Object.values(enemyMemberData!)[0];
  const fight = fightWith('newGVGHandler.battle', { strEnemyKey: `${enemy.userId}`, layer: 2, bSkip: true });
  // The card may tell more than the fight: flag, guild and power are not compared here.
  expect(cardOf(enemy.userId)).toMatchObject(fight);
});

test('all of them can be blocked', () => {
  expect(ask('friendHandler.addBlack', { userIds })).toEqual([]);
  const { blockList } = ask<FriendInfo>('friendHandler.getFriendList');
  // Sets, because the order of the list doesn't matter.
  expect(new Set(blockList!.map(({ userId }) => userId))).toEqual(new Set(userIds));
});

test('the guild’s list follows its members, the player among them', () => {
  ask('userHandler.modifyUserData', { updateData: { flag: '20405' } });
  const { userMap } = ask<{ userMap: GuildRecord['userMap'] }>('guildHandler.getGuildUserList', { guildId: 1001 });
  expect(userMap[player.userId].userData!.flag).toBe('20405');
});

test.each([
  ['Before', 500_000],
  ['After', 400_000],
])('all who are told of the player hear his name and power: %s', (nickname, combat) => {
  // The user record is taken out of what the search goes through; the rest of the login data stays
  // in.
  const { userData: _, ...others } = player.data;
  ask('userHandler.modifyUserData', { updateData: { nickname } });
  ask('attrHandler.updateUserCombat', { combat, heroAliasArr: [], campCombatMap: {}, heroHighestCombat: 0 });
  // Emptied in place, because the session pushes into this very array. It comes after both
  // changes, so nothing told under the former name is counted, and the second round would show
  // whatever still holds the name of the first.
  told.splice(0, told.length, { by: 'login', what: others });
  askAll();
  // The ranking gives the figure that all others have to agree with.
  const { integral: power } = ask<RankListResult>('rankHandler.getRankList', { type: RankType.combat });
  const sayings = all()
    .filter(({ by, userId, nickname: name }) => userId === player.userId && name !== undefined && by !== 'on_battle')
    // Lists of battles tell with which team they were fought.
    .map(({ by, ...one }) => ({ by, ...one, power: by.includes('getBattleList') ? power : sayingsOf(one).power }));
  expect(sayings.length).toBeGreaterThan(60);
  // A record that tells no power passes on its name alone.
  expect(sayings.filter((one) => one.nickname !== nickname || (one.power ?? power) !== power)).toEqual([]);
});

test('who leaves a guild finds it among the others, without him and whom he has expelled', () => {
  // Read before leaving, as the guild has to be found again afterwards.
  const { guildId } = player.data.userData;
  // Expelling comes first, while the player is still a member.
  ask('guildHandler.kickGuildUser', { toUserId: 7005 });
  ask('guildHandler.exitGuildList');
  const { guild } = ask<{ guild: GuildSummary[] }>('guildHandler.guildList');
  expect(guild).toContainEqual(expect.objectContaining({ guildId }));
  const { userMap } = ask<{ userMap: GuildRecord['userMap'] }>('guildHandler.getGuildUserList', { guildId });
  for (const userId of [player.userId, 7005]) expect(Object.keys(userMap)).not.toContain(`${userId}`);
});
