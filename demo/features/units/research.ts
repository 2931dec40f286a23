import { sample, sum } from 'es-toolkit';
import type { ExperimentRecord } from '@/units/research/reserchHelper';
import { int, takes } from '../../args';
import { weighted } from '../../chance';
import type { Reached } from '../../deeds';
import { HOUR } from '../../durations';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { givenAt, wayTo } from '../../sources';
import { tasks } from '../economy/tasks';

/*
 * The laboratory of the space port: experiments on the plots of a map.
 */

declare module '../../player' {
  interface UserData {
    experimentData: ExperimentRecord;
  }
}

const [NOT_POSSIBLE, NOT_DONE] = [14_301, 14_302];
const PERMIT = 8710;

const FIELDS = [
  // item, level, hours, what it costs, names
  [8701, 1, 2, { id: GOLD, num: 30_000 }, 'crystal_energy', '能源研究', 'Energy'],
  [8702, 20, 4, { id: GOLD, num: 60_000 }, 'metal_alloy', '材料研究', 'Materials'],
  [8703, 40, 6, { id: GOLD, num: 90_000 }, 'module_signal', '信息研究', 'Signals'],
  [8704, 90, 8, { id: GOLD, num: 150_000 }, 'core_gravity', '引力研究', 'Gravity'],
] as const;

const stuff = materials(
  ['实验室的研究方向。', 'A field of research at the laboratory.'],
  [
    ...FIELDS.map(([id, , , , img, cn, en], i) => [id, i + 2, img, cn, en, 0] as const),
    [PERMIT, 4, 'letter_permit', '实验许可', 'Research permit', 7],
  ],
);

const OUTPUTS = [
  [1002, 1012, 10020],
  [1021, 25, 1032],
  [1102, 1062],
] as const;
const CHANCES = [70, 25, 5] as const;
const LABORATORY = 143;
givenAt(LABORATORY, OUTPUTS.flat());

const MATERIALS = 2;
/** How many experiments the player has finished, of one field or in all. */
const done =
  (type?: number): Reached =>
  (player) => {
    const { typeCountMap = {} } = stateOf(player);
    return type ? (typeCountMap[type] ?? 0) : sum(Object.values(typeCountMap));
  };
const duties = tasks([
  [14_301, 15, done(), 5, '完成5次研究', 'Finish 5 experiments', [{ id: PERMIT, num: 2 }], 143],
  [
    14_302,
    15,
    done(MATERIALS),
    10,
    '完成10次材料研究',
    'Finish 10 experiments with materials',
    [{ id: DIAMOND, num: 50 }],
    143,
  ],
  [14_303, 15, done(), 30, '累计完成30次研究', 'Finish 30 experiments', [{ id: DIAMOND, num: 120 }], 143],
]);

/** The plots, by the commander's level that each takes. */
const LEVELS = [1, 1, 10, 20, 40, 60, 80, 100];
const permits = (plot: number): ItemAmount[] => [{ id: PERMIT, num: plot }];

const stateOf = ({ data }: Player) => data.userData.experimentData;
const change = (player: Player, experimentData: ExperimentRecord): void => player.changeUser({ experimentData });
const slotOf = (player: Player, tableId: number) => stateOf(player).slotMap?.[tableId] ?? refuse(NOT_POSSIBLE);

/** What an experiment yields: an item of one kind, and the more of it, the more the experiment has cost. */
function yieldOf(type: number): ItemAmount[] {
  const [[, , , cheapest], [, , , price]] = [FIELDS[0], FIELDS[type - 1]];
  const kind = weighted([...CHANCES.keys()], (i) => CHANCES[i]);
  return [{ id: sample(OUTPUTS[kind]), num: ((4 - kind) * price.num) / cheapest.num }];
}

function start(player: Player, type: number, plots: readonly (string | number)[]): void {
  const [, , hours, price] = FIELDS[type - 1] ?? refuse(NOT_POSSIBLE);
  if (plots.length === 0) refuse(NOT_POSSIBLE);
  player.spend([{ ...price, num: price.num * plots.length }]);
  const running = { type, finishTime: Date.now() + hours * HOUR };
  change(player, { slotMap: Object.fromEntries(plots.map((plot) => [plot, running])) });
}

function collect(player: Player, tableId: number): { itemArr: readonly ItemAmount[] } {
  const { type } = slotOf(player, tableId);
  const count = stateOf(player).typeCountMap?.[type] ?? 0;
  change(player, { slotMap: { [tableId]: { type: 0, finishTime: 0 } }, typeCountMap: { [type]: count + 1 } });
  return { itemArr: player.gain(yieldOf(type)) };
}

