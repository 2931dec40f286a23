import { anything, count, oneOf, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { fieldOf } from '../../battle/fields';
import { climb, npcGroup } from '../../battle/monsters';
import { feature, refuse } from '../../feature';
import { EMPTIED } from '../../merge';
import { DIAMOND, GOLD, type Player } from '../../player';

/*
 * The magician trial: five bosses with floors, one after the other. What was won can be swept some times a day.
 */

const NOT_THERE = 27_141;
const NO_SWEEPS = 27_142;

const SCENE = 101;
const FLOORS = 30;
const [FREE, MORE] = [2, 3];
const COST = { id: DIAMOND, num: 10 };

const BOSSES = [
  [1, '烈焰法师', 'Magician of flames', 1001],
  [2, '寒霜法师', 'Magician of frost', 1021],
  [3, '雷鸣法师', 'Magician of thunder', 1031],
  [4, '幽影法师', 'Magician of shadows', 10020],
  [5, '秘法大师', 'Master of secrets', 1101],
] as const;

const LEVELS = BOSSES.flatMap(([type, , , item]) =>
  Array.from({ length: FLOORS }, (_, i) => {
    const floor = i + 1;
    const reward = [
      { id: item, num: 1 + Math.floor(floor / 2) },
      { id: GOLD, num: 1_200 * floor },
    ];
    return {
      type,
      floor,
      name: 'trial_floor',
      mapid: fieldOf(SCENE, type),
      reward,
      unit_id: npcGroup(climb(floor, FLOORS, [16, 200]), 2),
    };
  }),
);
const levelAt = (type: number, floor: number) =>
  LEVELS.find((level) => level.type === type && level.floor === floor) ?? refuse(NOT_THERE);

interface Known {
  floorMap: Record<number, number>;
  sweepMap: Record<number, number>;
}
const recordOf = (player: Player) => player.data.userData.wizardTrialBattleData as Known;

const nextOf = (player: Player, type: number): number => Math.min(FLOORS, (recordOf(player).floorMap[type] ?? 0) + 1);

export default feature({
  sample: () => ({
    userData: {
      wizardTrialBattleData: { floorMap: { 1: 11, 2: 9, 3: 10, 4: 5 }, sweepMap: { 1: 2 } },
    },
  }),

  newDay: (player) => player.changeUser({ wizardTrialBattleData: { sweepMap: EMPTIED } }),

  routes: {
    'game.wizardTrialHandler.battleStart': takes({ type: count, floor: count }, (player, { type, floor }) => {
      if (floor !== nextOf(player, type)) refuse(NOT_THERE);
      fightBattle(player, `${SCENE}_${type}_${floor}`, levelAt(type, floor).unit_id);
    }),

    'game.wizardTrialHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId) ?? refuse(NOT_THERE);
      const [, type = 1, floor = 1] = mapId.split('_').map(Number);
      if (report.winTeamId !== 1) return { bWin: false, rewards: [] };
      // The last floor can be fought again, but brings its rewards once.
      if (recordOf(player).floorMap[type] === floor) return { bWin: true, rewards: [] };
      player.changeUser({ wizardTrialBattleData: { floorMap: { [type]: floor } } });
      return { bWin: true, rewards: player.gain(levelAt(type, floor).reward) };
    }),

    'game.wizardTrialHandler.battleAllSweep': takes(
      { mode: oneOf(2), typeMap: anything<Record<number, number>>() },
      (player, { typeMap }) => {
        const { floorMap, sweepMap } = recordOf(player);
        const sweeps = BOSSES.flatMap(([type]) => (Number(typeMap[type]) > 0 ? [[type, Number(typeMap[type])]] : []));
        for (const [type = 0, num = 0] of sweeps) {
          if (!floorMap[type] || !Number.isInteger(num) || num + (sweepMap[type] ?? 0) > FREE + MORE) refuse(NO_SWEEPS);
        }
        const total = sweeps.reduce((sum, [, num = 0]) => sum + num, 0);
        if (total === 0) refuse(NO_SWEEPS);
        player.spend([{ id: COST.id, num: COST.num * total }]);
        const used = sweeps.map(([type = 0, num = 0]) => [type, (sweepMap[type] ?? 0) + num]);
        player.changeUser({ wizardTrialBattleData: { sweepMap: Object.fromEntries(used) } });
        const rewards = sweeps.flatMap(([type = 0, num = 0]) =>
          levelAt(type, nextOf(player, type)).reward.map((item) => ({ id: item.id, num: item.num * num })),
        );
        return { rewards: player.gain(rewards) };
      },
    ),
  },

  tables: {
    fb_battle_type: BOSSES.map(([type]) => ({ type, name: `trial_boss${type}` })),
    fb_battle_lev: LEVELS,
    fb_battle_config: [
      { name: 'boss_free_num', value: [FREE] },
      { name: 'boss_buy_num', value: [MORE] },
      { name: 'sweep_cost', value: [COST] },
    ],
  },

  codes: {
    [NOT_THERE]: ['无法挑战这一层', 'This floor can’t be fought'],
    [NO_SWEEPS]: ['扫荡次数不足', 'Not that many sweeps are left'],
  },

  texts: {
    ...Object.fromEntries(BOSSES.map(([type, cn, en]) => [`trial_boss${type}`, [cn, en]] as const)),
    trial_floor: ['第{0}层', 'Floor {0}'],
  },
});
