import type { BattleInfo } from '@/battle/BattleInfo';
import type { TreasureData } from '@/modes/pve/treasure_hall/pveTreasureHallHelper';
import { RankType } from '@/rankings/rankTypes';
import { count, oneOf, takes, text } from '../../args';
import { closeBattle, damageOf, fightBattle } from '../../battle/battles';
import { clearedByOthers, noteClearance } from '../../battle/clearances';
import { fieldOf } from '../../battle/fields';
import { climb, membersOf, npcGroup } from '../../battle/monsters';
import { battlesCountFor } from '../../battle/openBattles';
import { Deed, tell } from '../../deeds';
import { feature, refuse, table } from '../../feature';
import { keptFor, weekly } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { rightOf } from '../../privileges';
import { byPlace, prizes } from '../../prizes';
import { during, players, ranking } from '../../rankings';
import { refreshDay, weekday } from '../../refreshDay';
import { metBy } from '../battle/starConditions';

/*
 * The treasure hall: floors with up to three stars, and behind the last one a boss that is fought for damage.
 */

const CLOSED = 26_031;
const NO_TRIES = 26_032;
const NOT_THERE = 26_033;

const [UNREAL, REAL] = [1, 2];
const FLOORS = 30;
const FREE = 3;
const OPEN_DAYS = [1, 2, 4, 5, 7];

const SCENES = { [UNREAL]: 102, [REAL]: 103 } as Record<number, number>;

const levelRow = (boss_type: number, floor: number) => {
  const unit_id = npcGroup(boss_type === REAL ? 180 : climb(floor, FLOORS, [26, 200]), 2);
  const boss = membersOf(unit_id)[0];
  return {
    id: boss_type === REAL ? FLOORS + 1 : floor,
    boss_type,
    floor,
    dun_id: 100 * boss_type + floor,
    unit_id,
    boss_id: boss.bid,
    boss_name: 'monster_7',
    boss_des: 'treasure_boss',
    boss_skill: [100 * boss.job, 100 * boss.job + 1],
    reward: [
      { id: GOLD, num: 2_000 * floor },
      { id: 1102, num: 1 + Math.floor(floor / 5) },
      { id: DIAMOND, num: 10 + floor },
    ],
    cond_info: boss_type === REAL ? [] : [1, floor % 2 ? 2 : 4, [11, 12, 21, 22][floor % 4]],
    mapid: fieldOf(SCENES[boss_type]),
  };
};

const LEVELS = [...Array.from({ length: FLOORS }, (_, i) => levelRow(UNREAL, i + 1)), levelRow(REAL, 1)];
const levelOf = (type: number, floor: number) =>
  LEVELS.find((row) => row.boss_type === type && row.floor === floor) ?? refuse(NOT_THERE);

const TIERS = [1, 2, 4, 8, 16, 32].map((step, i) => ({
  id: i + 1,
  hurt: 100_000 * step,
  reward: [
    { id: GOLD, num: 5_000 * (i + 1) },
    { id: 1102, num: 2 * (i + 1) },
  ],
}));

clearedByOthers(SCENES[UNREAL], (id) => [`102_1_${id}`, levelOf(UNREAL, id).unit_id]);
clearedByOthers(SCENES[REAL], () => ['103_2_1', levelOf(REAL, 1).unit_id]);

type Known = Required<TreasureData>;
const recordOf = (player: Player) => player.data.userData.treasureData as Known;

function phaseOf(player: Player): number {
  const { floor = 1, battleStarMap = {} } = recordOf(player).visionBattleData;
  return floor > FLOORS || (floor === FLOORS && (battleStarMap[floor] ?? 0) >= 3) ? REAL : UNREAL;
}

const triesOf = (player: Player): number => FREE + rightOf(player, 9, 1);

/** Today's battles begin anew. */
const usedToday = ({ battleNum, battleTime }: Known): number =>
  refreshDay(battleTime) === refreshDay() ? battleNum : 0;

/** Keeps the stars of a floor, and opens the next one after its first victory. */
function keep(player: Player, floor: number, met: readonly number[]): void {
  const { visionBattleData } = recordOf(player);
  const { dun_id } = levelOf(UNREAL, floor);
  const all = [...new Set([...(visionBattleData.battleMap?.[dun_id] ?? []), ...met])];
  const isFurthest = visionBattleData.floor === floor && floor < FLOORS;
  player.changeUser({
    treasureData: {
      visionBattleData: {
        ...(isFurthest && { floor: floor + 1, curFloor: floor + 1 }),
        battleStarMap: { [floor]: all.length },
        battleMap: { [dun_id]: all },
      },
    },
  });
}

const best = keptFor(weekly, () => ({ damage: 0 }));
ranking(
  RankType.treasureHall,
  players((player) => best(player).damage, during(weekly, 2_500_000)),
);

const BANDS = byPlace([1, 2, 3, 4, 11, 51], 200, (i) => ({
  reward: [
    { id: DIAMOND, num: 500 - 80 * i },
    { id: GOLD, num: 60_000 - 9_000 * i },
  ],
}));
prizes(RankType.treasureHall, '13_pveTreasureHall1', weekly, BANDS);
for (const scene of Object.values(SCENES)) battlesCountFor(weekly, scene, 'game.treasureHandler.battleEnd');

