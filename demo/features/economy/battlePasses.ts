import { pickBy } from 'es-toolkit';
import { count, int, oneOf, optional, orNull, takes, text } from '../../args';
import { TO_WAR } from '../../colstar';
import { Deed, whenTold } from '../../deeds';
import { DAY } from '../../durations';
import { feature, type Row, refuse } from '../../feature';
import { materials } from '../../materials';
import { weekly } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { dayStart, refreshDay } from '../../refreshDay';
import { Way } from '../../sources';
import { claimFor, countAtOnce, mailEach } from '../../unclaimed';
import { hasCleared, idOf } from '../mainline/mainline';
import { modeLevel } from '../modes/pve';
import { levelFor } from '../player/unlocks';
import { product } from './pay';
import { beginAnew, tasks } from './tasks';

/*
 * The battle passes: their levels, what was claimed of them, and the tasks that bring two of them on.
 */

const CLOSED = 19001;

interface Pass {
  id: string;
  sort: number;
  /** From one level to the next. */
  step: number;
  levels: number;
  exp: number;
  /** What opens the base line; without it the line is open. */
  opens?: ItemAmount;
  /** It can be bought on, and gives experience every week. */
  isSold?: boolean;
  lasts?: number;
  /** The level that opens the mode which brings it on: before that nobody is offered the pass. */
  from?: number;
  /** What brings it on by itself, and by how much; others live on the points that tasks and chests give. */
  follows?: readonly [deed: Deed, exp: number];
  tasks?: readonly number[];
  /** How many base rewards the sample player has claimed. */
  claimed?: number;
  isAdvanced?: boolean;
}

/** The points of each pass are an item of their own, which brings it on instead of entering the bag. */
const POINTS = ['dailyQuestPass', 'summonPass', 'colstarPass'] as const;
const FIRST_POINTS = 1901;
const points = (pass: (typeof POINTS)[number], num: number): ItemAmount[] => [
  { id: FIRST_POINTS + POINTS.indexOf(pass), num },
];

/** What the chests of the day add. */
export const CHEST_POINTS = points('dailyQuestPass', 20);

/** They look alike in all passes. */
export function pointsItem(id: number) {
  countAtOnce.add(id);
  return [id, 4, 'badge_points', '战令积分', 'Pass points', 0] as const;
}

const stuff = materials(
  ['提升对应战令的等级。', 'Raises the level of its battle pass.'],
  POINTS.map((_, i) => pointsItem(FIRST_POINTS + i)),
  [Way.tasks],
);

const SUMMON = 10;
const COLONY = 19;

const summons = tasks([
  [19201, SUMMON, Deed.recruit, 10, '进行10次招募', 'Recruit 10 times', points('summonPass', 100), 10, 10],
  [19202, SUMMON, Deed.recruit, 50, '进行50次招募', 'Recruit 50 times', points('summonPass', 300), 10, 23],
  [19203, SUMMON, Deed.gainLegend, 3, '获得3台传说机体', 'Get 3 legendary units', points('summonPass', 500), 10, 1],
]);
const colony = tasks([
  [19211, COLONY, Deed.takeOnStarMap, 1, '占领1个据点', 'Take a point', points('colstarPass', 100), TO_WAR, 1],
  [19212, COLONY, Deed.takeOnStarMap, 5, '占领5个据点', 'Take 5 points', points('colstarPass', 200), TO_WAR, 2],
  [19213, COLONY, Deed.winOnStarMap, 20, '战斗胜利20次', 'Win 20 fights', points('colstarPass', 600), TO_WAR, 12],
]);
/** Every day, every five days, or once a season. */
const GROUPS: Record<number, number> = { 19211: 1, 19212: 2, 19213: 3 };

const FORTS = { from: modeLevel(103), follows: [Deed.clearFort, 1] } as const;

