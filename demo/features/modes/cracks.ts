import type { PveRiftData } from '@/modes/pve/forgotten_land/chapterTables';
import { RankType } from '@/rankings/rankTypes';
import { int, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { fieldOf } from '../../battle/fields';
import { climb, groupCombat, npcGroup } from '../../battle/monsters';
import { Deed, tell } from '../../deeds';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { players, ranking } from '../../rankings';
import { dayStart, refreshDay } from '../../refreshDay';
import { metBy } from '../battle/starConditions';
import { modeLevel } from './pve';

/*
 * The chapters of the forgotten land: ten levels each, up to three stars for a level.
 */

const NO_SWEEPS = 26_010;
const CLOSED = 26_011;
const NOTHING_DUE = 26_012;

const SCENE = 13;
const CHAPTERS = 8;
const LEVELS = 10;
const BANDS = [10, 20, 30];
const SWEEPS = 3;
const SWEEP_STARS = 3;

const LEVEL_ROWS = Array.from({ length: CHAPTERS * LEVELS }, (_, i) => {
  const [chapter_id, lev] = [Math.floor(i / LEVELS) + 1, (i % LEVELS) + 1];
  const unit_id = npcGroup(climb(i + 1, CHAPTERS * LEVELS, [14, 180]), lev % 5 ? 1 : 2);
  return {
    chapter_id,
    lev,
    dun_id: 1000 * chapter_id + lev,
    unit_id,
    fighting_power: groupCombat(unit_id),
    cond_info: [1, lev % 2 ? 2 : 4, [11, 12, 21, 22][lev % 4]],
    first_reward: [
      { id: DIAMOND, num: 20 },
      { id: 1101, num: 2 * chapter_id },
    ],
    auto_award: [{ id: GOLD, num: 3_000 * chapter_id }],
    mapid: fieldOf(SCENE, chapter_id),
    // Only the map of these levels asks for the following two, not their list.
    player_lev: modeLevel(73),
    chapter_star_num: [],
    pos: [lev % 2 ? 330 : 470, 220 + 235 * (lev - 1)],
    star_id: 1 + (i % 12),
    scale: lev === LEVELS ? 1.2 : 0.9,
    pic_type: 1 + (chapter_id % 5),
  };
});

const levelAt = (chapter: number, lev: number) =>
  LEVEL_ROWS.find((row) => row.chapter_id === chapter && row.lev === lev) ?? refuse(CLOSED);

const starReward = (chapter: number, stars: number): ItemAmount[] => [{ id: DIAMOND, num: stars * (2 + chapter) }];
const chapterReward = (chapter: number): ItemAmount[] => [
  { id: DIAMOND, num: 100 },
  { id: 1102, num: chapter },
];

const recordOf = (player: Player) => player.data.userData.pveRiftData as Required<PveRiftData>;

ranking(
  RankType.spaceChallenge,
  players((player) => Object.values(recordOf(player).chapterStarMap).reduce((sum, one) => sum + one, 0), 232),
);
/** Chapters count as thirty levels there, however many they have. */
const levelIn = (chapter: number, lev: number): number => 30 * (chapter - 1) + lev;
function furthest(player: Player): number {
  const { dunStarMap } = recordOf(player);
  const won = LEVEL_ROWS.findLast(({ dun_id }) => dunStarMap[dun_id]);
  return won ? levelIn(won.chapter_id, won.lev) : 0;
}
ranking(
  RankType.forgottenLand,
  players(furthest, (place) => levelIn(CHAPTERS - Math.floor(place / 4), LEVELS - 2 * (place % 4))),
);

/** Keeps what a won battle has reached, and opens the next level. */
function keep(player: Player, chapter: number, lev: number, met: readonly number[]): void {
  const record = recordOf(player);
  const { dun_id } = levelAt(chapter, lev);
  const conditions = [...new Set([...(record.dunMap[dun_id] ?? []), ...met])];
  const more = conditions.length - (record.dunStarMap[dun_id] ?? 0);
  const next = lev < LEVELS ? { lev: lev + 1 } : chapter < CHAPTERS ? { chapterId: chapter + 1, lev: 1 } : {};
  const isFurthest = record.chapterId === chapter && record.lev === lev;
  player.changeUser({
    pveRiftData: {
      ...(isFurthest && next),
      dunMap: { [dun_id]: conditions },
      dunStarMap: { [dun_id]: conditions.length },
      chapterStarMap: { [chapter]: (record.chapterStarMap[chapter] ?? 0) + more },
    },
  });
}

/** The player has won three chapters, the second one with all stars. */
function begun(): PveRiftData {
  const won = LEVEL_ROWS.filter(({ chapter_id, lev }) => chapter_id < 4 || (chapter_id === 4 && lev < 6));
  const stars = won.map(({ dun_id, chapter_id, lev, cond_info }) => {
    return { dun_id, chapter_id, met: cond_info.slice(0, chapter_id === 2 || lev % 3 ? 3 : 2) };
  });
  const of = (chapter: number) =>
    stars.filter(({ chapter_id }) => chapter_id === chapter).reduce((sum, { met }) => sum + met.length, 0);
  return {
    chapterId: 4,
    lev: 6,
    sweepCount: 0,
    dunStarMap: Object.fromEntries(stars.map(({ dun_id, met }) => [dun_id, met.length])),
    dunMap: Object.fromEntries(stars.map(({ dun_id, met }) => [dun_id, met])),
    chapterStarMap: Object.fromEntries([1, 2, 3, 4].map((chapter) => [chapter, of(chapter)])),
    chapterStarRewardRecordMap: { 1: { 10: 1, 20: 1 }, 2: { 10: 1 }, 3: { 10: 1, 20: 1 } },
    chapterRewardRecordMap: { 1: 1 },
  };
}

export default feature({
  begin: () => ({ userData: { pveRiftData: { chapterId: 1, lev: 1 } } }),
  sample: () => ({ userData: { pveRiftData: begun() } }),

  newDay: (player) => player.changeUser({ pveRiftData: { sweepCount: 0 } }),

  routes: {
    'game.cracksHandler.getList': () => ({ flushTime: dayStart(refreshDay() + 1) }),

    'game.cracksHandler.battle': takes({ chapterId: int, lev: int }, (player, { chapterId, lev }) => {
      const record = recordOf(player);
      if (chapterId > record.chapterId || (chapterId === record.chapterId && lev > record.lev)) refuse(CLOSED);
      fightBattle(player, `${SCENE}_${chapterId}_${lev}`, levelAt(chapterId, lev).unit_id);
    }),

    'game.cracksHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId);
      const [, chapter = 1, lev = 1] = mapId.split('_').map(Number);
      if (report?.winTeamId !== 1) return { bWin: false, rewards: [] };
      const { dun_id, first_reward, cond_info } = levelAt(chapter, lev);
      const isFirst = !recordOf(player).dunStarMap[dun_id];
      keep(player, chapter, lev, metBy(report, cond_info));
      tell(player, Deed.clearRift);
      return { bWin: true, rewards: isFirst ? player.gain(first_reward) : [] };
    }),

    'game.cracksHandler.sweep': (player) => {
      const { dunStarMap, sweepCount: used } = recordOf(player);
      const level = LEVEL_ROWS.findLast(({ dun_id }) => dunStarMap[dun_id] === SWEEP_STARS);
      if (!level || used >= SWEEPS) refuse(NO_SWEEPS);
      player.changeUser({ pveRiftData: { sweepCount: used + 1 } });
      tell(player, Deed.clearRift);
      return { rewardData: player.gain(level.auto_award) };
    },

    'game.cracksHandler.chapterReward': takes({ chapterId: int }, (player, { chapterId }) => {
      const { chapterRewardRecordMap, dunStarMap } = recordOf(player);
      if (chapterRewardRecordMap[chapterId] || !dunStarMap[1000 * chapterId + LEVELS]) refuse(NOTHING_DUE);
      player.changeUser({ pveRiftData: { chapterRewardRecordMap: { [chapterId]: 1 } } });
      return { rewards: player.gain(chapterReward(chapterId)) };
    }),

    'game.cracksHandler.chapterStarReward': takes({ chapterId: int, starCount: int }, (player, { chapterId }) => {
      const { chapterStarMap, chapterStarRewardRecordMap } = recordOf(player);
      const taken = chapterStarRewardRecordMap[chapterId] ?? {};
      const due = BANDS.filter((stars) => stars <= (chapterStarMap[chapterId] ?? 0) && !taken[stars]);
      if (due.length === 0) refuse(NOTHING_DUE);
      const claimed = Object.fromEntries(due.map((stars) => [stars, 1]));
      player.changeUser({ pveRiftData: { chapterStarRewardRecordMap: { [chapterId]: claimed } } });
      return { rewardData: player.gain(due.flatMap((stars) => starReward(chapterId, stars))) };
    }),
  },

  tables: {
    fb_cracks_lev: LEVEL_ROWS,
    fb_cracks_config: [
      { name: 'sweep_num', value: [SWEEPS] },
      { name: 'sweep_star', value: [SWEEP_STARS] },
    ],
    fb_cracks_chapter: Array.from({ length: CHAPTERS }, (_, i) =>
      BANDS.map((star_num) => ({
        chapter_id: i + 1,
        max_lev: LEVELS,
        star_num,
        star_reward: starReward(i + 1, star_num),
      })),
    ).flat(),
    fb_cracks_reward: Array.from({ length: CHAPTERS }, (_, i) => ({
      chapter_id: i + 1,
      reward: chapterReward(i + 1),
    })),
  },

  texts: {
    '13_pveSpaceWarp10': ['第{0}关', 'Level {0}'],
    '13_pvePhantomHall2': ['第{0}关', 'Level {0}'],
    '13_pveForgetLand3': ['累计{0}星', '{0} stars'],
    '5_pveFA_9': ['请先通过前面的关卡', 'Win the previous levels first'],
    '4_SPACE4': ['剩余次数 {0}/{1}', 'Sweeps left {0}/{1}'],
    '4_SPACE8': ['扫荡 {0}-{1}', 'Sweep {0}-{1}'],
    '4_SPACE9': ['指挥官等级达到{0}级后开放', 'Opens at commander level {0}'],
    '4_SPACE10': ['第{0}章需要{1}颗星', 'Takes {1} stars in chapter {0}'],
    '4_SPACE13': ['没有{0}星通关的关卡', 'No level has {0} stars yet'],
    '4_SPACE15': ['已全部达成', 'All stars won'],
    '3_pveVirtualDrill1': ['挑战', 'Fight'],
    '4_wish100': ['扫荡 {0}', 'Sweep {0}'],
    '4_wish106': ['今日扫荡次数已用完', 'No sweeps are left for today'],
    '4_SPACE1': ['第{0}关', 'Level {0}'],
  },

  codes: {
    [NO_SWEEPS]: ['今日无法再扫荡', 'Nothing can be swept any more today'],
    [CLOSED]: ['请先通过前面的关卡', 'Win the previous levels first'],
    [NOTHING_DUE]: ['没有可领取的奖励', 'Nothing is left to claim'],
  },
});
