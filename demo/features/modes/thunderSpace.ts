import { minBy, orderBy } from 'es-toolkit';
import type { BattleInfo } from '@/battle/BattleInfo';
import { RankType } from '@/rankings/rankTypes';
import { int, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { clearancesOf, clearedByOthers, FEATS, noteClearance } from '../../battle/clearances';
import { type Effect, filled } from '../../battle/effects';
import { BORROWED, chief, climb, npcGroup, traits } from '../../battle/monsters';
import { battlesCountFor } from '../../battle/openBattles';
import { inWords, ruledBy, strongTo, weakTo } from '../../battle/rules';
import { Deed, tell } from '../../deeds';
import { feature, type Row, refuse, table } from '../../feature';
import { EMPTIED } from '../../merge';
import { weekly } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { byPlace, prizes } from '../../prizes';
import { players, ranking } from '../../rankings';
import { refreshDay, refreshWeek } from '../../refreshDay';
import { UNITS } from '../units/units';

/*
 * Thunder space: four bosses take turns by the season, each behind floors that are graded by their rounds.
 */

const NO_TRIES = 27_161;
const NOT_THERE = 27_162;

const SCENE = 31;
const FLOORS = 12;
const DAILY = 3;
/** The most rounds of each grade, from "B" to "SSS". */
const ROUNDS = [15, 12, 10, 8, 5];

const BOSSES = (
  [
    ['thunder_boss1', '雷霆先锋', 'Thunder Vanguard'],
    ['thunder_boss2', '风暴核心', 'Storm Core'],
    ['thunder_boss3', '电弧猎手', 'Arc Hunter'],
    ['thunder_boss4', '静电堡垒', 'Static Bastion'],
  ] as const
).map(([name, ...words], i) => ({ name, words, icon: `type${i + 1}`, hero_id: BORROWED[name] }));

/** The bosses are units, whose skills are looked up among the monsters. */
const monsters = BOSSES.map(({ hero_id }): Row => {
  const [bid, race, job] = UNITS.find(([id]) => id === hero_id)!;
  return { bid, ...traits(race, job) };
});

/** Whom the enemies of each season have to fear, and who has to fear them. */
const weakIn = (cycle: number): Effect => weakTo({ race: 1 + (cycle % 4) });
const strongIn = (cycle: number): Effect => strongTo({ job: 1 + (cycle % 5) });
const [WEEK, FLOOR]: [Effect, Effect] = [
  { what: 'damageR', lowers: true, by: 15, against: { job: 4 } },
  { when: 'round', what: 'energy', by: 10 },
];

/** Whom to bring: first those whom the enemies fear, then the rarest; nobody who has to fear them, nor the boss himself. */
function recommendedIn(cycle: number): number[] {
  const [weak, strong] = [weakIn(cycle).against!, strongIn(cycle).against!];
  const able = UNITS.filter(([id, , job]) => job !== strong.job && id !== BOSSES[cycle - 1].hero_id);
  const ranked = orderBy(able, [([, race]) => race === weak.race, ([, , , rarity]) => rarity], ['desc', 'desc']);
  return ranked.slice(0, 4).map(([id]) => id);
}

/** What the enemies of every three floors have in common. */
const TRAITS: readonly (readonly [does: Effect[], text: readonly [string, string]])[] = [
  [[{ what: 'atk', by: 10 }], ['敌方攻击提高{0}%', 'Their attack is {0}% higher']],
  [[{ what: 'def', by: 20 }], ['敌方防御提高{0}%', 'Their armour is {0}% thicker']],
  [[], ['敌方首领坐镇', 'A boss is with them']],
];
const traitOf = (floor: number): number => (floor - 1) % TRAITS.length;

const LEVELS = BOSSES.flatMap(({ name }, i) =>
  Array.from({ length: FLOORS }, (_, at) => {
    const [cycle_id, floor] = [i + 1, at + 1];
    return {
      cycle_id,
      floor,
      fb_id: 100 * cycle_id + floor,
      npc_group: floor % 3 ? npcGroup(climb(floor, FLOORS, [30, 200]), 1) : chief(name, floor),
      job_limit: [],
      des: `thunder_floor${1 + traitOf(floor)}`,
      floor_buff: [],
      floor_buff_des: ['thunder_buff1'],
      first_reward: [
        { id: DIAMOND, num: 40 + 10 * floor },
        { id: 1102, num: 1 + Math.floor(floor / 3) },
      ],
      challenge_reward: ROUNDS.flatMap((_, grade) => [
        { score: grade + 1, id: GOLD, num: 2_000 * floor * (grade + 1) },
        { score: grade + 1, id: 1101, num: floor + 2 * grade },
      ]),
    };
  }),
);
const levelBy = (id: number) => LEVELS.find(({ fb_id }) => fb_id === id) ?? refuse(NOT_THERE);

ruledBy(SCENE, (_player, id = 0) => {
  const { cycle_id, floor } = levelBy(id);
  return { own: [FLOOR], enemies: [weakIn(cycle_id), strongIn(cycle_id), WEEK, ...TRAITS[traitOf(floor)][0]] };
});

clearedByOthers(SCENE, (id) => [`${SCENE}_${id}`, levelBy(id).npc_group]);

interface Known {
  seasonId: number;
  floorDataMap: Record<number, { curFloor: number; minRound: number }>;
  challengeCount: number;
  totalBattleWinCount: number;
}
const change = (player: Player, thunderSpaceData: Partial<Known>): void => player.changeUser({ thunderSpaceData });
const recordOf = (player: Player) => player.data.userData.thunderSpaceData as Known;
const cycleOf = ({ seasonId }: Known): number => seasonId % 4 || 4;
const progressOf = (record: Known) =>
  record.floorDataMap[cycleOf(record)] ?? { curFloor: 1, minRound: Number.POSITIVE_INFINITY };

/** By the season's floors; each is told with its score. */
ranking(RankType.thunderSpace, {
  ...players((player) => progressOf(recordOf(player)).curFloor - 1, FLOORS),
  told: (floors) => ({ integral: floors, integral2: 100 * floors }),
});

// Paid each week, with which another boss comes.
const PLACES = byPlace([1, 2, 4, 11, 51], 200, (i) => ({
  reward: [
    { id: DIAMOND, num: 450 - 80 * i },
    { id: GOLD, num: 60_000 - 10_000 * i },
  ],
}));
prizes(RankType.thunderSpace, '7_thunder19', weekly, PLACES);
battlesCountFor(weekly, SCENE, 'game.thunderSpaceHandler.endChallenge');

function useChallenge(player: Player): void {
  const { challengeCount } = recordOf(player);
  if (challengeCount >= DAILY) refuse(NO_TRIES);
  change(player, { challengeCount: challengeCount + 1 });
}

const gradeOf = (rounds: number): number => ROUNDS.findLastIndex((most) => most >= rounds) + 1 || 1;
const rewardOf = (floor: number, cycle: number, grade: number) =>
  levelBy(100 * cycle + floor)
    .challenge_reward.filter(({ score }) => score === grade)
    .map(({ id, num }) => ({ id, num }));

function settle(player: Player, fbId: number, report: BattleInfo): object {
  tell(player, Deed.bossFight);
  const { round } = report.result.at(-1)!;
  const score = gradeOf(round);
  if (report.winTeamId !== 1) return { bWin: false, round, score, rewards: [] };
  const { cycle_id, floor, first_reward } = levelBy(fbId);
  const record = recordOf(player);
  const { curFloor, minRound } = progressOf(record);
  const isFirst = floor === curFloor;
  noteClearance(player, SCENE, fbId, report);
  change(player, {
    floorDataMap: { [cycle_id]: { curFloor: isFirst ? floor + 1 : curFloor, minRound: Math.min(minRound, round) } },
    totalBattleWinCount: record.totalBattleWinCount + 1,
  });
  const rewards = [...(isFirst ? first_reward : []), ...rewardOf(floor, cycle_id, score)];
  return { bWin: true, round, score, rewards: player.gain(rewards) };
}

/** All players meet the same boss, whenever they have begun. */
const FIRST = { season: 6, week: refreshWeek() };
const seasonNow = (): number => FIRST.season + Math.max(0, refreshWeek() - FIRST.week);

export default feature({
  begin: () => ({ userData: { thunderSpaceData: { seasonId: seasonNow() } } }),
  sample: () => ({
    userData: {
      thunderSpaceData: {
        challengeCount: 1,
        totalBattleWinCount: 23,
        floorDataMap: { 1: { curFloor: 13, minRound: 5 }, 2: { curFloor: 5, minRound: 9 } },
      },
    },
  }),

  newDay(player) {
    const weeks = weekly.on(refreshDay(), player) - weekly.on(player.day, player);
    const seasonId = recordOf(player).seasonId + weeks;
    change(player, { challengeCount: 0, ...(weeks > 0 && { seasonId, floorDataMap: EMPTIED }) });
  },

  routes: {
    'game.thunderSpaceHandler.challenge': takes({ fbId: int }, (player, { fbId }) => {
      const { cycle_id, floor, npc_group } = levelBy(fbId);
      const record = recordOf(player);
      const { curFloor } = progressOf(record);
      if (cycle_id !== cycleOf(record) || floor > curFloor) refuse(NOT_THERE);
      if (floor < curFloor) useChallenge(player);
      fightBattle(player, `${SCENE}_${fbId}`, npc_group);
    }),

    'game.thunderSpaceHandler.endChallenge': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId) ?? refuse(NOT_THERE);
      return settle(player, Number(mapId.split('_')[1]), report);
    }),

    'game.thunderSpaceHandler.sweep': (player) => {
      const record = recordOf(player);
      const { curFloor, minRound } = progressOf(record);
      if (curFloor < 2) refuse(NOT_THERE);
      useChallenge(player);
      return { rewardArr: player.gain(rewardOf(curFloor - 1, cycleOf(record), gradeOf(minRound))) };
    },

    'game.thunderSpaceHandler.getBattlePassRecord': takes({ fbId: int }, (player, { fbId }) => {
      const records = FEATS.map((figure, i) => {
        const best = minBy(clearancesOf(player, SCENE, fbId), figure)!;
        return [i + 1, { userId: best.userId, battleUuid: best.battleUuid, type: i + 1, verifyValue: figure(best) }];
      });
      return { recordMap: Object.fromEntries(records) };
    }),
  },

  tables: {
    system_open: [{ id: 213, condition: 'level=36', icon: '', text: 'unlock_tip_level' }],
    fb_config: [{ type: 11, show_reward: [1101], show_tips: 'item_1101' }],
    thunderSpace: BOSSES.map(({ hero_id, icon, name }, i) => ({
      cycle_id: i + 1,
      hero_id,
      name,
      icon,
      recom_hero: recommendedIn(i + 1),
      recom_formation: [1, 2, 3],
      qualitiesDes1: `thunder_add${i + 1}`,
      qualitiesDes2: `thunder_reduce${i + 1}`,
      week_buff: [],
      skill: monsters[i].skill_show,
      week_buff_des: 'thunder_weekBuff',
    })),
    monster: monsters,
    thunderSpaceFloor: LEVELS,
    thunderSpaceConfig: table(
      ['id', 'value'],
      [
        ['challenge_day_num', [DAILY]],
        ['open_week', [1]],
      ],
    ),
    thunderSpaceRank: PLACES,
  },

  codes: {
    [NO_TRIES]: ['今日次数已用完', 'No tries left today'],
    [NOT_THERE]: ['无法挑战这一层', 'This floor can’t be fought'],
  },

  texts: {
    ...Object.fromEntries(BOSSES.map(({ name, words }) => [name, words])),
    ...Object.fromEntries(TRAITS.map(([does, text], i) => [`thunder_floor${i + 1}`, filled(text, does)])),
    thunder_buff1: filled(['全体机体每回合恢复{0}点能量', 'All your units gain {0} energy each round'], [FLOOR]),
    thunder_weekBuff: filled(['本周炮击机体伤害提高{0}%', 'This week Artillery units do {0}% more damage'], [WEEK]),
    ...Object.fromEntries(
      BOSSES.flatMap((_, i) => [
        [`thunder_add${i + 1}`, inWords(weakIn(i + 1))],
        [`thunder_reduce${i + 1}`, inWords(strongIn(i + 1))],
      ]),
    ),
    '5_infiniteChallenge12': ['首通奖励', 'First clear'],
    '5_pveMine_19': ['挑战奖励', 'Rewards'],
    '7_thunder4': ['第{0}层', 'Floor {0}'],
    '7_thunder7': ['挑战', 'Fight'],
    '7_thunder8': ['通关第一层后可扫荡', 'Clear the first floor before you sweep'],
    '7_thunder13': ['第{0}层增益', 'Buffs of floor {0}'],
    '7_thunder16': ['{0} 第{1}层记录', '{0}: records of floor {1}'],
    '7_thunder19': ['雷霆空间', 'Thunder space'],
    '7_thunder20': ['{0}回合', 'Rounds: {0}'],
    '7_thunder21': ['{0}', '{0}'],
    '7_thunder22': ['战力 {0}', 'Power {0}'],
    '7_thunder23': ['最少回合', 'Fewest rounds'],
    '7_thunder24': ['最先通关', 'First to clear it'],
    '7_thunder25': ['最低战力', 'Least power'],
    '7_thunder26': ['扫荡评分 {0}', 'Swept with grade {0}'],
    '7_thunder27': ['剩余次数 {0}/{1}', 'Tries left {0}/{1}'],
  },
});
