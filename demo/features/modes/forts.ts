import { BATTLE_SCENE } from '@/core/BattleGNS';
import type { FortProgress, FortRunState } from '@/modes/pve/space_warp/FortStore';
import { RankType } from '@/rankings/rankTypes';
import { flag, type Handler, int, oneOf, takes } from '../../args';
import { fightBattle, foughtBattle, runningBattles, tellFight } from '../../battle/battles';
import { type Effect, filled } from '../../battle/effects';
import { fieldOf } from '../../battle/fields';
import { climb, groupCombat, npcGroup } from '../../battle/monsters';
import { ruledBy } from '../../battle/rules';
import { npcTeam, playerTeams } from '../../battle/teams';
import { Deed, tell } from '../../deeds';
import { feature, refuse } from '../../feature';
import { EMPTIED } from '../../merge';
import { daily, forever } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { byPlace, prizes } from '../../prizes';
import { players, ranking } from '../../rankings';
import { refreshDay } from '../../refreshDay';

/*
 * The forts: floors of some waves each, and the skills that help on the way.
 */

const NOT_OFFERED = 26_001;
const CLOSED = 26_002;
const NO_MORE_TODAY = 26_003;
const NOT_NOW = 26_004;
const FLOORS_A_DAY = 3;
const SWEEPS = 3;
const CHOICES = 3;
const FLOORS = 12;
const WAVES = 5;

/** The enemies of a wave. The last one has a leader. */
const groupOf = (floor: number, wave: number): number =>
  npcGroup(climb(floor, FLOORS, [15, 200]), wave === WAVES ? 2 : 0);

/** Of one form, the ids of its waves from `first` on. */
const wavesFrom = (first: number) =>
  Array.from({ length: FLOORS * WAVES }, (_, i) => {
    const [floor, wave] = [Math.floor(i / WAVES) + 1, (i % WAVES) + 1];
    const isLast = wave === WAVES;
    return {
      fb_id: first + i,
      type: 1,
      floor,
      wave,
      des: '',
      pass_item: isLast ? [{ id: DIAMOND, num: 20 + 5 * floor }] : wave === 3 ? [{ id: GOLD, num: 2_000 * floor }] : [],
      recommend_power: groupCombat(groupOf(floor, WAVES)),
      unit_id: groupOf(floor, wave),
      hook_item: [
        { id: GOLD, num: 3_000 * floor },
        { id: 1101, num: floor },
      ],
      show_skill: wave === 3 ? 1 : 0,
      mapid: fieldOf(BATTLE_SCENE.PVE_FORT, floor),
      player_lev: 10 + 6 * floor,
    };
  });

type Name = readonly [cn: string, en: string];
const SKILLS: readonly (readonly [id: number, quality: number, name: Name, does: Effect, text: Name])[] = [
  [
    1,
    2,
    ['能量护盾', 'Energy shield'],
    { what: 'shield', by: 15 },
    ['每波开始时获得{0}%生命的护盾', 'A shield of {0}% of the hull in each wave'],
  ],
  [2, 3, ['火力强化', 'More firepower'], { what: 'atk', by: 10 }, ['攻击提高{0}%', 'Attack +{0}%']],
  [
    3,
    4,
    ['紧急维修', 'Repairs'],
    { when: 'round', what: 'repair', by: 5 },
    ['每回合恢复{0}%生命', 'Repairs {0}% of the hull each round'],
  ],
  [
    4,
    5,
    ['过载核心', 'Overload'],
    { when: 'round', what: 'energy', by: 15 },
    ['每回合恢复{0}点能量', '{0} more energy each round'],
  ],
];

/** What their pictures show. */
const SIGNS: Partial<Record<Effect['what'], string>> = {
  shield: 'defend',
  atk: 'attack',
  repair: 'heal',
  energy: 'bolt',
};

type Run = FortRunState & { progressMap?: Record<number, FortProgress>; openModel?: number };

/** Both forms of the forts. */
const FORTS = {
  group: {
    key: 'pveFortData',
    scene: BATTLE_SCENE.PVE_FORT,
    model: 0,
    name: '13_pveSpaceWarp15',
    waves: wavesFrom(101),
  },
  solo: {
    key: 'pveFortSoloData',
    scene: BATTLE_SCENE.PVE_SOLO_FORT,
    model: 1,
    name: '13_pveSpaceWarp14',
    waves: wavesFrom(1001),
  },
} as const;
type Fort = (typeof FORTS)[keyof typeof FORTS];
type Wave = Fort['waves'][number];

