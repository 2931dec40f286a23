/*
 * Serves two boards to each player, comments on units and line-ups with them, beside a table of
 * favoured builds that changes by the week. The boards are filled with invented posts when first
 * asked for and live in memory beside the player, while the likes he has given are kept in his
 * user data. Reading goes from a board through the filter by unit and the ordering to one page.
 * Publishing and liking change that same board in place, so the next page read shows them.
 */
import { maxBy } from 'es-toolkit';
import { count, int, listOf, takes, text } from '../../args';
import { DAY } from '../../durations';
import { feature, refuse } from '../../feature';
import { hasTurned, weekly } from '../../periods';
import type { Player } from '../../player';
import { refreshDay } from '../../refreshDay';
import { ROBOTS } from '../fleet/reinforce';
import { UNITS } from './units';

/*
 * What players make of units: favoured builds, comments, and line-ups to copy.
 */

declare module '../../player' {
  interface PlayerData {
    /**
     * Favoured builds by unit id. The entry of the same name in the user data is something else:
     * the likes that the player has given.
     */
    heroStrategyData: { hotMatchMap: Record<string, object> };
  }
  interface UserData {
    heroStrategyData: Record<Likes, Record<string, number>>;
  }
}

/**
 * Each name picks a board and also the map of likes given on it, so one argument serves both in
 * `like`.
 */
type Likes = 'commentClickMap' | 'teamClickMap';

interface Post {
  dataId: string;
  heroIds: readonly number[];
  /** Missing on the player's own, which bear his present name. */
  nickname?: string;
  clickNum: number;
  createTime: number;
  [key: string]: unknown;
}

const NOT_POSSIBLE = 10_142;
const PAGE = 10;
const AUTHORS = ['Mira', '老船长', 'Kestrel7', '星海拾荒者', 'Odin', '阿尔法'];
const COMMENTS = [
  '前期就能用，升到五星后提升明显。',
  'Put a healer behind it and it holds the whole front row.',
  '速度芯片优先，先手就是胜利。',
  'Still my first pick for the campaign.',
];

/** What a player sees on the boards, the own posts among them. */
const boards = new WeakMap<Player, Record<Likes, Post[]>>();

/**
 * Both boards come into being at the first request for either, so the ages of their posts count
 * from that moment. Later calls hand out the same arrays, which `like` and `publish` rely on. The
 * weak map lets them go together with the player.
 */
function boardOf(player: Player, likes: Likes): Post[] {
  let board = boards.get(player);
  if (!board) {
    board = { commentClickMap: firstComments(), teamClickMap: firstLineups() };
    boards.set(player, board);
  }
  return board[likes];
}

/**
 * Likes fall by 5 and age grows by a day with each `i`: post 0 has 90 likes and is one day old,
 * post 11 has 35 and is twelve days old. Beyond `i` = 18 the likes would be negative.
 */
const post = (dataId: string, i: number, heroIds: readonly number[], body: object): Post => ({
  dataId,
  heroIds,
  nickname: AUTHORS[i % AUTHORS.length],
  clickNum: 90 - 5 * i,
  createTime: Date.now() - (i + 1) * DAY,
  ...body,
});

const firstComments = (): Post[] =>
  UNITS.flatMap(([id]) =>
    Array.from({ length: 12 }, (_, i) => post(`c_${id}_${i}`, i, [id], { content: COMMENTS[i % COMMENTS.length] })),
  );

const firstLineups = (): Post[] =>
  UNITS.map(([id], i) => {
    // The unit leads and the next four rows follow, wrapping at the end: of the 16 rows, row 14
    // takes 14, 15, 0, 1 and 2. So each unit starts out in five line-ups.
    const heroIdList = [0, 1, 2, 3, 4].map((step) => UNITS[(i + step) % UNITS.length][0]);
    const reinforceIdList = [i, i + 1].map((at) => ROBOTS[at % ROBOTS.length][0]);
    const helpers = { techId: 1 + (i % 4), tacticsType: 1 + (i % 6), reinforceIdList, exSkillList: [] };
    const team = { formationId: 1, heroIdList, ...helpers };
    return post(`t_${id}`, i, heroIdList, { ...team, remark: COMMENTS[i % COMMENTS.length] });
  });

/** The most liked one comes first, then the newest, as screens mark them; then the others. */
function inOrder(posts: readonly Post[]): Post[] {
  // The hot post has to be out of `rest` before the latest is sought, or a post that is both would
  // be listed twice.
  const hot = maxBy(posts, ({ clickNum }) => clickNum);
  const rest = posts.filter((one) => one !== hot);
  const latest = maxBy(rest, ({ createTime }) => createTime);
  // An empty list leaves both places undefined, a single post leaves `latest` so; the last filter
  // drops them.
  return [hot, latest, ...rest.filter((one) => one !== latest)].filter((one) => one !== undefined);
}

function page(player: Player, likes: Likes, { heroId, page }: { heroId: number; page: number }): object[] {
  const { nickname } = player.data.userData;
  const posts = boardOf(player, likes).filter(({ heroIds }) => heroIds.includes(heroId));
  // Pages count from 1: page 2 is `slice(10, 20)`, and one past the end is empty. The player's
  // present name goes in first, so a post that has a nickname overrides it.
  return inOrder(posts)
    .slice((page - 1) * PAGE, page * PAGE)
    .map(({ heroIds: _, ...shown }) => ({ nickname, ...shown }));
}

