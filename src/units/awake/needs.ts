import { Invoke } from '@/core/services';
import type { AwakeNeed } from './HeroAwakeManager';
import { varkonAwakeHelper } from './varkonAwakeHelper';

/** Units are picked by the player; items are simply there. */
export const asksForUnits = ({ camp, star }: AwakeNeed): boolean => typeof camp === 'number' || Boolean(star);

export const isMet = (need: AwakeNeed, place: number): boolean =>
  need.num <=
  (asksForUnits(need) ? varkonAwakeHelper.picksFor(place).length : Invoke.Bag.getPropertyCount(need.id ?? 0));
