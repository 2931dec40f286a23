import { sortBy, uniqBy } from 'es-toolkit';
import type { BattleInfo } from '@/battle/BattleInfo';
import { count, int, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { CLEARERS, clearancesOf, clearedByOthers, noteClearance } from '../../battle/clearances';
import { filled } from '../../battle/effects';
import { fieldOf } from '../../battle/fields';
import { chief } from '../../battle/monsters';
import { hitsHarder, ruledBy, weakTo } from '../../battle/rules';
import { Deed, tell } from '../../deeds';
import { feature, refuse } from '../../feature';
import { firstClears } from '../../firstClears';
import { materials } from '../../materials';
import { personBy } from '../../people';
import { DIAMOND, GOLD, type Player } from '../../player';
import { topUpRight } from '../../privileges';
import { profileOf } from '../../rankings';
import { weekday } from '../../refreshDay';
import { givenAt, wayTo } from '../../sources';
import { vipRight } from '../economy/vip';

/*
 * Annihilation: four bosses that take turns by the day of the week, with floors that are graded by their rounds. The
 * best grade leads on; three tries a day are free, and others cost a ticket.
 */

const CLOSED = 27_111;
const NO_TRIES = 27_112;
const NOT_THERE = 27_113;

const SCENE = 12;
const FLOORS = 12;
const FREE = 3;
/** The VIP right. */
const MORE_TRIES = 15;
const SWEEP_FLOOR = 3;
const TICKET = 2111;
const CARDS = 4;
const MORE_CARDS = [6, 7];
const GRADES = ['SSS', 'SS', 'S', 'A', 'B'];
/** Where the best grade begins, and where each ends. */
const ROUNDS = [1, 4, 6, 9, 13, 31];

const ticket = materials(
  ['可额外挑战一次歼灭首领。', 'Another try against a boss of annihilation.'],
  [[TICKET, 4, 'ticket_ma', '歼灭令', 'Annihilation order', 2]],
);

const BOSSES: readonly { type: 1 | 2 | 3 | 4; open_day: number[]; cn: string; en: string }[] = [
  { type: 1, open_day: [1, 3, 5, 7], cn: '钢铁壁垒', en: 'Steel Bulwark' },
  { type: 2, open_day: [2, 4, 6, 7], cn: '裂空猎手', en: 'Rift Stalker' },
  { type: 3, open_day: [1, 2, 4, 6], cn: '赤潮母舰', en: 'Crimson Carrier' },
  { type: 4, open_day: [2, 3, 5, 6], cn: '残响先知', en: 'Echo Prophet' },
];

/** What each of them drops besides, with the words for it. */
const DROPS = [
  [1001, '掉落初级作战记录', 'Drops basic combat records'],
  [1021, '掉落突破核心', 'Drops breakthrough cores'],
  [1031, '掉落逻辑电路', 'Drops logic circuits'],
  [10020, '掉落工业零件', 'Drops industrial parts'],
] as const;

/** What the boss is said to drop comes first, as a victory may bring a single card. */
const rewardOf = (type: number, floor: number) => [
  { id: DROPS[type - 1][0], num: 2 * floor },
  { id: GOLD, num: 3_000 * floor },
  { id: 1102, num: 1 + Math.floor(floor / 4) },
];

const ANNIHILATION = 9107;
givenAt(
  ANNIHILATION,
  BOSSES.flatMap(({ type }) => rewardOf(type, 1)),
);

const LEVELS = BOSSES.flatMap(({ type }) =>
  Array.from({ length: FLOORS }, (_, i) => {
    const floor = i + 1;
    return {
      id: 100 * type + floor,
      type,
      floor,
      boss_name: `anni_boss${type}`,
      drop_desc: `anni_drop${type}`,
      boss_weakdesc_main: 'anni_weak',
      boss_weakdesc: 'anni_weakMore',
      boss_restraindesc: 'anni_strong',
      camp_weak: 1 + (type % 4),
      camp_restrain: 1 + ((type + 1) % 4),
      unit_id: chief(`anni_boss${type}`, floor),
      reward: rewardOf(type, floor),
      score_lev: floor < 3 ? 0 : 1,
      first_reward: [{ id: DIAMOND, num: 100 + 20 * floor }],
      first_server_reward: [{ id: DIAMOND, num: 20 + 4 * floor }],
      mapid: fieldOf(SCENE, type),
    };
  }),
);
const levelBy = (id: number) => LEVELS.find((level) => level.id === id) ?? refuse(NOT_THERE);
const levelAt = (type: number, floor: number) => levelBy(100 * type + floor);

ruledBy(SCENE, (_player, type = 1, floor = 1) => {
  const { camp_weak, camp_restrain } = levelAt(type, floor);
  return { enemies: [weakTo({ race: camp_weak }), hitsHarder(camp_restrain)] };
});

/** Others have cleared the lower floors. */
const CLEARED = 8;
clearedByOthers(SCENE, (id) => {
  const { type, floor, unit_id } = levelBy(id);
  return floor <= CLEARED ? [`${SCENE}_${type}_${floor}`, unit_id] : undefined;
});
const firsts = firstClears(({ type, floor }: (typeof LEVELS)[number]) => {
  const other = CLEARERS[(type + floor) % CLEARERS.length];
  return floor <= CLEARED ? { other, daysBefore: CLEARED - floor + 3 } : undefined;
});

interface Known {
  battleInfo: Record<number, number[]>;
  rewardsRecode: number[];
  battleNum: number;
}
const recordOf = (player: Player) => player.data.userData.annihilationData as Known;
const change = (player: Player, annihilationData: Partial<Known>): void => player.changeUser({ annihilationData });

/** The last floor that was passed. */
const passedOf = (player: Player, type: number): number =>
  (recordOf(player).battleInfo[type] ?? []).findLastIndex(
    (grade, i) => grade === 1 || levelAt(type, i + 1).score_lev === 0,
  ) + 1;
/** The one behind it. */
const currentOf = (player: Player, type: number): number => Math.min(FLOORS, passedOf(player, type) + 1);

function useTry(player: Player, type: number): void {
  const { battleNum } = recordOf(player);
  const boss = BOSSES.find((row) => row.type === type) ?? refuse(NOT_THERE);
  if (!boss.open_day.includes(weekday())) refuse(CLOSED);
  if (battleNum >= FREE + vipRight(player, MORE_TRIES) + topUpRight(player, 'ma_elimination_extra_chance')) {
    if (player.count(TICKET) < 1) refuse(NO_TRIES);
    player.spend([{ id: TICKET, num: 1 }]);
  }
  change(player, { battleNum: battleNum + 1 });
}

function settle(player: Player, mapId: string, report: BattleInfo): object {
  tell(player, Deed.bossFight);
  const [, type = 1, floor = 1] = mapId.split('_').map(Number);
  const { round } = report.result.at(-1)!;
  const score = ROUNDS.findIndex((first, i) => first <= round && round < (ROUNDS[i + 1] ?? 0)) + 1 || GRADES.length;
  if (report.winTeamId !== 1) return { bWin: false, score, round, rewards: [], fakeRewards: [] };
  const grades = [...(recordOf(player).battleInfo[type] ?? [])];
  grades[floor - 1] = Math.min(score, grades[floor - 1] ?? GRADES.length);
  change(player, { battleInfo: { ...recordOf(player).battleInfo, [type]: grades } });
  const level = levelAt(type, floor);
  firsts.note(player, level);
  noteClearance(player, SCENE, level.id, report);
  const cards = [...rewardOf(type, floor), { id: DIAMOND, num: 5 * floor }];
  const won = score === 1 ? 2 : 1;
  const total = Math.min(CARDS, won + (MORE_CARDS.includes(weekday()) ? 1 : 0));
  const rewards = player.gain(cards.slice(0, total));
  return { bWin: true, score, round, rewards, fakeRewards: cards.slice(total) };
}

export default feature({
  sample: () => ({
    bagData: ticket.bag,
    userData: {
      annihilationData: {
        battleInfo: { 1: [1, 1, 1, 1, 2], 2: [1, 2, 1], 3: [1, 1, 3], 4: [2] },
        rewardsRecode: [101, 102],
        battleNum: 1,
      },
    },
  }),

  newDay: (player) => change(player, { battleNum: 0 }),

  routes: {
    'game.annihilationBattleHandler.battleStart': takes({ type: count, floor: count }, (player, { type, floor }) => {
      if (floor !== currentOf(player, type)) refuse(NOT_THERE);
      useTry(player, type);
      fightBattle(player, `${SCENE}_${type}_${floor}`, levelAt(type, floor).unit_id);
    }),

    'game.annihilationBattleHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId);
      return report ? settle(player, mapId, report) : refuse(NOT_THERE);
    }),

    'game.annihilationBattleHandler.sweep': takes({ type: count }, (player, { type }) => {
      if (currentOf(player, type) < SWEEP_FLOOR) refuse(NOT_THERE);
      useTry(player, type);
      return { rewards: player.gain(rewardOf(type, passedOf(player, type))) };
    }),

    'game.annihilationBattleHandler.getFirstData': (player) => ({
      annihilationList: LEVELS.flatMap((level) => firsts.firstOn(player, level) ?? []),
    }),

    'game.annihilationBattleHandler.getFirstReward': takes({ id: int }, (player, { id }) => {
      const reward = firsts.rewardFor(player, levelBy(id));
      const { rewardsRecode } = recordOf(player);
      if (!reward || rewardsRecode.includes(id)) return refuse(NOT_THERE);
      change(player, { rewardsRecode: [...rewardsRecode, id] });
      return { rewards: player.gain(reward) };
    }),

    'game.annihilationBattleHandler.getMinPowerList': takes({ stageId: int }, (player, { stageId }) => {
      const clearances = sortBy(clearancesOf(player, SCENE, stageId), [({ combatArr }) => combatArr[0]]);
      const annihilationClearList = uniqBy(clearances, ({ userId }) => userId).map((clearance) => {
        const { userId, battleUuid: uuid, combatArr } = clearance;
        const { nickname, flag, headFrame, level } = personBy(player, userId) ?? profileOf(player);
        return { userId, nickname, flag, headFrame, level, teamPower: combatArr[0], uuid };
      });
      return { annihilationClearList };
    }),
  },

  tables: {
    item: ticket.tables.item,
    jump: [wayTo(ANNIHILATION, 'pveMAwarPrefab/pveMAwarPrefab', 'pve', 'anni_name', 108)],
    system_open: [{ id: 108, condition: 'level=32', icon: '', text: 'unlock_tip_level' }],
    fb_madestroy_score: GRADES.map((score_desc, i) => {
      return { score: i + 1, score_desc, win_round: [ROUNDS[i], ROUNDS[i + 1]] };
    }),
    fb_madestroy_config: Object.entries({
      free_time_day: [FREE],
      sweep_open_lev: [SWEEP_FLOOR],
      ticket_itemid: [{ id: TICKET, num: 1 }],
      more_card_day: MORE_CARDS,
    }).map(([name, value]) => ({ name, value })),
    fb_madestroy_type: BOSSES.map(({ type, open_day }) => ({ type, open_day })),
    fb_madestroy_lev: LEVELS,
  },

  codes: {
    [CLOSED]: ['该首领今日未出现', 'This boss isn’t there today'],
    [NO_TRIES]: ['今日挑战次数已用完', 'No tries left today'],
    [NOT_THERE]: ['无法挑战这一层', 'This floor can’t be fought'],
  },

  texts: {
    ...ticket.texts,
    ...Object.fromEntries(BOSSES.map(({ type, cn, en }) => [`anni_boss${type}`, [cn, en]] as const)),
    ...Object.fromEntries(DROPS.map(([, cn, en], i) => [`anni_drop${i + 1}`, [cn, en]] as const)),
    anni_weak: filled(['受到的伤害+{0}%', 'Takes {0}% more damage'], [weakTo({ race: 1 })]),
    anni_weakMore: ['该阵营的机体对它造成更高伤害', 'Units of this race hurt it more'],
    anni_strong: ['该阵营的机体受到它更高伤害', 'It hurts units of this race more'],
    '4_MA3': ['开放时间 {0}', 'Open on {0}'],
    '4_MA7': ['周一', 'Mon'],
    '4_MA8': ['周二', 'Tue'],
    '4_MA9': ['周三', 'Wed'],
    '4_MA10': ['周四', 'Thu'],
    '4_MA11': ['周五', 'Fri'],
    '4_MA12': ['周六', 'Sat'],
    '4_MA13': ['周日', 'Sun'],
    '4_MA14': ['剩余免费次数 {0}', 'Free tries left {0}'],
    '4_MA21': ['第{0}层 {1}', 'Floor {0}: {1}'],
    '4_MA22': ['首通时间 {0}', 'Cleared on {0}'],
    '4_MA26': ['歼灭行动说明', 'Annihilation'],
    '4_MA29': ['今日没有可挑战的首领', 'There is no boss to fight today'],
    '4_MA30': ['到达第{0}层后开启扫荡', 'Sweeps begin with floor {0}'],
    '7_MA1': ['最佳评分 {0}', 'Best grade {0}'],
    fb_madestroy_tips: [
      '四名首领按星期轮换出现。回合越少评分越高，从第3层起，获得SSS评分后开启下一层。',
      'Four bosses take turns by the day of the week. Fewer rounds bring a better grade, and from floor 3 on only SSS opens the next one.',
    ],
  },
});
