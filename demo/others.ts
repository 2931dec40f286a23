import { sortBy } from 'es-toolkit';
import type { FriendRecord } from '@/social/friends/friendData';
import { HOUR } from './durations';
import { RECOMMENDED } from './features/app/servers';
import { meets } from './people';

/*
 * The other players of the sample world: friends, rivals, those who talk and rank, and the many beside them.
 */

const NAMES = [
  'Kestrel',
  '北辰',
  'Vega',
  '远日点',
  'Halcyon',
  '流星雨',
  'Orin',
  '彗尾',
  'Marlow',
  '白塔',
  'Juno',
  '青鸾',
  'Tamsin',
  '夜航船',
  'Ember',
  '极光',
];
const FIRST = 930_001;

/** Those who are here have come today. */
const lastThere = (i: number): number => Date.now() - (i % 3 === 0 ? 1 + (i % 4) : 2 + (i % 30) ** 2) * HOUR;

/** Looks, and comes and goes, by the number. */
export const somebody = (userId: number, i: number, nickname: string, level: number) => ({
  userId,
  nickname,
  level,
  flag: [20405, 21401, 23401, 23406][i % 4],
  headFrame: 1 + (i % 3),
  // Not everybody wears one.
  title: i % 2 ? 0 : 6 - (i % 5),
  gender: i % 2,
  online: i % 3 === 0,
  logoutTime: lastThere(i),
});

const who = (nickname: string, i: number, level: number, combat: number, gameId = 1 + (i % 2)) => ({
  ...somebody(FIRST + i, i, nickname, level),
  combat,
  gameId,
  /** They come again while the server runs. */
  get logoutTime() {
    return lastThere(i);
  },
});

export const OTHERS = NAMES.map((nickname, i) => who(nickname, i, 62 - 2 * i, 680_000 - 36_000 * i));

/** Those who began not long ago, on the newest servers: whom newcomers meet in the arenas. */
const CADETS = ['Wren', '小满', 'Piper', '拾光', 'Rook', '白露', 'Finch', '初七', 'Sorrel', '晚星'].map((nickname, i) =>
  who(nickname, OTHERS.length + i, Math.round(30 * 0.74 ** i), Math.round(62_000 * 0.78 ** i), i % 2 ? 5 : RECOMMENDED),
);

/** Everybody, the strongest first. */
export const PLAYERS = [...OTHERS, ...CADETS];

/** The level of somebody with this combat, as these have it. */
export const levelAt = (combat: number): number => PLAYERS.find((one) => one.combat <= combat)?.level ?? 1;

/** The five whose combat is nearest to this. */
export const equalsOf = (combat: number): FriendRecord[] =>
  sortBy(PLAYERS, [(one) => Math.abs(one.combat - combat)]).slice(0, 5);

meets((_player, userId) => PLAYERS[userId - FIRST]);

const MANY =
  '北落师门 疾风骑士 Cobalt 破冰船 老船长 Altair 铁幕 小行星 Nova 潮汐 第七码头 Orion 白昼 灯塔守望 Peregrine 回声 星尘 近日点'.split(
    ' ',
  );

/** Of those who fill guilds and areas. Whoever comes too late for a name takes it with a number. */
export const oneOfMany = (userId: number, i: number) =>
  somebody(userId, i, `${MANY[i % MANY.length]}${Math.floor(i / MANY.length) || ''}`, 71 - (i % 18));
