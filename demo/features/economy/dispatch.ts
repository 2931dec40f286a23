import { groupBy, randomInt, shuffle, sortBy } from 'es-toolkit';
import type { DispatchRecord } from '@/economy/dispatch/dispatchHelper';
import { int, listOf, shape, takes, text } from '../../args';
import { Deed, tell } from '../../deeds';
import { MINUTE } from '../../durations';
import { type Cell, feature, type Row, refuse, table } from '../../feature';
import { materials } from '../../materials';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { givenAt, Way } from '../../sources';
import { areTasksDone, countOn, IN_TURN, tasks } from './tasks';

/*
 * Errands: missions that the player's units run while others fight.
 */

declare module '../../player' {
  interface UserData {
    dispatchData: DispatchRecord & { totalQualityClearMap: Record<string, number> };
  }
}

const [CANNOT_START, NOT_DONE] = [16101, 16102];
const FREE_REFRESHES = 2;
const OFFER = 8;
const MOST_POINTS = 100;
const TOP_LEVEL = 6;
const [POINT, ORDER] = [2701, 2702];

const stuff = materials(
  ['执行派遣任务时使用。', 'Used for errands.'],
  [
    [POINT, 3, 'map_intelligence', '情报点', 'Intelligence', 0],
    [ORDER, 4, 'letter_order', '调度令', 'Dispatch order', 6],
  ],
);

const NAMES = [
  ['护送补给船队', 'Escort a convoy'],
  ['回收漂流舱', 'Salvage drifting pods'],
  ['勘测陨石带', 'Survey the asteroids'],
  ['清剿海盗据点', 'Clear a pirate den'],
  ['修复中继站', 'Repair a relay'],
  ['追踪幽灵信号', 'Trace a ghost signal'],
] as const;

const QUALITIES = [
  ['普通', 'Common'],
  ['精良', 'Fine'],
  ['稀有', 'Rare'],
  ['史诗', 'Epic'],
  ['传说', 'Legendary'],
] as const;

interface Mission {
  id: number;
  quality: number;
  name: number;
  races: readonly number[];
}

/** Each quality has one mission of each name. */
const MISSIONS: readonly Mission[] = QUALITIES.flatMap((_, q) =>
  NAMES.map((_name, name) => ({
    id: (q + 1) * 100 + name + 1,
    quality: q + 1,
    name,
    races: Array.from({ length: Math.min(3, Math.ceil((q + 1) / 2)) }, (_r, i) => ((name + i) % 4) + 1),
  })),
);

const rewardOf = ({ quality, name }: Mission): ItemAmount[] => [
  [
    { id: GOLD, num: quality * 15_000 },
    { id: 1002, num: quality * 4 },
    { id: 1012, num: quality * 3 },
    { id: DIAMOND, num: quality * 20 },
    { id: 1021, num: quality * 2 },
    { id: 1101, num: quality },
  ][name],
];

givenAt(Way.station, MISSIONS.flatMap(rewardOf));

const costOf = ({ quality }: Mission): number => quality * 5;
const missionOf = (id: number): Mission => MISSIONS.find((mission) => mission.id === id) ?? refuse(CANNOT_START);
const starCondition = (star: number): number => star;
const raceCondition = (race: number): number => 100 + race;

const levelTasks = (level: number): number[] => (level < TOP_LEVEL ? [17_000 + level * 10, 17_001 + level * 10] : []);
const taskQuality = (level: number, nth: number): number => Math.min(QUALITIES.length, 1 + Math.floor(level / 2) + nth);
/** How far the sample player is, who has the third level. */
const doneAt = (level: number, nth: number): number => [0, 5, 6, 7 - nth * 3][level] ?? 0;
const ownTasks = tasks(
  Array.from({ length: TOP_LEVEL - 1 }, (_, i) => i + 1).flatMap((level) =>
    levelTasks(level).map(
      (id, nth) => [id, 9, IN_TURN, 4 + level, '派遣任务', 'Errands', [], 0, doneAt(level, nth)] as const,
    ),
  ),
);