const PASSES: readonly Pass[] = [
  { id: 'dailyQuestPass', sort: 0, step: 100, levels: 12, exp: 430, opens: { id: DIAMOND, num: 300 }, lasts: 30 },
  { id: 'FortPass', sort: 1, step: 10, levels: 8, exp: 96, claimed: 8, isAdvanced: true, ...FORTS },
  {
    id: 'FortPass1',
    sort: 1,
    step: 12,
    levels: 10,
    exp: 102,
    claimed: 4,
    isSold: true,
    isAdvanced: true,
    ...FORTS,
  },
  { id: 'FortPass2', sort: 1, step: 15, levels: 10, exp: 0, ...FORTS },
  {
    id: 'VirtualPass',
    sort: 2,
    step: 200,
    levels: 12,
    exp: 930,
    claimed: 2,
    from: levelFor(163),
    follows: [Deed.clearHall, 20],
  },
  { id: 'PrincipalPass', sort: 3, step: 0, levels: 10, exp: 0, claimed: 3 },
  { id: 'PrincipalSupplyPass', sort: 4, step: 150, levels: 8, exp: 310, isSold: true, follows: [Deed.clearStage, 15] },
  {
    id: 'CracksPass',
    sort: 5,
    step: 100,
    levels: 9,
    exp: 260,
    claimed: 2,
    lasts: 28,
    isSold: true,
    from: modeLevel(73),
    follows: [Deed.clearRift, 20],
  },
  { id: 'summonPass', sort: 6, step: 100, levels: 8, exp: 350, tasks: summons.ids, lasts: 14 },
  { id: 'colstarPass', sort: 7, step: 100, levels: 8, exp: 150, tasks: colony.ids, lasts: 42, from: modeLevel(208) },
];

const need = ({ id, step }: Pass, level: number): number => (id === 'PrincipalPass' ? idOf(level, 4) : step * level);
const base = (level: number): ItemAmount[] => [
  level % 3 ? { id: GOLD, num: 10_000 * level } : { id: DIAMOND, num: 50 },
];
const advanced = (level: number): ItemAmount[] => [
  { id: DIAMOND, num: 40 + 10 * level },
  ...(level % 4 ? [{ id: level % 2 ? 1022 : 1033, num: 1 + Math.floor(level / 2) }] : []),
];

interface State {
  exp: number;
  exchangeList: (number | null)[];
  exchangeList2: (number | null)[];
  startTime: number;
  weekExpTime: number;
  unLock: boolean;
  unLock2: boolean;
}

const passOf = (id: string): Pass => PASSES.find((pass) => pass.id === id) ?? refuse(CLOSED);
const statesOf = ({ data }: Player): Record<string, State> => data.userData.passData as Record<string, State>;
/** The passes that a player of the level is offered, beyond those of an earlier one. */
const offered = (player: Player, level: number, earlier = 0): Partial<Record<string, State>> =>
  pickBy(statesOf(player), (_, id) => {
    const { from = 1 } = passOf(String(id));
    return from > earlier && from <= level;
  });

/** Nobody hears of passes that are yet to be offered: their tabs would come. */
function change(player: Player, id: string, state: Partial<State>): void {
  if (id in offered(player, player.data.userData.level)) player.changeUser({ passData: { [id]: state } });
  else Object.assign(statesOf(player)[id], state);
}

whenTold(Deed.rise, (player, levels) => {
  const { level } = player.data.userData;
  const passData = offered(player, level, level - levels);
  if (Object.keys(passData).length > 0) player.push('on_user_change', { passData });
});

/** That of the campaign goes by its chapters. */
function hasReached(player: Player, pass: Pass, level: number): boolean {
  if (level > pass.levels) return false;
  return pass.id === 'PrincipalPass'
    ? hasCleared(level, 4)(player) === 1
    : statesOf(player)[pass.id].exp >= need(pass, level);
}

const bringOn = (player: Player, id: string, exp: number): void =>
  change(player, id, { exp: statesOf(player)[id].exp + exp });

for (const { id, follows } of PASSES) {
  if (follows) whenTold(follows[0], (player, times) => bringOn(player, id, follows[1] * times));
}

