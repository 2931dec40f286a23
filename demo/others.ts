import type { FriendRecord } from '@/social/friends/friendData';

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
const HOUR = 3_600_000;

export const OTHERS = NAMES.map(
  (nickname, i): FriendRecord => ({
    userId: FIRST + i,
    nickname,
    level: 62 - 2 * i,
    flag: [20405, 21401, 23401, 23406][i % 4]!,
    headFrame: 1 + (i % 3),
    title: 0,
    gender: i % 2,
    combat: 284_000 - 14_300 * i,
    online: i % 3 === 0,
    logoutTime: Date.now() - (2 + i * i) * HOUR,
    gameId: 1 + (i % 2),
  }),
);

export const otherBy = (userId: number): FriendRecord | undefined => OTHERS[userId - FIRST];
