import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { HeroRecord } from '../data/HeroRecord';
import type { PickingScreen } from '../growth/starUpPicks';
import type { AwakeNeed } from './HeroAwakeManager';
import { varkonAwakeHelper } from './varkonAwakeHelper';

/** Units are picked by the player; items are simply there. */
export const asksForUnits = ({ camp, star }: AwakeNeed): boolean => typeof camp === 'number' || Boolean(star);

export const isMet = (core: PickingScreen, need: AwakeNeed, place: number): boolean =>
  need.num <=
  (asksForUnits(need) ? varkonAwakeHelper.picksFor(core, place).length : Invoke.Bag.getPropertyCount(need.id ?? 0));

/** The items that the active cores of a unit have cost. */
export const coreReturns = ({ id: heroId, exclusiveMap = {} }: HeroRecord): ItemAmount[] =>
  Object.keys(exclusiveMap).flatMap((type) => {
    const core = Invoke.HeroAwakeManager.coreOf(heroId, Number(type));
    const needs = core ? [core.need1, core.need2, core.need3].flatMap((need) => need || []) : [];
    return needs.flatMap((need) => (asksForUnits(need) || !need.id ? [] : [{ id: need.id, num: need.num }]));
  });
