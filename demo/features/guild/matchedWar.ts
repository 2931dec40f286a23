import { maxBy, sumBy } from 'es-toolkit';
import type { GuildMatchWarRecord, GuildWar2KillRecord, GuildWar2Member } from '@/guild/matched/GuildMatchWar';
import { RankType } from '@/rankings/rankTypes';
import { flag, oneOf, takes, text } from '../../args';
import { pick } from '../../art/draw/random';
import { closeBattle, fightBattle } from '../../battle/battles';
import { type Effect, times } from '../../battle/effects';
import { battlesCountFor } from '../../battle/openBattles';
import { ruledBy } from '../../battle/rules';
import { otherTeam } from '../../battle/teams';
import { Deed, tell } from '../../deeds';
import { DAY, HOUR } from '../../durations';
import { type DeepPartial, feature, refuse } from '../../feature';
import { SEASON } from '../../guildWar/measure';
import { forMembers } from '../../members';
import { merge } from '../../merge';
import { personBy } from '../../people';
import { hasTurned, keptFor } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { byPlace, prizes } from '../../prizes';
import { entrantOf, ranking } from '../../rankings';
import { beginAnew, tasks } from '../economy/tasks';
import { mentionedIn } from '../social/mentions';
import {
  guildOf,
  guildsWith,
  hasServed,
  honour,
  idsIn,
  known,
  membersOf,
  membersWith,
  onJoin,
  sharedOut,
} from './guild';

/*
 * The war against the members of one other guild, in the middle of its season. The enemy fights as well.
 */

const NOT_NOW = 24_201;
const NO_BATTLES = 24_202;
const CLOSED = 24_203;

const SCENE = 29;
/** The enemy; the second one for members of the first. */
const ENEMIES = [1004, 1003] as const;
const BATTLES = 5;
const HP = 3;
/** How often the enemy strikes. */
const STRIKE = 40_000;
const WIN = [
  { id: GOLD, num: 10_000 },
  { id: DIAMOND, num: 10 },
];
/** What a point of morale adds; the client reckons with the same share. */
const MORALE: Effect = { what: 'atk', by: 0.5 };
/** Of what the enemy has, by how hard the player wants it. */
const SHARES = [0.8, 1, 1.2];

const quests = tasks([
  [
    24_201,
    25,
    Deed.winGuildMatch,
    1,
    '在公会对战中获胜1次',
    'Win a battle of the guild match',
    [{ id: DIAMOND, num: 30 }],
    0,
    1,
  ],
  [
    24_202,
    25,
    Deed.winGuildMatch,
    5,
    '在公会对战中获胜5次',
    'Win 5 battles of the guild match',
    [{ id: DIAMOND, num: 60 }],
    0,
    1,
  ],
  [
    24_203,
    25,
    Deed.winGuildMatch,
    10,
    '在公会对战中获胜10次',
    'Win 10 battles of the guild match',
    [{ id: GOLD, num: 60_000 }],
    0,
    1,
  ],
]);

interface Duel {
  guildId: number;
  enemy: number;
  record: GuildMatchWarRecord;
  integral: number;
}

const daysFrom = (start: number): [number, number][] =>
  [0, 1, 2].map((day) => [start + day * DAY, start + (day + 1) * DAY]);

/** By the player's guild. */
const duels = keptFor(SEASON, () => new Map<number, Duel>());
battlesCountFor(SEASON.ended, SCENE, 'game.newGVGHandler.battleEnd');

/** The player comes into the middle of the first one, unless his guild has only been founded. */
const hasBegun = (player: Player): boolean =>
  SEASON.on(player.present, player) === 0 && idsIn(player, guildOf(player).guildId).length > 0;

type Fighters = Record<string, GuildWar2Member>;

function fighters(guildId: number, player: Player): Fighters {
  const own = guildOf(player);
  const members = guildId === own.guildId ? own.userMap : membersOf(player, guildId);
  return Object.fromEntries(
    Object.values(members).map(({ userId, userData = { userId } }, i) => {
      const { nickname, level, flag, gender, headFrame } = userData;
      const wasThere = hasBegun(player) && (userId !== player.userId || hasServed(player));
      const hp = wasThere ? [3, 3, 2, 3, 0, 1][i % 6] : HP;
      const { combat = 0 } = userId === player.userId ? entrantOf(player) : (personBy(player, userId) ?? {});
      return [userId, { userId, nickname, level, flag, gender, headFrame, combat, hp, totalHp: HP }];
    }),
  );
}

