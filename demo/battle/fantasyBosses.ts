import type { BattleInfo } from '@/battle/BattleInfo';
import type { FantasyHelpEntry } from '@/modes/pve/fantasy/pveFantasyHelper';
import type { Row } from '../feature';
import { DIAMOND, GOLD } from '../player';
import type { Fighter, Team } from './fight';
import { monsters, npcGroup, npcs } from './monsters';
import { npcTeam } from './teams';

/*
 * The fantasy bosses: who they are, what they can, and how they grow with each star.
 */

/** How many hours each of them stays. */
export const STAY = 8;
export const TOP = 20;
/** Where the leader stands in the groups that have one. */
const LEADER = 2;

export const BOSSES = [
  // race, names
  [1, '熔核暴君', 'Core Tyrant'],
  [1, '断章骑士', 'Broken Knight'],
  [1, '焚天哨塔', 'Burning Watchtower'],
  [2, '极夜吞噬者', 'Night Devourer'],
  [2, '霜棘女皇', 'Frostthorn Empress'],
  [2, '冰原孤狼', 'Lone Wolf of the Ice'],
  [3, '深潮利维坦', 'Deeptide Leviathan'],
  [3, '珊瑚幻影', 'Coral Phantom'],
  [3, '逆流歌者', 'Upstream Singer'],
  [4, '虚空编织者', 'Void Weaver'],
  [4, '残星守墓人', 'Keeper of Dead Stars'],
  [4, '静默信标', 'Silent Beacon'],
  [5, '裁决天平', 'Scales of Judgement'],
  [5, '永恒齿轮', 'Eternal Gear'],
  [5, '白银律令', 'Silver Decree'],
  [6, '千面噩梦', 'Thousandfold Nightmare'],
  [6, '混沌之卵', 'Egg of Chaos'],
  [6, '无序之王', 'King of Disorder'],
] as const;

type Gains = Partial<Pick<Fighter, 'atk' | 'def' | 'crit' | 'critDamage'>>;

/** What a boss can; the first three each have a stronger form for the later stars. */
export const ABILITIES: readonly [id: number, cn: string, en: string, gains: Gains][] = [
  [36_001, '首领攻击提高15%', 'The boss’s attack is 15% higher', { atk: 0.15 }],
  [36_002, '首领防御提高20%', 'The boss’s armour is 20% higher', { def: 0.2 }],
  [36_003, '首领攻击与防御提高10%', 'Its attack and armour are 10% higher', { atk: 0.1, def: 0.1 }],
  [36_004, '首领攻击提高30%', 'The boss’s attack is 30% higher', { atk: 0.3 }],
  [36_005, '首领防御提高40%', 'The boss’s armour is 40% higher', { def: 0.4 }],
  [36_006, '首领攻击与防御提高20%', 'Its attack and armour are 20% higher', { atk: 0.2, def: 0.2 }],
  [36_011, '首领暴击率提高20%', 'It hits critically 20% more often', { crit: 0.2 }],
  [36_012, '首领暴击伤害提高50%', 'Its critical hits do 50% more damage', { critDamage: 0.5 }],
  [36_013, '首领护甲强化，防御提高25%', 'Its armour is 25% thicker', { def: 0.25 }],
  [36_014, '首领狂暴，攻击提高20%', 'In a rage: its attack is 20% higher', { atk: 0.2 }],
];
const CHANCE = [36_011, 36_012, 36_013, 36_014];

/** The id at the first star; a boss of more stars is a monster of its own. */
export const bossId = (place: number): number => 36_101 + 100 * place;
const asLevel = (star: number): number => 10 * star;

export const LEVELS = BOSSES.flatMap((_, place) =>
  Array.from({ length: TOP }, (_, i) => {
    const star = i + 1;
    return {
      ...{ bossid: bossId(place), star, npc_group: bossId(place) + i, stay: STAY },
      ability: 36_001 + (place % 3) + (star > TOP / 2 ? 3 : 0),
      random_ability: CHANCE.filter((_, nth) => (nth + place) % 4 < (star > 5 ? 3 : 2)),
      reward: [
        { id: DIAMOND, num: 20 + 5 * star },
        { id: GOLD, num: 5_000 * star },
        { id: 1102, num: 1 + Math.floor(star / 2) },
      ],
      help_reward: [
        { id: GOLD, num: 2_000 * star },
        { id: 1101, num: 1 + Math.floor(star / 4) },
      ],
    };
  }),
);
export const levelOf = ({ bossId: id, bossStar }: FantasyHelpEntry) =>
  LEVELS.find(({ bossid, star }) => bossid === id && star === bossStar)!;

/** The rows of table `npc`: strong monsters whose leader is the boss. */
export const groups = LEVELS.map(({ npc_group: group, star }): Row => {
  const line = npcs.find((npc) => npc.group === npcGroup(asLevel(star), 2))!;
  return { ...line, group, [`pos${LEADER}`]: group, monster1: group };
});
/** Those leaders, for table `monster`. */
export const leaders = LEVELS.map(({ npc_group: bid, bossid, star }, i): Row => {
  const line = npcs.find((npc) => npc.group === npcGroup(asLevel(star), 2))!;
  const [race] = BOSSES[Math.floor(i / TOP)]!;
  const look = { name: `fantasy_boss${bossid}`, head: String(bossid), spine: String(bossid) };
  return { ...monsters.find((monster) => monster.bid === line[`pos${LEADER}`])!, bid, race, ...look };
});

function strengthen(boss: Fighter, abilities: readonly number[]): Fighter {
  const stronger = { ...boss };
  for (const [id, , , { atk = 0, def = 0, crit = 0, critDamage = 0 }] of ABILITIES) {
    if (!abilities.includes(id)) continue;
    stronger.atk *= 1 + atk;
    stronger.def *= 1 + def;
    stronger.crit += crit;
    stronger.critDamage += critDamage;
  }
  return stronger;
}

/** The boss with the wounds that it has, and those who follow it. */
export function teamOf(boss: FantasyHelpEntry): Team {
  const { npc_group: heroId, ability } = levelOf(boss);
  const team = npcTeam(npcGroup(asLevel(boss.bossStar), 2));
  const heroes = team.heroes.map((unit) => {
    if (unit.data.pos !== LEADER) return unit;
    // They outgrow the common monsters of their level.
    const growth = 1 + boss.bossStar ** 2 / 50;
    const hpMax = Math.round(unit.data.hpMax * growth);
    const data = { ...unit.data, heroId, hpMax, hp: Math.ceil((hpMax * boss.hpPercent) / 100) };
    const grown = { ...unit, data, atk: unit.atk * growth, def: unit.def * growth };
    return strengthen(grown, [ability, boss.randomAbility[0]!]);
  });
  return { ...team, heroes };
}

/** In percent; a boss without any is beaten, whoever else still stands. */
export function hpAfter({ winTeamId, result }: BattleInfo): number {
  const boss = result.at(-1)!.heroDataArr2?.find((unit) => unit?.pos === LEADER);
  return winTeamId === 1 || !boss?._hp ? 0 : Math.ceil((1000 * boss._hp) / boss.hpMax) / 10;
}