const runOf = (player: Player, { key }: Fort): Run => player.data.userData[key] as Run;

/** One form after the other can be attacked, each for a day. */
const openToday = (): 0 | 1 => (refreshDay() % 2 ? 1 : 0);

/** The waves up to one that have brought something. */
const rewardedBy = ({ waves }: Fort, last: number): Record<number, 1> =>
  Object.fromEntries(
    waves.flatMap(({ fb_id, pass_item }) => (fb_id <= last && pass_item.length > 0 ? [[fb_id, 1]] : [])),
  );

/** How many waves the player has passed. */
function passedOf(player: Player, fort: Fort): number {
  const run = runOf(player, fort);
  const last = (fort.model ? run : run.progressMap?.[1])?.lastFinishFbId ?? 0;
  return fort.waves.filter(({ fb_id }) => fb_id <= last).length;
}
const nextWave = (player: Player, fort: Fort) => fort.waves[passedOf(player, fort)];

const BANDS = [1, 2, 3, 4].flatMap((type) =>
  byPlace([1, 2, 3, 4, 21], 0, (i) => ({
    type,
    daily_items: [{ id: DIAMOND, num: 300 - 50 * i + 10 * type }],
  })),
);
/** The forts that can be attacked are of the first kind. */
const OPEN = BANDS.filter(({ type }) => type === 1);

const RANKINGS = { group: RankType.teamForts, solo: RankType.squadForts } as const;
for (const [form, type] of Object.entries(RANKINGS)) {
  const fort = FORTS[form as keyof typeof FORTS];
  ranking(
    type,
    players((player) => passedOf(player, fort), 0.8 * fort.waves.length),
  );
  prizes(type, fort.name, daily, OPEN, 'daily_items', forever);
}

/** Before some waves a skill is chosen, once. */
function offersFor(player: Player, fort: Fort, wave: Wave | undefined): number[] {
  const { skillMap = {} } = runOf(player, fort);
  if (!wave?.show_skill || skillMap[wave.fb_id]) return [];
  const chosen = Object.values(skillMap).map(({ skillId }) => skillId);
  const left = SKILLS.map(([id]) => id).filter((id) => !chosen.includes(id));
  return left.slice(0, CHOICES);
}

for (const fort of Object.values(FORTS)) {
  ruledBy(fort.scene, (player) => {
    const chosen = Object.values(runOf(player, fort).skillMap ?? {}).map(({ skillId }) => skillId);
    return { own: SKILLS.flatMap(([id, , , does]) => (chosen.includes(id) ? does : [])) };
  });
}

/** What a run has brought until now. */
const won = new WeakMap<Player, ItemAmount[]>();

/** A floor counts among those of the day on which its last wave was fought. */
function pass(player: Player, fort: Fort, { fb_id, wave, pass_item }: Wave, foughtAt: number): void {
  const progress = { finishFbId: fb_id, lastFinishFbId: fb_id, lastUnfinishFbId: fb_id + 1 };
  const { dayPassNum = 0 } = runOf(player, fort);
  tell(player, Deed.clearFort);
  won.set(player, [...(won.get(player) ?? []), ...player.gain(pass_item)]);
  player.changeUser({
    [fort.key]: {
      ...(fort.model ? progress : { progressMap: { 1: progress } }),
      ...(pass_item.length > 0 && { rewardMap: { [fb_id]: 1 } }),
      ...(wave === WAVES && refreshDay(foughtAt) === refreshDay() ? { dayPassNum: dayPassNum + 1 } : {}),
    },
  });
}

const mapOf = (fort: Fort, { fb_id }: Wave): string => `${fort.scene}_1_${fb_id}`;

/** Counts the wave that was fought last, if it was won. Until the run goes on or ends, the player can still give it up. */
function finishWave(player: Player, fort: Fort): void {
  const fought = runningBattles(player).get(fort.scene);
  const wave = nextWave(player, fort);
  if (!wave || fought?.mapId !== mapOf(fort, wave)) return;
  const { winTeamId, beginTimestamp } = fought.battleData;
  if (winTeamId === 1) pass(player, fort, wave, beginTimestamp);
}

