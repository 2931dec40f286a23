import { feature } from '../../feature';

/*
 * The camps and classes of units. Every feature of the game names them by keys of its own.
 */

type Name = readonly [cn: string, en: string];

/** By race, from 1 on. */
const CAMPS: readonly (readonly [name: Name, keys: readonly string[]])[] = [
  [
    ['联邦', 'Federation'],
    ['3_embattleHeroSelect4', '6_exskill_10028', '4_wish17', '2_10105', '9_hunt_88'],
  ],
  [
    ['极地', 'Polar Works'],
    ['3_embattleHeroSelect5', '6_exskill_10029', '4_wish15', '2_10103', '9_hunt_89'],
  ],
  [
    ['环海', 'Ringsea'],
    ['3_embattleHeroSelect6', '6_exskill_10030', '4_wish16', '2_10104', '9_hunt_90'],
  ],
  [
    ['深空', 'Deep Space'],
    ['3_embattleHeroSelect8', '6_exskill_10032', '4_wish19', '2_10107', '9_hunt_91'],
  ],
  [
    ['秩序', 'Order'],
    ['3_embattleHeroSelect9', '6_exskill_10033', '4_wish20', '2_10108', '9_hunt_92'],
  ],
  [
    ['混沌', 'Chaos'],
    ['3_embattleHeroSelect7', '6_exskill_10031', '4_wish18', '2_10106', '9_hunt_93'],
  ],
];

export const campOf = (race: number): Name => CAMPS[race - 1][0];

/** By job, from 1 on. */
const CLASSES: readonly Name[] = [
  ['守护', 'Guardian'],
  ['突击', 'Striker'],
  ['支援', 'Support'],
  ['炮击', 'Artillery'],
  ['工程', 'Engineer'],
];
export const classOf = (job: number): Name => CLASSES[job - 1];

export default feature({
  texts: {
    ...Object.fromEntries(CAMPS.flatMap(([name, keys]) => keys.map((key) => [key, name]))),
    ...Object.fromEntries(CLASSES.map((name, i) => [`3_embattleHeroSelect${10 + i}`, name])),
  },
});
