import { sortBy } from 'es-toolkit';
import type { FriendRecord } from '@/social/friends/friendData';
import { HOUR } from './durations';

/*
 * The other players of the sample world: friends, rivals, those who talk and rank.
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

const who = (nickname: string, i: number, level: number, combat: number): FriendRecord => ({
  userId: FIRST + i,
  nickname,
  level,
  flag: [20405, 21401, 23401, 23406][i % 4]!,
  headFrame: 1 + (i % 3),
  title: 0,
  gender: i % 2,
  combat,
  online: i % 3 === 0,
  logoutTime: Date.now() - (2 + i * i) * HOUR,
  gameId: 1 + (i % 2),
});

export const OTHERS = NAMES.map((nickname, i) => who(nickname, i, 62 - 2 * i, 680_000 - 36_000 * i));

/** Those who began not long ago: whom newcomers meet in the arenas. */
const CADETS = ['Wren', '小满', 'Piper', '拾光', 'Rook', '白露', 'Finch', '初七', 'Sorrel', '晚星'].map((nickname, i) =>
  who(nickname, OTHERS.length + i, Math.round(30 * 0.74 ** i), Math.round(62_000 * 0.78 ** i)),
);

/** Everybody, the strongest first. */
export const PLAYERS = [...OTHERS, ...CADETS];

/** The five whose combat is nearest to this. */
export const equalsOf = (combat: number): FriendRecord[] =>
  sortBy(PLAYERS, [(one) => Math.abs(one.combat! - combat)]).slice(0, 5);

export const otherBy = (userId: number): FriendRecord | undefined => PLAYERS[userId - FIRST];
