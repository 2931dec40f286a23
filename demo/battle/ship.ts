import { mergeAttrAdded, sumAttr, toUnitAttr } from '@/units/data/attributes';
import type { AttrMap } from '@/units/data/HeroRecord';
import type { Player } from '../player';
import { addsInFights, combatOf } from './attributes';

/*
 * What the player's ship is worth, and gives to all units. Each feature says what it adds, in the keys of the tables:
 *
 *     addsToShip(({ data }) => ({ atk: 40 * data.userData.skillLevel }));
 */

type Source = (player: Player) => Readonly<AttrMap>;

const passedOn: Source[] = [];
const kept: Source[] = [];

export const addsToShip = (source: Source): void => void passedOn.push(source);
/** Strengthens the ship alone. */
export const raisesShip = (source: Source): void => void kept.push(source);

addsInFights('heroAttr', (_unit, player) => sumAttr(passedOn.map((source) => source(player))));

const attributesOf = (player: Player): AttrMap =>
  mergeAttrAdded(...[...passedOn, ...kept].map((source) => toUnitAttr(source(player))));

/** The power of the ship, which doesn't hit critically. */
export const shipCombat = (player: Player): number => combatOf({ critDamage: 1.5, ...attributesOf(player) });
export const shipAttack = (player: Player): number => attributesOf(player).atk ?? 0;