const payIds = new Map(
  PASSES.map(({ id }) => [
    id,
    product({ price: 6_800, bought: (player) => change(player, id, { unLock2: true, weekExpTime: 0 }) }),
  ]),
);

/** All levels up to the reached one whose reward of the line wasn't claimed yet, or just the wanted one. */
function claim(player: Player, id: string, rewardType: number, level: number): readonly ItemAmount[] {
  const key = rewardType === 0 ? 'exchangeList' : 'exchangeList2';
  const { unLock, unLock2, ...lines } = statesOf(player)[id];
  const claimed = [...lines[key]];
  if (!(rewardType === 0 ? unLock : unLock2) || !hasReached(player, passOf(id), level) || claimed[level - 1]) {
    refuse(CLOSED);
  }
  while (claimed.length < level) claimed.push(null);
  claimed[level - 1] = 1;
  change(player, id, { [key]: claimed });
  return player.gain(rewardType === 0 ? base(level) : advanced(level));
}

function gainWeekExp(player: Player, id: string): void {
  const { unLock2, weekExpTime } = statesOf(player)[id];
  const { isSold, step } = passOf(id);
  if (!isSold || !unLock2 || weekExpTime) refuse(CLOSED);
  bringOn(player, id, step);
  change(player, id, { weekExpTime: Date.now() });
}

/** For those that end, also in the middle of a week. */
function claimAll(player: Player, id: string): void {
  claimFor(player, () => gainWeekExp(player, id));
  for (let level = 1; level <= passOf(id).levels; level++) {
    for (const line of [0, 1]) claimFor(player, () => claim(player, id, line, level));
  }
}

const endOf = (player: Player, { id, lasts = Number.POSITIVE_INFINITY }: Pass): number =>
  statesOf(player)[id].startTime + lasts * DAY;

/** Passes that end then bring no more experience. */
mailEach(
  weekly,
  'game.warMakesHandler.receiveWeekExp',
  PASSES.flatMap(({ id, isSold }) => (isSold ? { warMakesId: id } : [])),
  (player) => {
    for (const pass of PASSES) {
      if (endOf(player, pass) > dayStart(player.present + 1)) change(player, pass.id, { weekExpTime: 0 });
    }
  },
);

