import { sum, uniqBy } from 'es-toolkit';
import { HuntEventType as Event } from '@/modes/challenge/hunt/huntRecords';
import { HuntTreasureType as Effect } from '@/modes/challenge/hunt/huntTreasureHelper';
import { between, flag, int, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import type { Team } from '../../battle/fight';
import { battlesCountFor } from '../../battle/openBattles';
import { hitsHarder, inWords, ruledBy, weakTo } from '../../battle/rules';
import { helpersOf, lentTeam } from '../../battle/teams';
import { Deed, tell } from '../../deeds';
import { HOUR } from '../../durations';
import { feature, refuse, table } from '../../feature';
import {
  COIN,
  changeHunt,
  ENEMY_RACES,
  EVENTS,
  effectsOf,
  finishEvent,
  freshHunt,
  huntOf,
  LEADERS,
  NOT_NOW,
  openDayOf,
  openEvent,
  periodStart,
  priceFor,
  TREASURES,
  traitsOf,
} from '../../hunt';
import { materials } from '../../materials';
import { hasTurned, weekly } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { payPart } from '../../prizes';

/*
 * The hunt: its maps with their battles, the grade of a period, the camps and the idle rewards.
 */

/** The feature, and the way there. */
const HUNT = 109;
const SCENE = 21;
const RACES = [1, 2, 3, 4, 5, 6] as const;
const CAMP_LEVELS = 30;
/** Ten-thousandths that each level of a camp adds. */
const PER_LEVEL = 150;
/** Percents of attack that each level of the fetter adds. */
export const FETTER_ATK = 0.5;
const GRADES = [1, 2, 3, 4, 5];
const GRADE_STEP = 250_000;
const [IDLE_PERIOD, IDLE_MAX] = [1_800, 43_200];
/** The star, steps and level of all who hunt. */
const [STAR, STEPS, LEVEL] = [6, 5, 100];

const stuff = materials(
  ['猎场中使用的货币。', 'The currency of the hunt.'],
  [[COIN, 4, 'coin_hunt', '猎币', 'Hunt coin', 6_000]],
);

const treasures = materials(
  ['', ''],
  TREASURES.map(({ id, name, lasts }, i) => [id, lasts ? 6 : 5, `treasure_hunt${i + 1}`, ...name, 0] as const),
);

export const REWARDS: Record<Event, readonly ItemAmount[]> = {
  [Event.Fight]: [{ id: COIN, num: 200 }],
  [Event.Elite]: [
    { id: COIN, num: 400 },
    { id: DIAMOND, num: 20 },
  ],
  [Event.Shop]: [],
  [Event.Treasure]: [],
  [Event.Miner]: [
    { id: COIN, num: 300 },
    { id: GOLD, num: 30_000 },
  ],
  [Event.Boss]: [
    { id: COIN, num: 1_000 },
    { id: DIAMOND, num: 200 },
  ],
};

/** What half an hour brings. */
const idle = (grade: number, map: number): ItemAmount[] => [
  { id: COIN, num: 10 * grade + 5 * map },
  { id: GOLD, num: 1_000 * grade * map },
];

/** What has gathered until then, in whole periods, and the time that is left over. Only who was graded earns. */
function earned(player: Player, until: number): { rewards: ItemAmount[]; rest: number } {
  const { hookTime, gradeLev, gradeTime, mapData } = huntOf(player);
  const passed = Math.min(until - hookTime, IDLE_MAX * 1_000);
  const periods = gradeTime ? Math.floor(passed / (IDLE_PERIOD * 1_000)) : 0;
  const map = [1, 2, 3, 4].find((id) => !mapData[id]?.bFinished) ?? 4;
  const rewards = periods > 0 ? idle(gradeLev, map).map(({ id, num }) => ({ id, num: num * periods })) : [];
  return { rewards, rest: passed % (IDLE_PERIOD * 1_000) };
}

const campCost = (level: number): ItemAmount[] => (level < CAMP_LEVELS ? [{ id: COIN, num: 100 * (level + 1) }] : []);

/** What the camp of a race adds, in ten-thousandths. */
function campBonus(player: Player, race: number): number {
  const perLevel = effectsOf(player).map(([kind, of, bonus = 0]) =>
    kind === Effect.LvUpAttr && (of === 0 || of === race) ? bonus : 0,
  );
  return (huntOf(player).campLevMap[race]?.level ?? 0) * (PER_LEVEL + sum(perLevel));
}

/** The queues saved for the hunt, with what camps and traits add. */
export function huntTeams(player: Player): Team[] {
  const { heroMap, fetterLev } = huntOf(player);
  const saved = player.data.userData.commonCountData?.atkAndDefMap?.[`${SCENE}-1`] ?? [];
  const teams = saved.flatMap((queue) => {
    const heroIdAliasList = (queue?.heroIdAliasList ?? []).map((id) => (id && heroMap[id] ? id : null));
    if (!queue || !heroIdAliasList.some(Boolean)) return [];
    return [
      { ...lentTeam(player, { ...queue, heroIdAliasList }, { level: LEVEL, star: STAR }), ...helpersOf(player, queue) },
    ];
  });
  if (teams.length === 0) refuse(NOT_NOW);
  for (const unit of teams.flatMap(({ heroes }) => heroes)) {
    const camp = 1 + campBonus(player, unit.race) / 10_000;
    const { atk, hp } = traitsOf(player, unit.data.heroId);
    unit.atk *= camp * (1 + atk / 10_000) * (1 + (fetterLev * FETTER_ATK) / 100);
    unit.data.hp = unit.data.hpMax = Math.round(unit.data.hpMax * camp * (1 + hp / 10_000));
  }
  return teams;
}

battlesCountFor(weekly, SCENE, 'game.huntHandler.endChallenge');

const kindOf = (eventId: number): Event => EVENTS.find(({ id }) => id === eventId)?.type ?? Event.Boss;
const groupOf = (eventId: number): number => [...EVENTS, ...LEADERS].find(({ id }) => id === eventId)!.group;

/** Enemies of a race hit the units of the next one harder, and fear those of the one before. */
const strengthOf = (race: number) => hitsHarder((race % ENEMY_RACES.length) + 1);
const weaknessOf = (race: number) => weakTo({ race: ((race + ENEMY_RACES.length - 2) % ENEMY_RACES.length) + 1 });
ruledBy(SCENE, (player, map = 1, incId = 0) => {
  const event = EVENTS.find(({ id }) => id === huntOf(player).mapData[map]?.eventMap[incId]?.eventId);
  return event ? { enemies: [strengthOf(event.race), weaknessOf(event.race)] } : {};
});

function fightEvent(player: Player, mapIndex: number, eventIncId: number, mapId: string): void {
  const { eventId } = openEvent(player, mapIndex, eventIncId, Event.Fight, Event.Elite, Event.Boss);
  const teams = huntTeams(player);
  fightBattle(
    player,
    mapId,
    teams.map(() => groupOf(eventId)),
    teams,
  );
}

function settle(player: Player, mapId: string): object {
  const report = closeBattle(player, SCENE, mapId) ?? refuse(NOT_NOW);
  const [, mapIndex = 0, eventIncId = 0] = mapId.split('_').map(Number);
  const { eventId, bFinished } = huntOf(player).mapData[mapIndex].eventMap[eventIncId];
  if (bFinished) refuse(NOT_NOW);
  if (kindOf(eventId) === Event.Boss) tell(player, Deed.bossFight);
  const userDataArr = uniqBy(report.userDataArr1 ?? [], ({ userId }) => userId);
  const team = userDataArr.length > 1 && { userDataArr };
  if (report.winTeamId !== 1) return { bWin: false, rewardArr: [], ...team };
  finishEvent(player, mapIndex, eventIncId);
  return { bWin: true, rewardArr: player.gain(REWARDS[kindOf(eventId)]), ...team };
}

const graded = (totalCombat: number) => ({
  gradeLev: Math.min(GRADES.length, 1 + Math.floor(totalCombat / GRADE_STEP)),
  gradeMinLev: 1 + Math.floor((10 * (totalCombat % GRADE_STEP)) / GRADE_STEP),
  gradeTime: Date.now(),
});

export default feature({
  begin: () => ({ userData: { pveHuntData: freshHunt() } }),
  newDay(player) {
    if (!hasTurned(player, weekly)) return;
    const { rewards } = earned(player, periodStart());
    if (rewards.length > 0) payPart(player, 'hunt_idle', rewards);
    changeHunt(player, freshHunt(huntOf(player)));
  },
  sample: () => ({
    userData: {
      pveHuntData: {
        ...graded(1_080_000),
        isFirstCalled: true,
        heroMap: Object.fromEntries([20405, 21401, 23401, 22406, 20401].map((heroId) => [heroId, { heroId }])),
        campLevMap: { 1: { level: 3 }, 2: { level: 1 }, 4: { level: 2 } },
        hookTime: Date.now() - 5 * HOUR,
        treasureArr: [8964],
      },
    },
    bagData: stuff.bag,
  }),

  entered: (player) => void huntOf(player),

  routes: {
    'game.huntHandler.challenge': takes(
      { mapIndex: int, eventIncId: int, finalEventId: int, mapId: text, bSkip: flag },
      (player, { mapIndex, eventIncId, mapId, bSkip }) => {
        if (!mapId.startsWith(`${SCENE}_${mapIndex}_${eventIncId}_`)) refuse(NOT_NOW);
        fightEvent(player, mapIndex, eventIncId, mapId);
        return bSkip ? settle(player, mapId) : {};
      },
    ),

    'game.huntHandler.endChallenge': takes({ uuid: text, mapId: text }, (player, { mapId }) => settle(player, mapId)),

    'game.huntHandler.gradeLevel': takes({ totalCombat: int }, (player, { totalCombat }) => {
      if (huntOf(player).gradeTime >= periodStart()) refuse(NOT_NOW);
      changeHunt(player, { ...graded(totalCombat), hookTime: Date.now() });
    }),

    'game.huntHandler.campLevelUp': takes({ race: between(1, 6) }, (player, { race }) => {
      const level = huntOf(player).campLevMap[race]?.level ?? 0;
      const [cost] = campCost(level);
      player.spend([priceFor(player, cost ?? refuse(NOT_NOW), Effect.LvUpCost)]);
      changeHunt(player, { campLevMap: { [race]: { level: level + 1 } } });
    }),

    'game.huntHandler.getHookReward': (player) => {
      const { rewards, rest } = earned(player, Date.now());
      if (rewards.length === 0) refuse(NOT_NOW);
      changeHunt(player, { hookTime: Date.now() - rest });
      return { rewardArr: player.gain(rewards) };
    },
  },

  tables: {
    item: [...stuff.tables.item, ...treasures.tables.item].map((item) => ({ ...item, obtain: [HUNT] })),
    fb_hunt_treasure: TREASURES.map(({ id, does: [kind, first, second = 0], lasts }) => {
      return { item: id, type: [[kind, first, second]], is_forever: lasts ? 1 : 0 };
    }),
    system_open: [{ id: HUNT, condition: 'level=32', icon: '', text: 'unlock_tip_level' }],
    fb_hunt_map: table(
      ['map_id', 'openday'],
      [1, 2, 3, 4].map((map) => [map, openDayOf(map)]),
    ),
    fb_hunt_event: EVENTS.map(({ id, type, race, group }) => ({
      event_id: id,
      event_type: type,
      event_name: `hunt_event${type}`,
      race_icon: race,
      unit_id: group,
      advantage_desc: `hunt_strong${race}`,
      weak_desc: `hunt_weak${race}`,
    })),
    fb_hunt_finalevent: LEADERS.map(({ map, id, group }) => {
      return { event_id: id, event_name: `hunt_leader${map}`, unit_id: group };
    }),
    fb_hunt_reward: Object.entries(REWARDS).map(([type, reward]) => ({
      event_type: Number(type),
      reward,
    })),
    fb_hunt_hang: GRADES.flatMap((lev) => [1, 2, 3, 4].map((map_id) => ({ lev, map_id, item: idle(lev, map_id) }))),
    fb_hunt_camplev: RACES.flatMap((race) =>
      Array.from({ length: CAMP_LEVELS + 1 }, (_, lev) => {
        const cost = campCost(lev);
        return { lev, race, hp_max_per: PER_LEVEL * lev, atk_per: PER_LEVEL * lev, cost };
      }),
    ),
    fb_hunt_config: table(
      ['name', 'value'],
      [
        ['hero_pram', [STAR, STEPS, LEVEL]],
        ['hero_attr_pram', [10_000, 10_000]],
        ['first_in_event_num', [3]],
        ['after_in_event_num', [2]],
        ['hang_time', [IDLE_PERIOD]],
        ['hang_max_time', [IDLE_MAX]],
      ],
    ),
  },

  texts: {
    ...stuff.texts,
    ...treasures.texts,
    hunt_idle: ['猎场挂机', 'Idle hunting'],
    ...Object.fromEntries(TREASURES.map(({ id, text: words }) => [`item_${id}_text`, words])),
    ...Object.fromEntries(
      [
        ['新兵', 'Recruit'],
        ['斥候', 'Scout'],
        ['猎手', 'Hunter'],
        ['大师', 'Master'],
        ['传奇', 'Legend'],
      ].map(([cn, en], i) => [`hunt_grade${i + 1}`, [cn, en] as const]),
    ),
    '9_hunt_55': ['你的等级为 <color={0}>{1}</color>', 'Your grade: <color={0}>{1}</color>'],
    hunt_event1: ['游荡的敌人', 'Stray enemies'],
    hunt_event2: ['精英巢穴', 'Elite den'],
    hunt_event5: ['废弃矿井', 'Deserted mine'],
    hunt_leader1: ['裂谷之主', 'Lord of the rift'],
    hunt_leader2: ['赤潮暴君', 'Tyrant of the red tide'],
    hunt_leader3: ['静默巨像', 'Silent colossus'],
    hunt_leader4: ['猎场之王', 'King of the hunt'],
    ...Object.fromEntries(
      ENEMY_RACES.flatMap((race) => [
        [`hunt_strong${race}`, inWords(strengthOf(race))],
        [`hunt_weak${race}`, inWords(weaknessOf(race))],
      ]),
    ),
  },

  codes: { [NOT_NOW]: ['现在无法这样做', 'This can’t be done now'] },
});