/** Somebody in the report of the match. */
const named = ({ userId, nickname = '' }: Partial<GuildWar2Member> = {}) => ({ userId, nickname });

/** How those who are beaten when the player comes have been. */
function killsOf(by: number, attackers: Fighters, defenders: Fighters): Record<string, GuildWar2KillRecord> {
  const winners = Object.values(attackers);
  const beaten = Object.values(defenders).filter(({ hp }) => hp === 0);
  const kills = beaten.map((defender, i) => ({
    guildId: by,
    atkData: named(winners[i % winners.length]),
    defData: named(defender),
    createTime: Date.now() - (2 * i + 1) * HOUR,
  }));
  return Object.fromEntries(kills.entries());
}

function newDuel(player: Player): Duel {
  const { guildId, name, flag } = guildOf(player);
  const enemy = ENEMIES.find((id) => id !== guildId)!;
  const rival = known(player).find((guild) => guild.guildId === enemy)!;
  const begun = hasBegun(player);
  const [ours, theirs] = [guildId, enemy].map((id) => fighters(id, player)) as [Fighters, Fighters];
  const record: GuildMatchWarRecord = {
    status: 1,
    timeRangeArr: daysFrom(SEASON.now(player).startTime),
    matchDataMap: { [guildId]: enemy, [enemy]: guildId },
    pvpDataMap: {
      [`${guildId}_${enemy}`]: {
        enemyMemberData: theirs,
        killRecordData: killsOf(guildId, ours, theirs),
        enemyGuildData: { name: rival.name, flag: rival.flag },
        moraleCount: begun ? 3 : 0,
      },
      [`${enemy}_${guildId}`]: {
        enemyMemberData: ours,
        killRecordData: killsOf(enemy, theirs, ours),
        enemyGuildData: { name, flag },
        moraleCount: begun ? 1 : 0,
      },
    },
  };
  return { guildId, enemy, record, integral: begun && hasServed(player) ? 4 * POINTS : 0 };
}

export function duelOf(player: Player): Duel {
  const { guildId } = guildOf(player);
  const duel = duels(player).get(guildId) ?? newDuel(player);
  duels(player).set(guildId, duel);
  return duel;
}

mentionedIn((player) => {
  const isOn = Date.now() < SEASON.now(player).endTime;
  return isOn ? duels(player).get(guildOf(player).guildId)?.record : undefined;
}, changeDuel);

/** What the client knows: between two seasons only when the next one begins. */
function warNow(player: Player): GuildMatchWarRecord {
  const { endTime, nextTime } = SEASON.now(player);
  if (Date.now() < endTime) return duelOf(player).record;
  return { status: 0, timeRangeArr: daysFrom(nextTime), matchDataMap: {}, pvpDataMap: {} };
}

export function changeDuel(player: Player, delta: DeepPartial<GuildMatchWarRecord> | object): void {
  player.push('on_new_gvg_change', merge(duelOf(player).record, delta));
}

/** The enemy's members as the player's guild attacks them. */
export const attackKey = (player: Player): string => `${duelOf(player).guildId}_${duelOf(player).enemy}`;
const isFighting = (player: Player): boolean =>
  duelOf(player).record.timeRangeArr!.some(([start, end]) => start <= Date.now() && Date.now() < end);

/** The points that a guild's members have taken from its enemy, each of them by a battle. */
function hitsOf(player: Player, by: number): number {
  const { guildId, enemy, record } = duelOf(player);
  const pair = record.pvpDataMap![`${by}_${by === guildId ? enemy : guildId}`];
  return Object.values(pair?.enemyMemberData ?? {}).reduce((sum, { hp }) => sum + HP - hp, 0);
}

