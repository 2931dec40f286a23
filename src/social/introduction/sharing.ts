import { Invoke } from '@/core/services';
import { reinforceBaseHelper } from '@/fleet/reinforce/reinforceBaseHelper';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import '@/units/data/heroData';
import '@/units/ex/varkonExData';

/** So many units, robots and extra skills a shared line-up has. */
const [UNITS, PAIR] = [5, 2];
const TECHS = [1, 2, 3, 4, 5];

const count = (list: readonly unknown[] = []): number => list.slice(0, PAIR).filter(Boolean).length;
/** Who has fewer of them gives all. */
const isFull = (list: readonly unknown[] | undefined, owned: number, slots = PAIR): boolean =>
  count(list) >= Math.min(owned, slots);

/** The units of a line-up that the player still has, by their place. */
export const unitsOf = (queue: SavedQueue): (number | null)[] =>
  queue.heroIdAliasList.map((key) => (key ? (Invoke.heroData.getDataByIdAlias(key, true)?.id ?? null) : null));

/** Whether the line-up takes all into battle that the player could send along. */
export function isEquipped({ techId, tacticsType, reinforceIdList, exSkillList }: SavedQueue): boolean {
  const { carrierData, bagData, varkonExData, Config } = Invoke;
  const hasTech = TECHS.some(
    (tech) => carrierData.isActivatedByTechId(tech) && carrierData.getUseTechActiveSkillList(tech).length > 0,
  );
  const hasTactics = Config.getRowInfos('tactics').some(({ id }) => carrierData.isUnlockTactics(id));
  const robots = Object.keys(bagData.getBagData().reinforceMap ?? {}).length;
  const robotSlots = reinforceBaseHelper.isUnlockByEmpty(PAIR) ? PAIR : 1;
  return (
    (Boolean(techId) || !hasTech) &&
    (Boolean(tacticsType) || !hasTactics) &&
    isFull(reinforceIdList, robots, robotSlots) &&
    isFull(exSkillList, varkonExData.getLearnt().length)
  );
}

/** Why a line-up can't be shared as one for the unit: a text key, or nothing. */
export function obstacleTo(queue: SavedQueue | null, heroId: number): string | null {
  if (!queue) return '7_varkon_40';
  const units = unitsOf(queue).filter((id) => id !== null);
  if (units.length < UNITS || !isEquipped(queue)) return '7_varkon_41';
  return units.includes(heroId) ? null : '7_varkon_44';
}
