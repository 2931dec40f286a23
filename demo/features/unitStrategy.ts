import { feature, refuse } from '../feature';
import type { Player } from '../player';
import { UNITS } from './units';

/*
 * What players make of units: favoured builds, comments, and line-ups to copy.
 */

declare module '../player' {
  interface PlayerData {
    heroStrategyData: { hotMatchMap: Record<string, object> };
  }
  interface UserData {
    heroStrategyData: Record<Likes, Record<string, number>>;
  }
}

type Likes = 'commentClickMap' | 'teamClickMap';

interface Post {
  dataId: string;
  heroIds: readonly number[];
  nickname: string;
  clickNum: number;
  createTime: number;
  [key: string]: unknown;
}

const NOT_POSSIBLE = 10_142;
const PAGE = 10;
const DAY = 86_400_000;
const AUTHORS = ['Mira', '老船长', 'Kestrel7', '星海拾荒者', 'Odin', '阿尔法'];
const COMMENTS = [
  '前期就能用，升到五星后提升明显。',
  'Put a healer behind it and it holds the whole front row.',
  '速度芯片优先，先手就是胜利。',
  'Still my first pick for the main line.',
];

/** What a player sees on the boards, the own posts among them. */
const boards = new WeakMap<Player, Record<Likes, Post[]>>();

function boardOf(player: Player, likes: Likes): Post[] {
  let board = boards.get(player);
  if (!board) {
    board = { commentClickMap: firstComments(), teamClickMap: firstLineups() };
    boards.set(player, board);
  }
  return board[likes];
}

const post = (dataId: string, i: number, heroIds: readonly number[], body: object): Post => ({
  dataId,
  heroIds,
  nickname: AUTHORS[i % AUTHORS.length]!,
  clickNum: 90 - 7 * i,
  createTime: Date.now() - (i + 1) * DAY,
  ...body,
});

const firstComments = (): Post[] =>
  UNITS.flatMap(([id]) =>
    Array.from({ length: 12 }, (_, i) => post(`c_${id}_${i}`, i, [id], { content: COMMENTS[i % COMMENTS.length] })),
  );

const firstLineups = (): Post[] =>
  UNITS.map(([id], i) => {
    const heroIdList = [0, 1, 2, 3, 4].map((step) => UNITS[(i + step) % UNITS.length]![0]);
    const team = { formationId: 1, heroIdList, techId: 0, tacticsType: 0, reinforceIdList: [], exSkillList: [] };
    return post(`t_${id}`, i, heroIdList, { ...team, remark: COMMENTS[i % COMMENTS.length] });
  });

function page(player: Player, likes: Likes, { heroId, page }: { heroId: number; page: number }): object[] {
  const posts = boardOf(player, likes).filter(({ heroIds }) => heroIds.includes(heroId));
  return posts.slice((page - 1) * PAGE, page * PAGE).map(({ heroIds: _, ...shown }) => shown);
}

function like(player: Player, likes: Likes, dataId: string): void {
  const liked = boardOf(player, likes).find((entry) => entry.dataId === dataId);
  if (!liked || player.data.userData.heroStrategyData[likes][dataId]) refuse(NOT_POSSIBLE);
  liked.clickNum++;
  player.changeUser({ heroStrategyData: { [likes]: { [dataId]: 1 } } });
}

function publish(player: Player, likes: Likes, heroIds: readonly number[], body: object): void {
  const board = boardOf(player, likes);
  const { nickname } = player.data.userData;
  board.unshift({ ...body, dataId: `p_${board.length}`, heroIds, nickname, clickNum: 0, createTime: Date.now() });
}

const hotMatch = (i: number): object => ({
  pilotIdArr: [],
  attrArr: [
    { attr: 'atk', rate: 62.5 - i },
    { attr: 'speed', rate: 21 + i },
  ],
  equipSkillArr: [],
  chipSkillArr: [{ skillId: 6101, rate: 48.2 }],
});

export default feature({
  sample: () => ({
    heroStrategyData: { hotMatchMap: Object.fromEntries(UNITS.map(([id], i) => [id, hotMatch(i)])) },
    userData: { heroStrategyData: { commentClickMap: {}, teamClickMap: {} } },
  }),

  routes: {
    'game.heroStrategyHandler.commentList': (player, body: { heroId: number; page: number }) => ({
      commentArr: page(player, 'commentClickMap', body),
    }),
    'game.heroStrategyHandler.comment'(player, { heroId, content }: { heroId: number; content: string }) {
      if (!content) refuse(NOT_POSSIBLE);
      publish(player, 'commentClickMap', [heroId], { content });
    },
    'game.heroStrategyHandler.commentClickLike': (player, { dataId }: { dataId: string }) =>
      like(player, 'commentClickMap', dataId),

    'game.heroStrategyHandler.battleTeamList': (player, body: { heroId: number; page: number }) => ({
      battleTeamArr: page(player, 'teamClickMap', body),
    }),
    'game.heroStrategyHandler.setBattleTeam'(player, lineup: { heroIdList: number[] }) {
      publish(player, 'teamClickMap', lineup.heroIdList, lineup);
    },
    'game.heroStrategyHandler.battleTeamClickLike': (player, { dataId }: { dataId: string }) =>
      like(player, 'teamClickMap', dataId),
  },

  codes: { [NOT_POSSIBLE]: ['当前无法进行该操作', 'This is not possible now'] },
});