const POINTS = 10;
ranking(RankType.matchedWar, {
  contestants(player) {
    const { guildId, integral } = duelOf(player);
    return membersWith(player, sharedOut(player, integral, POINTS * hitsOf(player, guildId) - integral));
  },
});
/** Of the other guilds nobody sees more than how active they are. */
function guildsByPoints(player: Player) {
  const { guildId: own, enemy } = duelOf(player);
  return guildsWith(player, ({ guildId, active = 0 }) =>
    [own, enemy].includes(guildId) ? POINTS * hitsOf(player, guildId) : POINTS * Math.round(active / 200),
  );
}
/** Of the match that has ended last: the next one may have begun by now. */
function honourFirst(player: Player): void {
  const { present } = player;
  const endedOn = (day: number): number => SEASON.ended.on(day, player);
  while (endedOn(player.present) === endedOn(present)) player.present--;
  const { guildId = 0 } = maxBy(guildsByPoints(player), ({ figure }) => figure)!;
  player.present = present;
  honour(player, guildId);
}
ranking(RankType.matchedWarGuilds, {
  contestants: guildsByPoints,
  told: (points) => ({ integral2: points / POINTS }),
});

/** Others leave something to fight for: each day of the season they go a step further, and never to the end. */
function isDoneToday({ timeRangeArr = [] }: GuildMatchWarRecord, members: Fighters): boolean {
  const days = timeRangeArr.filter(([start]) => start <= Date.now()).length;
  const lost = sumBy(Object.values(members), ({ hp }) => HP - hp);
  return lost / (HP * Object.keys(members).length) >= days / (timeRangeArr.length + 1);
}

/** Somebody of one guild hits somebody of the other. */
function strike(player: Player): void {
  if (!isFighting(player)) return;
  const { guildId, enemy, record } = duelOf(player);
  const [by, hit] = Math.random() < 0.5 ? [guildId, enemy] : [enemy, guildId];
  const key = `${by}_${hit}`;
  const members = record.pvpDataMap![key].enemyMemberData!;
  const standing = Object.keys(members).filter((id) => members[id].hp > 0);
  const fighters = Object.values(by === enemy ? membersOf(player, enemy) : guildOf(player).userMap);
  const attackers = fighters.filter(({ userId }) => userId !== player.userId);
  if (standing.length === 0 || attackers.length === 0 || isDoneToday(record, members)) return;
  const id = pick(standing, Math.random);
  const hp = members[id].hp - 1;
  const atkData = named(pick(attackers, Math.random).userData);
  const kill = { guildId: by, atkData, defData: named(members[id]), createTime: Date.now() };
  changeDuel(player, {
    pvpDataMap: {
      [key]: { enemyMemberData: { [id]: { hp } }, ...(hp === 0 && { killRecordData: { [Date.now()]: kill } }) },
    },
  });
}

const fights = new WeakMap<Player, { strEnemyKey: string; layer: number }>();

/** A member loses as many points as the battle was hard; whoever has none left only brings morale. */
function win(player: Player, { strEnemyKey, layer }: { strEnemyKey: string; layer: number }) {
  const duel = duelOf(player);
  const key = attackKey(player);
  const pair = duel.record.pvpDataMap![key];
  const member = pair.enemyMemberData![strEnemyKey];
  tell(player, Deed.winGuildMatch);
  if (member.hp <= 0) {
    changeDuel(player, { pvpDataMap: { [key]: { moraleCount: (pair.moraleCount ?? 0) + 1 } } });
    return { integral: duel.integral, modifyIntegral: 0 };
  }
  const hp = Math.max(0, member.hp - layer);
  const atkData = named(player.data.userData);
  const kill = { guildId: duel.guildId, atkData, defData: named(member), createTime: Date.now() };
  changeDuel(player, {
    pvpDataMap: {
      [key]: {
        enemyMemberData: { [strEnemyKey]: { hp } },
        ...(hp === 0 && { killRecordData: { [Date.now()]: kill } }),
      },
    },
  });
  duel.integral += POINTS * layer;
  return { integral: duel.integral, modifyIntegral: POINTS * layer };
}

ruledBy(SCENE, (player) => ({
  own: times([MORALE], duelOf(player).record.pvpDataMap![attackKey(player)].moraleCount ?? 0),
}));

onJoin.push((player) => player.push('on_new_gvg_data', { newGVGData: warNow(player) }));

const bands = (column: string) =>
  byPlace([1, 2, 3, 4, 11], 0, (i) => ({
    [column]: [{ id: DIAMOND, num: 400 - 70 * i }],
  }));

const BANDS = { newgvgGuildReward: bands('showreward'), newgvgPersonalReward: bands('reward') };
prizes(RankType.matchedWarGuilds, 'matchedWar_guilds', SEASON.ended, BANDS.newgvgGuildReward, 'showreward');
prizes(RankType.matchedWar, 'matchedWar_players', SEASON.ended, BANDS.newgvgPersonalReward);