/** A better workshop has room for more. */
const morePoints = (workshop: number): number => 5 * (workshop - 1);
const mostPoints = ({ data }: Player): number => MOST_POINTS + morePoints(data.userData.workShopData.level);

const stateOf = (player: Player) => player.data.userData.dispatchData;
const change = (player: Player, delta: object): void => player.changeUser({ dispatchData: delta });

/** A finished mission counts for the tasks of the present level that ask for no better ones. */
function countMission(player: Player, quality: number): void {
  const { level } = stateOf(player);
  for (const [nth, id] of levelTasks(level).entries()) if (quality >= taskQuality(level, nth)) countOn(player, id);
}

/** Others than those that are `there`, as far as there are enough; better ones, too, at higher levels. */
function offer(level: number, there: readonly number[] = []): number[] {
  const best = Math.min(QUALITIES.length, 2 + level);
  const first = randomInt(best);
  const missions = groupBy(sortBy(shuffle(MISSIONS), [({ id }) => there.indexOf(id)]), ({ quality }) => quality);
  return Array.from({ length: OFFER }, (_, i) => missions[1 + ((first + i) % best)][Math.floor(i / best)].id);
}

function offerOthers(player: Player): number[] {
  const { level, eventList, processingList } = stateOf(player);
  return offer(level, [...eventList, ...processingList.map(({ eventId }) => eventId)]);
}