/** The next wave, as far as the day allows one. */
function waveToday(player: Player, fort: Fort): Wave {
  const { dayPassNum = 0 } = runOf(player, fort);
  return (dayPassNum < FLOORS_A_DAY && nextWave(player, fort)) || refuse(NO_MORE_TODAY);
}

function attack(player: Player, fort: Fort): { battleData: object } {
  if (openToday() !== fort.model) refuse(CLOSED);
  const next = waveToday(player, fort);
  won.delete(player);
  // Its report hasn't reached the player.
  runningBattles(player).delete(fort.scene);
  player.changeUser({ [fort.key]: { isEndBattle: false, offers: offersFor(player, fort, next) } });
  const mapId = mapOf(fort, next);
  return {
    battleData: foughtBattle(mapId, [[playerTeams(player, fort.scene)[0], npcTeam(next.unit_id)]], `${mapId}/show`),
  };
}

function fightWave(player: Player, fort: Fort): void {
  finishWave(player, fort);
  const next = waveToday(player, fort);
  if (offersFor(player, fort, next).length > 0) refuse(NOT_NOW);
  const { winTeamId } = fightBattle(player, mapOf(fort, next), next.unit_id);
  // The choice comes as soon as the player has seen this wave.
  const following = winTeamId === 1 ? fort.waves[passedOf(player, fort) + 1] : undefined;
  player.changeUser({ [fort.key]: { offers: offersFor(player, fort, following) } });
}

function endRun(player: Player, fort: Fort, giveUp: boolean): { rewards: readonly ItemAmount[] } {
  const fought = runningBattles(player).get(fort.scene);
  if (fought && !giveUp) {
    finishWave(player, fort);
    tellFight(player, fought.battleData);
  }
  runningBattles(player).delete(fort.scene);
  player.changeUser({ [fort.key]: { isEndBattle: true, skillMap: EMPTIED, offers: [] } });
  const rewards = won.get(player) ?? [];
  won.delete(player);
  return { rewards };
}

function sweep(player: Player, fort: Fort): { rewards: readonly ItemAmount[] } {
  const used = (one: Fort): number => runOf(player, one).sweepNum ?? 0;
  const last = fort.waves.findLast(({ fb_id }) => fb_id < (nextWave(player, fort)?.fb_id ?? Number.POSITIVE_INFINITY));
  if (!last || used(FORTS.group) + (fort.model ? used(FORTS.solo) : 0) >= SWEEPS) refuse(NO_MORE_TODAY);
  player.changeUser({ [fort.key]: { sweepNum: used(fort) + 1 } });
  tell(player, Deed.clearFort);
  return { rewards: player.gain(last.hook_item) };
}

const ofType = { pveType: oneOf(1) };

/** The requests of a form; those of the first one name the kind of fort. */
const routesOf = (
  handler: string,
  fort: Fort,
  named: typeof ofType | Record<never, never>,
): Record<string, Handler> => ({
  [`game.${handler}.beforeChallenge`]: takes(named, (player) => attack(player, fort)),
  [`game.${handler}.challenge`]: takes(named, (player) => fightWave(player, fort)),
  [`game.${handler}.endChallenge`]: takes({ ...named, giveUp: flag }, (player, { giveUp }) =>
    endRun(player, fort, giveUp),
  ),
  [`game.${handler}.sweep`]: takes(named, (player) => sweep(player, fort)),
});

const fortOf = (scene: number): Fort => (scene === FORTS.solo.scene ? FORTS.solo : FORTS.group);