function like(player: Player, likes: Likes, dataId: string): void {
  const liked = boardOf(player, likes).find((entry) => entry.dataId === dataId);
  // An unknown post and a second like are refused alike, before anything changes, so the count and
  // the record of it move together.
  if (!liked || player.data.userData.heroStrategyData[likes][dataId]) refuse(NOT_POSSIBLE);
  liked.clickNum++;
  player.changeUser({ heroStrategyData: { [likes]: { [dataId]: 1 } } });
}

function publish(player: Player, likes: Likes, heroIds: readonly number[], body: object): void {
  const board = boardOf(player, likes);
  // The board only grows, so its length makes a fresh id: the first own line-up is `p_16`, after
  // the 16 it began with. Set after `body`, these fields win over any of the same name there.
  board.unshift({ ...body, dataId: `p_${board.length}`, heroIds, clickNum: 0, createTime: Date.now() });
}

/**
 * `i` stays within 0 to 15, so attack keeps ahead of speed: 62.5 to 21 at 0, 47.5 to 36 at 15.
 */
const hotMatch = (i: number): object => ({
  pilotIdArr: [
    { pilotId: 9701 + (i % 4), rate: 41.5 },
    { pilotId: 9701 + ((i + 1) % 4), rate: 22.25 },
  ],
  attrArr: [
    { attr: 'atk', rate: 62.5 - i },
    { attr: 'speed', rate: 21 + i },
  ],
  equipSkillArr: [
    { skillId: 8901, rate: 36 },
    { skillId: 8903, rate: 12.5 },
  ],
  chipSkillArr: [{ skillId: 6101, rate: 48.2 }],
});

/** Other builds are in fashion each week. */
const fashion = (player: Player) => {
  // Counted from the player's first week, which is 0. In week 1 each unit takes over the build
  // that the next row had, and after 16 weeks the round starts again.
  const week = weekly.on(refreshDay(), player) - weekly.on(player.firstDay, player);
  return { hotMatchMap: Object.fromEntries(UNITS.map(([id], i) => [id, hotMatch((i + week) % UNITS.length)])) };
};

export default feature({
  begin: (player) => ({
    heroStrategyData: fashion(player),
    userData: { heroStrategyData: { commentClickMap: {}, teamClickMap: {} } },
  }),

  newDay(player) {
    if (!hasTurned(player, weekly)) return;
    player.data.heroStrategyData = fashion(player);
    player.push('on_hero_strategy_change', player.data.heroStrategyData);
  },

  routes: {
    'game.heroStrategyHandler.commentList': takes({ heroId: int, page: count }, (player, body) => ({
      commentArr: page(player, 'commentClickMap', body),
    })),
    'game.heroStrategyHandler.comment': takes({ heroId: int, content: text }, (player, { heroId, content }) => {
      if (!content) refuse(NOT_POSSIBLE);
      publish(player, 'commentClickMap', [heroId], { content });
    }),
    'game.heroStrategyHandler.commentClickLike': takes({ dataId: text }, (player, { dataId }) =>
      like(player, 'commentClickMap', dataId),
    ),

    'game.heroStrategyHandler.battleTeamList': takes({ heroId: int, page: count }, (player, body) => ({
      battleTeamArr: page(player, 'teamClickMap', body),
    })),
    'game.heroStrategyHandler.setBattleTeam': takes(
      {
        formationId: int,
        heroIdList: listOf(int),
        techId: int,
        tacticsType: int,
        reinforceIdList: listOf(int),
        exSkillList: listOf(int),
        remark: text,
      },
      (player, lineup) => {
        // The line-up is listed under each unit in it. `page` strips `heroIds`, but `heroIdList`
        // stays in the body for the client.
        publish(player, 'teamClickMap', lineup.heroIdList, lineup);
      },
    ),
    'game.heroStrategyHandler.battleTeamClickLike': takes({ dataId: text }, (player, { dataId }) =>
      like(player, 'teamClickMap', dataId),
    ),
  },

  tables: {
    hero_int_config: [{ name: 'openid', value: [100] }],
    arena_level_config: [{ name: 'sub_space', value: [5] }],
    pveEliteConfig: [
      { id: 'pveElite_showRegion', value: [30, 90] },
      { id: 'pveElite_speed', value: [5, 8] },
    ],
  },

  texts: {
    '7_varkon_30': ['已经点过赞了', 'You have already liked this'],
    '7_varkon_35': ['指挥官达到 {0} 级后可分享阵容', 'You can share line-ups from level {0} on'],
    '7_varkon_36': ['请输入内容', 'Write something first'],
    '7_varkon_38': ['分享者：{0}', 'Shared by {0}'],
    '7_varkon_40': ['请先选择阵容', 'Choose a line-up first'],
    '7_varkon_41': ['阵容尚未配置完整', 'The line-up is not complete'],
    '7_varkon_43': ['{0}', '{0}'],
    '7_varkon_44': ['阵容中需要包含该机体', 'The unit itself must be in the line-up'],
  },

  codes: { [NOT_POSSIBLE]: ['当前无法进行该操作', 'This is not possible now'] },
});
