import type { AttrMap } from '@/units/data/HeroRecord';

/**
 * What other features give to the ship beyond its own steps, levels and skills. Each adds its bonus beside its code:
 *
 *     addToShip(() => meritoriousHelper.getShipAttr());
 */
type Bonus = () => Readonly<AttrMap>;

const raises: Bonus[] = [];
const additions: Bonus[] = [];

/** Raises only what the ship already has. */
export const raiseShip = (bonus: Bonus): void => void raises.push(bonus);

/** Counts also for attributes that the ship lacks. */
export const addToShip = (bonus: Bonus): void => void additions.push(bonus);

export function applyShipBonuses(ship: AttrMap): void {
  for (const bonus of raises) {
    for (const [name, value] of Object.entries(bonus())) if (ship[name] && value) ship[name] += value;
  }
  for (const bonus of additions) {
    for (const [name, value] of Object.entries(bonus())) ship[name] = (ship[name] ?? 0) + (value || 0);
  }
}