export default feature({
  begin: () => ({ userData: { pveFortData: { openModel: openToday() } } }),
  sample: () => ({
    userData: {
      pveFortData: {
        progressMap: { 1: { lastFinishFbId: 117 } },
        rewardMap: rewardedBy(FORTS.group, 117),
        skillMap: {},
      },
      pveFortSoloData: {
        finishFbId: 1017,
        lastFinishFbId: 1017,
        lastUnfinishFbId: 1018,
        rewardMap: rewardedBy(FORTS.solo, 1017),
        skillMap: { 1: { skillId: 2 } },
        offers: [1, 3, 4],
      },
    },
  }),

  newDay(player) {
    const none = { dayPassNum: 0, sweepNum: 0 };
    player.changeUser({ pveFortData: { ...none, openModel: openToday() }, pveFortSoloData: none });
  },

  routes: {
    ...routesOf('fortHandler', FORTS.group, ofType),
    ...routesOf('fortSoloHandler', FORTS.solo, {}),
    'game.fortSoloHandler.enter': () => {},
    'game.fortHandler.selectSkill': takes({ scene: int, skillId: int }, (player, { scene, skillId }) => {
      const fort = fortOf(scene);
      if (!runOf(player, fort).offers?.includes(skillId)) refuse(NOT_OFFERED);
      const { fb_id } = fort.waves.slice(passedOf(player, fort)).find(({ show_skill }) => show_skill)!;
      player.changeUser({ [fort.key]: { offers: [], skillMap: { [fb_id]: { skillId } } } });
    }),
  },

  tables: {
    fb_fort_floor: FORTS.group.waves,
    fb_fort_floor_solo: FORTS.solo.waves,
    fb_fort_type: [1, 2, 3, 4].map((type) => ({ type, max_floor: [FLOORS], name: `fort_kind_${type}` })),
    fb_fort_config: [
      { name: 'wave_num', value: [WAVES] },
      { name: 'wave_solo_num', value: [WAVES] },
      { name: 'single_count', value: [SWEEPS] },
      { name: 'day_pass_num', value: [FLOORS_A_DAY] },
    ],
    fb_fort_skill: SKILLS.map(([skill_id, quality, , { what }]) => ({
      skill_id,
      quality,
      icon: `fort_${skill_id}_${SIGNS[what]}`,
      name: `fort_skill_${skill_id}`,
      desc: `fort_skillDesc_${skill_id}`,
    })),
    fb_fort_rank: BANDS,
  },

  texts: {
    ...Object.fromEntries(
      SKILLS.flatMap(([id, , name, does, text]) => [
        [`fort_skill_${id}`, name],
        [`fort_skillDesc_${id}`, filled(text, [does])],
      ]),
    ),
    '13_pveSpaceWarp3': ['{0}/{1}波', '{0}/{1} waves'],
    '13_pveSpaceWarp4': ['团队要塞隔日开放', 'Open every other day'],
    '13_pveSpaceWarp5': ['精锐要塞隔日开放', 'Open every other day'],
    '13_pveSpaceWarp8': ['挑战', 'Attack'],
    '13_pveSpaceWarp9': ['第{0}波', 'Wave {0}'],
    '13_pveSpaceWarp14': ['精锐要塞', 'Squad forts'],
    '13_pveSpaceWarp15': ['团队要塞', 'Team forts'],
    '5_pveFA_1': ['第{0}关', 'Level {0}'],
    '5_pveFA_4': ['已通过 {0}波', 'Waves passed {0}'],
    '4_wish101': ['进度 {0}', 'Progress {0}'],
    fb_fort_maxtips: ['今日可通过的关卡已达上限', 'No more levels can be passed today'],
    fb_fort_tips: [
      '每关由数波敌人组成，途中可以选择支援技能。团队要塞与精锐要塞每日轮流开放；精锐要塞只能派出三台机体。',
      'Each level has several waves of enemies, and on the way you choose supply skills. Team and squad forts are open on alternate days; a squad has three units.',
    ],
    fort_kind_1: ['空间要塞', 'Space fort'],
    fort_kind_2: ['火山要塞', 'Volcano fort'],
    fort_kind_3: ['冰原要塞', 'Ice fort'],
    fort_kind_4: ['深海要塞', 'Deep-sea fort'],
    '5_pveFASelectSkill_1': ['选择支援技能', 'Choose a supply skill'],
    '5_pveFASelectSkill_2': ['选择', 'Choose'],
    '5_pveFASelectSkill_4': ['已获得的支援技能', 'Your supply skills'],
    '5_pveFASelectSkill_5': ['返回', 'Back'],
    '4_wish103': ['第{0}波', 'Wave {0}'],
    '3_rankTitle17': ['第{0}层', 'Floor {0}'],
    '3_rankTitle18': ['需要等级{0}（当前{1}）', 'Takes level {0} (yours is {1})'],
    '3_rankTitle19': ['奖励已领取', 'You have claimed this already'],
    '3_rankTitle20': ['挑战中', 'Under attack'],
  },

  codes: {
    [NOT_OFFERED]: ['这个技能无法选择', 'This skill can’t be chosen'],
    [CLOSED]: ['该要塞今日未开放', 'These forts are closed today'],
    [NO_MORE_TODAY]: ['今日次数已用完', 'No tries left today'],
    [NOT_NOW]: ['现在无法进入下一波', 'The next wave can’t begin now'],
  },
});
