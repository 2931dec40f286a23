import { Invoke } from '@/core/services';
import type { StarUpPick } from '@/units/growth/starUpPicks';
import type { AwakeNeed } from './HeroAwakeManager';
import { varkonAwakeHelper } from './varkonAwakeHelper';

export type NeedKind = 'races' | 'units' | 'items';

export const kindOf = ({ camp, star }: AwakeNeed): NeedKind => {
  if (typeof camp === 'number') return 'races';
  return star ? 'units' : 'items';
};

/** What the player has picked for a need; nothing for items. */
export function picksFor(need: AwakeNeed | undefined): readonly StarUpPick[] {
  const kind = need && kindOf(need);
  if (kind === 'races') return varkonAwakeHelper.getHeroCampByIdAliasArr();
  return kind === 'units' ? varkonAwakeHelper.getHeroIdByIdAliasArr() : [];
}

export const isMet = (need: AwakeNeed): boolean =>
  need.num <= (kindOf(need) === 'items' ? Invoke.Bag.getPropertyCount(need.id ?? 0) : picksFor(need).length);