export default feature({
  /** Whoever logs in reads the war as it then stands. */
  begin(player) {
    const record = () => (player.data.userData.guildId ? warNow(player) : {});
    Object.defineProperty(player.data, 'newGVGData', { enumerable: true, get: record });
    return {};
  },
  sample: () => ({ userData: { userNewGVGData: { todayBattleCount: 1 } } }),

  newDay(player) {
    player.changeUser({ userNewGVGData: { todayBattleCount: 0 } });
    const hasEnded = hasTurned(player, SEASON.ended);
    if (hasEnded) {
      beginAnew(player, quests.ids);
      honourFirst(player);
    }
    const isNew = hasEnded || hasTurned(player, SEASON);
    if (isNew && player.data.userData.guildId) player.push('on_new_gvg_data', { newGVGData: warNow(player) });
  },

  entered: (player) => player.whileOnline(STRIKE, () => player.data.userData.guildId && strike(player)),

  routes: forMembers({
    'game.newGVGHandler.battle': takes(
      { strEnemyKey: text, layer: oneOf(1, 2, 3), bSkip: flag },
      (player, { strEnemyKey, layer }) => {
        const { todayBattleCount } = player.data.userData.userNewGVGData as { todayBattleCount: number };
        if (!isFighting(player)) refuse(NOT_NOW);
        if (todayBattleCount >= BATTLES) refuse(NO_BATTLES);
        const member = duelOf(player).record.pvpDataMap![attackKey(player)].enemyMemberData![strEnemyKey];
        if (!member || layer > (Math.max(0, member.hp) || HP)) refuse(CLOSED);
        player.changeUser({ userNewGVGData: { todayBattleCount: todayBattleCount + 1 } });
        fights.set(player, { strEnemyKey, layer });
        const { userId, nickname, level, flag, headFrame, combat = 0 } = member;
        const profile = { userId, nickname, level, flag: Number(flag), headFrame: Number(headFrame) };
        const enemies = otherTeam({ ...profile, combat: combat * SHARES[layer - 1] });
        fightBattle(player, `${SCENE}_${strEnemyKey}`, enemies);
      },
    ),

    'game.newGVGHandler.battleEnd': takes({ mapId: text }, (player, { mapId }) => {
      const fight = fights.get(player) ?? refuse(NOT_NOW);
      fights.delete(player);
      const bWin = closeBattle(player, SCENE, mapId)?.winTeamId === 1;
      const { integral } = duelOf(player);
      const userData1 = bWin ? win(player, fight) : { integral, modifyIntegral: 0 };
      return { bWin, userData1, rewards: bWin ? player.gain(WIN) : [] };
    }),
  }),

  tables: {
    newgvgConfig: Object.entries({
      battle_num_day: [BATTLES],
      player_win_reward: WIN,
      task_list: quests.ids,
    }).map(([id, value]) => ({ id, value })),
    ...BANDS,
    ...quests.tables,
  },

  texts: {
    matchedWar_guilds: ['公会对战·公会', 'Guild match, guilds'],
    matchedWar_players: ['公会对战·个人', 'Guild match, players'],
    ...quests.texts,
    gvg2_members: ['成员 {0}', 'Members {0}'],
    '3_embattle1': ['我方', 'Ours:'],
    '3_embattle2': ['敌方', 'Enemy:'],
    '7_guild157': ['公会对战', 'Guild match'],
    '7_activity160': ['获胜奖励', 'For a victory'],
    '4_guild93': ['战力', 'Power'],
    '7_guildwar5': ['生命', 'Hull'],
    '7_guildwar6': ['已被击败', 'Defeated'],
    '7_guildwar7': ['{0}%强度', '{0}%'],
    '7_guildwar10': ['击败了', 'defeated'],
    '7_guildwar11': ['击败了', 'defeated'],
    '7_guildwar23': ['赛季 {0}', 'Season {0}'],
    '7_guildwar24': ['本时段剩余 {0}', 'Fighting for {0}'],
    '7_guildwar34': ['剩余挑战 {0}', 'Battles left {0}'],
  },

  codes: {
    [NOT_NOW]: ['当前不在战斗时段', 'There is no fighting now'],
    [NO_BATTLES]: ['今日挑战次数已用完', 'You can fight no more today'],
    [CLOSED]: ['该强度已无法挑战', 'This strength can’t be chosen any more'],
  },
});
