import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, optional, takes, text } from '../../args';
import { closeBattle, damageOf, fightBattle } from '../../battle/battles';
import type { Effect } from '../../battle/effects';
import { fieldOf } from '../../battle/fields';
import type { Team } from '../../battle/fight';
import { climb, npcGroup } from '../../battle/monsters';
import { toldOnPage } from '../../battle/openBattles';
import { withEffects } from '../../battle/rules';
import { playerTeams } from '../../battle/teams';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD, type Player } from '../../player';
import { activity, battlesOf } from './activities';
import type { Reward } from './activityTasks';

/*
 * Battles for the highest score. Each also strengthens the player's units for the next ones there.
 */

const NOT_NOW = 28_141;
const SCENE = 513;
const GROUP = 1;
const CLAIMS = 3;
const EXP = 40;
const [BATTLE, SETTLE] = [1, 2] as const;
const [LIMITED, OPEN] = [1, 2];
/** Quick wins score more. */
const QUICK = 13;

const orders: readonly (readonly [type: number, story: readonly number[], cn: string, en: string])[] = [
  [LIMITED, [], '前哨', 'The outpost'],
  [LIMITED, [1, 1], '回廊', 'The corridor'],
  [LIMITED, [1, 3], '深井', 'The deep shaft'],
  [OPEN, [1, 4], '无尽之核', 'The endless core'],
];
const enemiesOf = (order: number): number =>
  npcGroup(climb(order, orders.length, [20, 160]), orders[order - 1]?.[0] === OPEN ? 2 : 1);
const firstReward = (order: number): Reward[] => [
  { id: DIAMOND, num: 40 * order },
  { id: 1102, num: order },
];
const nextReward = (order: number): Reward[] => [{ id: GOLD, num: 10_000 * order }];
const points = (order: number) => ({ basic_point: 100 * order, extra_point: 5 * order });

const buffs = [0, 40, 120, 240, 400, 600].map((exp, id) => ({ id, exp, atk: 5 * id, hp: 8 * id }));

function strengthened(player: Player, level: number): Team[] {
  const { atk, hp } = buffs[level];
  const effects: Effect[] = [
    { what: 'atk', by: atk },
    { what: 'hull', by: hp },
  ];
  return playerTeams(player, SCENE).map((team) => withEffects(team, effects));
}

activity(
  {
    type: ActivityType.infiniteChallenge,
    tag: ActivityTag.limitTimeActivity,
    name: '无限挑战',
    dataList: { type: GROUP },
    begin: { totalCount: CLAIMS },
    state: { totalCount: CLAIMS, battleInfo: {}, buffLevel: 0, buffExp: 0 },
    today: { count: CLAIMS },
    score: ({ battleInfo = {} }) => Object.values(battleInfo).reduce((sum, score) => sum + score, 0),
    best: 900,
  },
  takes(
    { mode: oneOf(BATTLE, SETTLE), id: optional(int), order: optional(int), mapId: optional(text) },
    (player, { mode, id, order = 0, mapId = '' }, state, activityId) => {
      const { count = 0, battleInfo = {}, buffLevel = 0, buffExp = 0 } = state;
      if (mode === BATTLE) {
        const [, [, story = 0] = []] = orders[order - 1] ?? refuse(NOT_NOW);
        const told = player.data.userData.activityData as Record<string, { clearList?: number[] }>;
        const won = told[`${ActivityType.plotChallenge}-${ActivityType.plotChallenge * 10}`]?.clearList ?? [];
        if (id !== GROUP || (story && !won.includes(story)) || (order > 1 && !battleInfo[order - 1])) refuse(NOT_NOW);
        const mapOf = `${SCENE}_${activityId}_${id}_${order}`;
        fightBattle(player, mapOf, enemiesOf(order), strengthened(player, buffLevel));
        return {};
      }
      const fought = Number(mapId.split('_')[3]);
      const isOpen = orders[fought - 1]?.[0] === OPEN;
      const report = closeBattle(player, SCENE, mapId, isOpen) ?? refuse(NOT_NOW);
      const bWin = report.winTeamId === 1 || isOpen;
      if (!bWin) return { bWin, point: 0, rewards: [] };
      const { round } = report.result.at(-1)!;
      const { basic_point, extra_point } = points(fought);
      const quick = Math.min(QUICK, Math.max(0, QUICK + 1 - round));
      const point = isOpen ? Math.round(damageOf(report) / 1_000) : basic_point + quick * extra_point;
      const exp = buffExp + EXP;
      // It comes but once, whatever is left of today's.
      const isFirst = !(fought in battleInfo);
      const usual = isFirst && !isOpen ? [] : nextReward(fought);
      const reward = isFirst ? [...firstReward(fought), ...usual] : usual;
      return {
        state: {
          battleInfo: { [fought]: Math.max(point, battleInfo[fought] ?? 0) },
          buffExp: exp,
          buffLevel: buffs.findLast((buff) => buff.exp <= exp)!.id,
          count: Math.max(0, count - 1),
        },
        bWin,
        point,
        rewards: isFirst || count > 0 ? player.gain(reward) : [],
      };
    },
  ),
);
battlesOf(ActivityType.infiniteChallenge, SCENE, SETTLE);
toldOnPage(SCENE);

export default feature({
  tables: {
    infi_challenge_stage: orders.map(([type, unlock_after], i) => ({
      id: GROUP,
      order: i + 1,
      name: `infinite_${i + 1}`,
      type,
      ...points(i + 1),
      mapid: fieldOf(SCENE),
      first_reward: firstReward(i + 1),
      after_reward: nextReward(i + 1),
      monster: enemiesOf(i + 1),
      unlock_after: [...unlock_after],
      unlock_desc: `infinite_after_${i + 1}`,
    })),
    infi_challenge_reward_2: [{ id: GROUP, order: 4, reward: nextReward(4) }],
    infi_challenge_buff: buffs,
  },

  codes: { [NOT_NOW]: ['现在无法挑战', 'You cannot fight this now'] },

  texts: {
    ...Object.fromEntries(orders.map(([, , ...name], i) => [`infinite_${i + 1}`, name])),
    ...Object.fromEntries(
      orders.flatMap(([, [, story]], i) => {
        return story ? [[`infinite_after_${i + 1}`, [`通过剧情第${story}关`, `Win story stage ${story}`]]] : [];
      }),
    ),
    无限挑战: ['无限挑战', 'Infinite challenge'],
    event_infi_challenge_bonus: ['{0}级 攻击+{1}% 生命+{2}% ({3}/{4})', 'Lv.{0}: attack +{1}%, hull +{2}% ({3}/{4})'],
    event_infi_challenge_bonus_2: [
      '{1}级 攻击+{2}% 生命+{3}% 需{4}经验',
      'Lv.{1}: attack +{2}%, hull +{3}% at {4} EXP',
    ],
    '4_guild123': ['查看详情', 'Details'],
    '5_infiniteChallenge1': ['挑战增益', 'Challenge buff'],
    '5_infiniteChallenge6': ['今日剩余奖励次数 {0}', 'Rewards left today: {0}'],
    '5_infiniteChallenge7': ['我的积分', 'Your score'],
    '5_infiniteChallenge8': ['我的排名', 'Your rank'],
    '5_infiniteChallenge9': ['未上榜', 'Not ranked'],
    '5_infiniteChallenge11': ['请先通过前一关', 'Win the one before'],
    '5_infiniteChallenge13': ['通关奖励', 'For each win'],
  },
});
