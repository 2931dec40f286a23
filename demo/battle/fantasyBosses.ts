import type { BattleInfo } from '@/battle/BattleInfo';
import type { FantasyHelpEntry } from '@/modes/pve/fantasy/pveFantasyHelper';
import type { Row } from '../feature';
import { DIAMOND, GOLD } from '../player';
import type { Effect } from './effects';
import type { Team } from './fight';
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

const both = (by: number): Effect[] => [
  { what: 'atk', by },
  { what: 'def', by },
];
const RAGE: Effect = { when: 'weak', what: 'atk', by: 40 };

/** What a boss can; the first three each have a stronger form for the later stars. */
export const ABILITIES: readonly (readonly [id: number, text: readonly [string, string], does: readonly Effect[]])[] = [
  [36_001, ['首领攻击提高{0}%', 'The boss’s attack is {0}% higher'], [{ what: 'atk', by: 15 }]],
  [36_002, ['首领防御提高{0}%', 'The boss’s armour is {0}% higher'], [{ what: 'def', by: 20 }]],
  [36_003, ['首领攻击提高{0}%，防御提高{1}%', 'Attack +{0}%, armour +{1}%'], both(10)],
  [36_004, ['首领攻击提高{0}%', 'The boss’s attack is {0}% higher'], [{ what: 'atk', by: 30 }]],
  [36_005, ['首领防御提高{0}%', 'The boss’s armour is {0}% higher'], [{ what: 'def', by: 40 }]],
  [36_006, ['首领攻击提高{0}%，防御提高{1}%', 'Attack +{0}%, armour +{1}%'], both(20)],
  [36_011, ['首领暴击率提高{0}%', 'It hits critically {0}% more often'], [{ what: 'crit', by: 20 }]],
  [36_012, ['首领暴击伤害提高{0}%', 'Its critical hits do {0}% more damage'], [{ what: 'critDamage', by: 50 }]],
  [36_013, ['首领受到的伤害降低{0}%', 'It takes {0}% less damage'], [{ what: 'damageR', by: 15 }]],
  [36_014, ['首领生命低于一半时攻击提高{0}%', 'Below half of its hull its attack rises by {0}%'], [RAGE]],
];
const CHANCE = [36_011, 36_012, 36_013, 36_014];

/** The id at the first star; a boss of more stars is a monster of its own. */
export const bossId = (place: number): number => 36_101 + 100 * place;
const asLevel = (star: number): number => 10 * star;

export const LEVELS = BOSSES.flatMap((_, place) =>
  Array.from({ length: TOP }, (_, i) => {
    const star = i + 1;
    return {
      bossid: bossId(place),
      star,
      npc_group: bossId(place) + i,
      stay: STAY,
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
  const [race] = BOSSES[Math.floor(i / TOP)];
  const look = { name: `fantasy_boss${bossid}`, head: String(bossid), spine: String(bossid) };
  return { ...monsters.find((monster) => monster.bid === line[`pos${LEADER}`])!, bid, race, ...look };
});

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
    const abilities = ABILITIES.filter(([id]) => id === ability || id === boss.randomAbility[0]);
    const effects = abilities.flatMap(([, , does]) => does);
    return { ...unit, data, atk: unit.atk * growth, def: unit.def * growth, effects };
  });
  return { ...team, heroes };
}

/**
 * In percent; a boss without any is beaten, whoever else still stands. What its followers repair in a fight doesn't last
 * beyond it.
 */
export function hpAfter({ hpPercent }: FantasyHelpEntry, { winTeamId, result }: BattleInfo): number {
  const boss = result.at(-1)!.heroDataArr2?.find((unit) => unit?.pos === LEADER);
  if (winTeamId === 1 || !boss?._hp) return 0;
  return Math.min(hpPercent, Math.ceil((1000 * boss._hp) / boss.hpMax) / 10);
}