function settle(player: Player, mapId: string, report: BattleInfo): { bWin: boolean; rewards: readonly ItemAmount[] } {
  tell(player, Deed.bossFight);
  const [, type = UNREAL, floor = 1] = mapId.split('_').map(Number);
  if (type === REAL) {
    const damage = damageOf(report);
    best(player).damage = Math.max(best(player).damage, damage);
    const reached = TIERS.findLast(({ hurt }) => hurt <= damage);
    return { bWin: true, rewards: player.gain(reached?.reward ?? []) };
  }
  if (report.winTeamId !== 1) return { bWin: false, rewards: [] };
  const { cond_info, reward } = levelOf(UNREAL, floor);
  keep(player, floor, metBy(report, cond_info));
  noteClearance(player, SCENES[UNREAL], floor, report);
  return { bWin: true, rewards: player.gain(reward) };
}

const isType = oneOf(UNREAL, REAL);

/** What the sample player has on the floors below. */
const STARS = [3, 3, 3, 3, 3, 2, 3, 2, 3, 1];

export default feature({
  begin: () => ({ userData: { treasureData: { visionBattleData: { floor: 1, curFloor: 1 } } } }),
  sample: () => ({
    userData: {
      treasureData: {
        battleNum: 1,
        battleTime: Date.now(),
        visionBattleData: {
          floor: STARS.length + 1,
          curFloor: STARS.length + 1,
          battleStarMap: Object.fromEntries(STARS.map((stars, i) => [i + 1, stars])),
          battleMap: Object.fromEntries(
            STARS.map((stars, i) => [levelOf(UNREAL, i + 1).dun_id, LEVELS[i].cond_info.slice(0, stars)]),
          ),
        },
      },
    },
  }),

  routes: {
    'game.treasureHandler.getList': takes({ type: isType }, (player) => {
      const { battleTime } = recordOf(player);
      return { battleNum: usedToday(recordOf(player)), battleTime };
    }),

    'game.treasureHandler.battleStart': takes({ type: isType, floor: count }, (player, { type, floor }) => {
      const record = recordOf(player);
      const used = usedToday(record);
      if (!OPEN_DAYS.includes(weekday())) refuse(CLOSED);
      if (used >= triesOf(player)) refuse(NO_TRIES);
      if (type !== phaseOf(player) || (type === UNREAL && floor > record.visionBattleData.floor!)) refuse(NOT_THERE);
      player.changeUser({ treasureData: { battleNum: used + 1, battleTime: Date.now() } });
      fightBattle(player, `${SCENES[type]}_${type}_${floor}`, levelOf(type, floor).unit_id);
    }),

    'game.treasureHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const type = Number(mapId.split('_')[1]);
      const report = closeBattle(player, SCENES[type] ?? 0, mapId, type === REAL);
      return report ? settle(player, mapId, report) : refuse(NOT_THERE);
    }),

    'game.treasureHandler.saveFloor': takes({ floor: count }, (player, { floor }) => {
      if (floor > recordOf(player).visionBattleData.floor!) refuse(NOT_THERE);
      player.changeUser({ treasureData: { visionBattleData: { curFloor: floor } } });
    }),
  },

  tables: {
    fb_ownboss_config: table(
      ['name', 'value'],
      [
        ['free_time_day', [FREE]],
        ['max_lev', [FLOORS]],
        ['open_day', OPEN_DAYS],
      ],
    ),
    fb_ownboss_lev: LEVELS,
    fb_ownboss_damage: TIERS,
    fb_ownboss_rank: BANDS,
    fb_ownboss_rules: [1, 2, 3, 4].map((id) => ({ id, des: `treasure_rule${id}` })),
  },

  texts: {
    '13_pveTreasureHall2': ['幻境宝库', 'Mirage treasure hall'],
    '13_pveTreasureHall3': ['真实宝库', 'True treasure hall'],
    '13_pveTreasureHall13': ['共{0}关', 'of {0} levels'],
    '13_pveTreasureHall14': ['今日剩余次数 {0}', 'Tries left today {0}'],
    '4_MA16': ['今日挑战次数已用完', 'No tries left today'],
    treasure_boss: [
      '守护宝库的黑曜巨像，装甲厚重，攻击会波及多名敌人。',
      'The Obsidian Colossus guards the treasure hall. Its armour is thick, and its blows hit several at once.',
    ],
    treasure_rule1: ['宝库仅在指定日期开放。', 'The treasure hall opens on some days of the week only.'],
    treasure_rule2: ['每关最多可获得三颗星。', 'Each level is worth up to three stars.'],
    treasure_rule3: [
      '以三星通过最后一关后，进入真实宝库。',
      'Three stars on the last level open the true treasure hall.',
    ],
    treasure_rule4: ['在真实宝库中，伤害越高，奖励越丰厚。', 'There, more damage brings more.'],
    '6_carrier_10013': ['Lv.{0}', 'Lv.{0}'],
  },

  codes: {
    [CLOSED]: ['宝库今日未开放', 'The treasure hall is closed today'],
    [NO_TRIES]: ['今日挑战次数已用完', 'No tries left today'],
    [NOT_THERE]: ['无法挑战这一关', 'This level can’t be fought'],
  },
});