export default feature({
  begin: () => ({
    userData: {
      passData: Object.fromEntries(
        PASSES.map(({ id, opens, lasts }) => [id, { startTime: lasts ? dayStart() : 0, unLock: !opens }]),
      ),
    },
  }),
  sample: () => ({
    userData: {
      passData: Object.fromEntries(
        PASSES.map(({ id, exp, opens, lasts, claimed = 0, isAdvanced = false }) => [
          id,
          {
            exp,
            exchangeList: Array.from({ length: claimed }, () => 1),
            exchangeList2: Array.from({ length: isAdvanced ? claimed : 0 }, () => 1),
            startTime: lasts ? dayStart(refreshDay() - 5) : 0,
            weekExpTime: 0,
            unLock: !opens,
            unLock2: isAdvanced,
          },
        ]),
      ),
    },
  }),

  store(player, { id, num }) {
    const pass = POINTS[id - FIRST_POINTS];
    if (!pass) return undefined;
    bringOn(player, pass, num);
    return {};
  },

  newDay(player) {
    const isRound = Math.floor(player.day / 5) !== Math.floor(refreshDay() / 5);
    beginAnew(
      player,
      colony.ids.filter((id) => GROUPS[id] === 1 || (GROUPS[id] === 2 && isRound)),
    );
    for (const pass of PASSES) {
      const { id, opens, tasks = [] } = pass;
      if (endOf(player, pass) > Date.now()) continue;
      beginAnew(player, tasks);
      claimAll(player, id);
      const nothing = { exp: 0, exchangeList: [], exchangeList2: [], weekExpTime: 0, unLock2: false };
      change(player, id, { ...nothing, startTime: dayStart(), unLock: !opens });
    }
  },

  routes: {
    'game.warMakesHandler.warMakesList': takes({ openType: optional(orNull(text)) }, (player) => ({
      warMakesInfo: offered(player, player.data.userData.level),
    })),

    'game.warMakesHandler.receive': takes(
      { warMakesId: text, rewardType: oneOf(0, 1), level: int },
      (player, { warMakesId, rewardType, level }) => ({ rewards: claim(player, warMakesId, rewardType, level) }),
    ),

    'game.warMakesHandler.unLockWarMakes': takes(
      { warMakesId: text, groupIndex: oneOf(0) },
      (player, { warMakesId }) => {
        player.spend([passOf(warMakesId).opens ?? refuse(CLOSED)]);
        change(player, warMakesId, { unLock: true });
      },
    ),

    'game.warMakesHandler.receiveWeekExp': takes({ warMakesId: text }, (player, { warMakesId }) =>
      gainWeekExp(player, warMakesId),
    ),

    'game.warMakesHandler.buyPassLevel': takes(
      { warMakesId: text, buyNum: count },
      (player, { warMakesId, buyNum }) => {
        player.spend([{ id: DIAMOND, num: 60 * buyNum }]);
        bringOn(player, warMakesId, passOf(warMakesId).step * buyNum);
      },
    ),
  },

  tables: {
    item: stuff.tables.item,
    task: [
      ...summons.tables.task,
      ...colony.tables.task.map((row): Row => ({ ...row, scType: GROUPS[Number(row.id)], quest_desc: row.quest_name })),
    ],
    passConfig: PASSES.map(({ id, sort, opens, isSold, lasts = 0, tasks: quest_show = [] }) => ({
      id,
      unlock_type_0: opens ? 1 : 0,
      unlock_type_1: 1,
      unlock_param_0: opens ? [opens] : [],
      unlock_param_1: [payIds.get(id)!],
      quest_show,
      weekly_exp: isSold ? [passOf(id).step] : [],
      level_cost: isSold ? [{ id: DIAMOND, num: 60 }] : [],
      is_oneself: 0,
      sort,
      lasts,
    })),
    passRewardConfig: PASSES.flatMap((pass) =>
      Array.from({ length: pass.levels }, (_, i) => ({
        id: pass.id,
        level: i + 1,
        needed_exp: need(pass, i + 1),
        reward_0: base(i + 1),
        reward_1: advanced(i + 1),
      })),
    ),
  },

  codes: { [CLOSED]: ['暂时无法领取', 'Not available yet'] },

  texts: {
    ...stuff.texts,
    ...summons.texts,
    ...colony.texts,
    pass_name_1: ['幻影战令', 'Phantom pass'],
    pass_name_2: ['主线战令', 'Campaign pass'],
    pass_name_3: ['每日战令', 'Daily pass'],
    pass_name_4: ['遗忘之地战令', 'Forgotten land pass'],
    pass_name_5: ['主线补给', 'Campaign supply'],
    fort_10: ['要塞战令', 'Fort pass'],
    '4_WARORDER7': ['战令积分 {0}', 'Pass points {0}'],
    '4_WARORDER15': [
      '花费 <img src="{0}" width=30 height=30/> {1} 解锁这些奖励吗？',
      'Unlock these rewards for <img src="{0}" width=30 height=30/> {1}?',
    ],
    '4_WARORDER26': ['￥{0} 解锁进阶', 'Unlock for ￥{0}'],
    '4_WARORDER27': ['解锁进阶奖励后可领取', 'Only with the advanced line'],
    '4_WARORDER29': ['长期有效', 'No time limit'],
    '4_WARORDER30': ['战令等级', 'Pass levels'],
    '4_WARORDER32': ['已领取每周积分', 'Weekly points claimed'],
    '4_WARORDER37': ['已达到最高等级', 'Highest level reached'],
    '5_pvpTop61': ['积分', 'Points'],
    '4_SPACE6': ['已领取', 'Claimed already'],
    '11_handbook8': ['第{0}期', 'Part {0}'],
    '11_warorder4': ['{0} x{1}', '{0} x{1}'],
  },
});