export default feature({
  begin: () => ({
    userData: {
      experimentData: { slotMap: Object.fromEntries([1, 2, 3, 4].map((slot) => [slot, { type: 0, finishTime: 0 }])) },
    },
  }),
  sample: () => ({
    bagData: stuff.bag,
    userData: {
      experimentData: {
        slotMap: { 1: { type: 1, finishTime: Date.now() - HOUR }, 2: { type: 2, finishTime: Date.now() + 1.5 * HOUR } },
        typeCountMap: { 1: 14, 2: 6, 3: 1 },
      },
    },
  }),

  routes: {
    'game.experimentHandler.enter': () => {},

    'game.experimentHandler.experiment': takes({ tableId: int, type: int }, (player, { tableId, type }) => {
      if (slotOf(player, tableId).type) refuse(NOT_POSSIBLE);
      start(player, type, [tableId]);
    }),

    'game.experimentHandler.experimentAll': takes({ type: int }, (player, { type }) => {
      const slots = Object.entries(stateOf(player).slotMap ?? {});
      start(
        player,
        type,
        slots.flatMap(([plot, slot]) => (slot.type ? [] : [plot])),
      );
    }),

    'game.experimentHandler.quick': takes({ tableId: int }, (player, { tableId }) => {
      const { type, finishTime } = slotOf(player, tableId);
      if (!type) refuse(NOT_POSSIBLE);
      player.spend([{ id: DIAMOND, num: 5 * Math.max(1, Math.ceil((finishTime - Date.now()) / 600_000)) }]);
      return collect(player, tableId);
    }),

    'game.experimentHandler.receive': takes({ tableId: int }, (player, { tableId }) => {
      const { type, finishTime } = slotOf(player, tableId);
      if (!type || finishTime > Date.now()) refuse(NOT_DONE);
      return collect(player, tableId);
    }),

    'game.experimentHandler.open': takes({ tableId: int }, (player, { tableId }) => {
      const level = LEVELS[tableId - 1] ?? refuse(NOT_POSSIBLE);
      if (stateOf(player).slotMap?.[tableId] || player.data.userData.level < level) refuse(NOT_POSSIBLE);
      player.spend(permits(tableId));
      change(player, { slotMap: { [tableId]: { type: 0, finishTime: 0 } } });
    }),
  },

  tables: {
    item: stuff.tables.item,
    task: duties.tables.task.map((row) => ({ ...row, quest_desc: row.quest_name })),
    jump: [wayTo(LABORATORY, 'spacePortPrefab/reserchPrefab/reserchPrefab', 'station', 'spacePort_research')],
    experiment_slot: LEVELS.map((level, i) => ({
      id: i + 1,
      level,
      cost: permits(i + 1),
    })),
    experiment_type: FIELDS.map(([item, level, , price], i) => ({
      id: i + 1,
      item,
      item_rand: [...CHANCES],
      cost: [price],
      level,
      lock_des: `reserch_lock${i + 1}`,
    })),
    experiment_output: OUTPUTS.map((items, i) => ({ type: i + 1, items: [...items] })),
    experiment_quick: [{ id: 1, seconds: 600, cost: [{ id: DIAMOND, num: 5 }] }],
    experiment_task: duties.tables.task.map(({ id }) => ({ id: id })),
  },

  codes: {
    [NOT_POSSIBLE]: ['现在无法进行该研究', 'This isn’t possible now'],
    [NOT_DONE]: ['研究尚未完成', 'This experiment isn’t done yet'],
  },

  texts: {
    ...stuff.texts,
    [`item_${PERMIT}_text`]: ['用于开放实验室的研究区域。', 'Opens further plots of the laboratory.'],
    ...Object.fromEntries(
      FIELDS.map(([id, , hours]) => [
        `item_${id}_text`,
        [`实验室的研究方向，每次研究需要${hours}小时。`, `A field of research. Each experiment takes ${hours} hours.`],
      ]),
    ),
    ...duties.texts,
    ...Object.fromEntries(
      FIELDS.map(([, level], i) => [
        `reserch_lock${i + 1}`,
        [`指挥官${level}级解锁`, `Opens at commander level ${level}`],
      ]),
    ),
    experiment_tips: [
      '选择空闲的研究区域和研究方向即可开始研究，完成后领取产出。开放更多区域可同时进行更多研究。',
      'Pick a free plot and a field of research, and collect what comes of it. More plots allow more experiments at a time.',
    ],
    '7_reserch1': ['实验室说明', 'About the laboratory'],
    '7_reserch5': ['查看', 'Look'],
    '7_reserch6': ['普通产出', 'Common'],
    '7_reserch7': ['稀有产出', 'Rare'],
    '7_reserch8': ['珍贵产出', 'Precious'],
    '7_reserch18': ['领取', 'Claim'],
    '7_reserch21': ['{0} {1}', '{0} {1}'],
  },
});