export default feature({
  begin: () => ({ userData: { dispatchData: { level: 1, eventList: offer(1), point: MOST_POINTS } } }),
  sample: () => ({
    bagData: stuff.bag,
    userData: {
      dispatchData: {
        flushCount: 0,
        level: 3,
        eventList: offer(3, [204, 305]),
        point: 86,
        pointTime: 0,
        processingList: [
          { eventId: 204, aliasList: ['h_1'], endTime: Date.now() - MINUTE },
          { eventId: 305, aliasList: ['h_2'], endTime: Date.now() + 95 * MINUTE },
        ],
        totalQualityClearMap: { 1: 24, 2: 17, 3: 9 },
      },
    },
  }),

  newDay: (player) =>
    change(player, {
      flushCount: 0,
      eventList: offerOthers(player),
      point: Math.max(stateOf(player).point, mostPoints(player)),
    }),

  routes: {
    'game.dispatchHandler.eventStart': takes(
      { eventList: listOf(shape({ eventId: int, aliasList: listOf(text) })) },
      (player, { eventList }) => {
        const state = stateOf(player);
        const cost = eventList.reduce((sum, { eventId }) => sum + costOf(missionOf(eventId)), 0);
        const ids = eventList.map(({ eventId }) => eventId);
        if (cost > state.point || ids.some((id) => !state.eventList.includes(id))) refuse(CANNOT_START);
        const started = eventList.map((start) => ({
          ...start,
          endTime: Date.now() + missionOf(start.eventId).quality * 30 * MINUTE,
        }));
        change(player, {
          point: state.point - cost,
          eventList: state.eventList.filter((id) => !ids.includes(id)),
          processingList: [...state.processingList, ...started],
        });
        return { eventData: started };
      },
    ),

    'game.dispatchHandler.eventEnd': takes({ index: int }, (player, { index }) => {
      const { processingList, totalQualityClearMap } = stateOf(player);
      const mission = processingList[index];
      if (!mission || mission.endTime > Date.now()) return refuse(NOT_DONE);
      const { quality } = missionOf(mission.eventId);
      change(player, {
        processingList: processingList.filter((each) => each !== mission),
        totalQualityClearMap: { [quality]: (totalQualityClearMap[quality] ?? 0) + 1 },
      });
      countMission(player, quality);
      tell(player, Deed.errand);
      return { rewards: player.gain(rewardOf(missionOf(mission.eventId))) };
    }),

    'game.dispatchHandler.flushEvent': takes({ index: int }, (player, { index }) => {
      const { flushCount } = stateOf(player);
      if (flushCount >= FREE_REFRESHES) player.spend([REFRESH_COST[index] ?? refuse(CANNOT_START)]);
      change(player, { flushCount: flushCount + 1, eventList: offerOthers(player) });
    }),

    'game.dispatchHandler.upLevel'(player) {
      const { level } = stateOf(player);
      if (level >= TOP_LEVEL || !areTasksDone(player, levelTasks(level))) refuse(NOT_DONE);
      change(player, { level: level + 1 });
    },
  },

  tables: {
    item: stuff.tables.item,
    system_open: table(['id', 'condition', 'icon', 'text'], [[5, 'level=10', '', 'unlock_tip_level']]),
    dispatch_event: MISSIONS.map((mission): Row => {
      const { id, quality, name, races } = mission;
      return {
        id,
        quality,
        name: `dispatch_name_${name + 1}`,
        reward: rewardOf(mission),
        condition_base: [starCondition(Math.min(5, quality + 1))],
        condition_secondary: races.map(raceCondition),
        cost: costOf(mission),
        need_hero_num: races.length + 1,
      };
    }),
    dispatch_event_condition: [
      ...[1, 2, 3, 4, 5].map((star) => ({ condition: starCondition(star), type: 1, pram: [star] })),
      ...[1, 2, 3, 4].map((race) => ({ condition: raceCondition(race), type: 2, pram: [1, race] })),
    ],
    dispatch_config: [
      { name: 'dispatch_item', value: [POINT] },
      { name: 'information_max_p', value: MOST_POINTS },
      { name: 'red_item_num', value: [{ id: POINT, num: 60 }] },
      {
        name: 'refresh_cost',
        value: [
          { id: ORDER, num: 1 },
          { id: DIAMOND, num: 50 },
        ],
      },
      { name: 'refresh_time_day', value: [FREE_REFRESHES] },
    ],
    dispatch_information_max: Array.from({ length: 20 }, (_, i) => ({
      id: i + 1,
      information_max_tem_p: morePoints(i + 1),
    })),
    dispatch_lev: Array.from({ length: TOP_LEVEL }, (_, i) => ({ type: i + 1, task: levelTasks(i + 1) as Cell })),
    dispatch_event_lev: QUALITIES.map((_, i) => ({ event_quality: i + 1, qualityname: `dispatch_quality_${i + 1}` })),
    task: ownTasks.tables.task.map((row, i) => ({
      ...row,
      quest_desc: 'dispatch_task',
      params: [taskQuality(Math.floor(i / 2) + 1, i % 2)],
    })),
  },

  texts: {
    ...stuff.texts,
    [`item_${ORDER}_text`]: ['用于刷新派遣任务。', 'Brings other errands.'],
    [`item_${POINT}_text`]: ['执行派遣任务时使用，每日补满。', 'Used for errands. Refilled every day.'],
    ...ownTasks.texts,
    ...Object.fromEntries(NAMES.map((name, i) => [`dispatch_name_${i + 1}`, name])),
    ...Object.fromEntries(QUALITIES.map((name, i) => [`dispatch_quality_${i + 1}`, name])),
    dispatch_task: ['完成{1}次{0}及以上的派遣任务', 'Finish {1} errands that are {0} or better'],
    '7_dispatch_2': ['{0}及以上', '{0} or better'],
    '8_dispatch_4': ['当前有高品质任务，确定要刷新吗？', 'There are precious errands. Refresh anyway?'],
    '8_diapatch_1': ['需要至少一台{0}星机体', 'Needs a unit of star {0} or more'],
    '8_diapatch_2': ['需要{0}台{1}机体', 'Needs {0} × {1}'],
    '2_10015': ['道具不足，无法刷新', 'You can’t pay for that'],
    '2_10071': ['派遣位已满', 'All places are taken'],
    '7_pilot26': ['没有符合条件的机体', 'No units fit'],
    '2_10307': ['派遣成功', 'Your units are on their way'],
  },

  codes: {
    [CANNOT_START]: ['无法开始该任务', 'This errand can’t be started'],
    [NOT_DONE]: ['任务尚未完成', 'This errand isn’t done yet'],
  },
});

/** What new missions cost once the free ones are used up; the client sends the place of its choice. */
const REFRESH_COST: readonly ItemAmount[] = [
  { id: ORDER, num: 1 },
  { id: DIAMOND, num: 50 },
];
