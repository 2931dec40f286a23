import '@/units/data/heroData';
import { Invoke } from '@/core/services';
import type { HeroRecord } from '@/units/data/HeroRecord';

/** Lets the sample player's unit have come further than it has, for a preview: `prepare: () => become('h_1', { star: 16 })`. */
export function become(idAlias: string, state: Partial<HeroRecord>): void {
  Invoke.bagData.mergeBagData({ heroMap: { [idAlias]: state as HeroRecord } }, true);
}
