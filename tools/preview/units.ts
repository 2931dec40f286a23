import '@/units/data/heroData';
import { isEqual } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { HeroRecord } from '@/units/data/HeroRecord';

type State = Partial<HeroRecord>;

/** Tests have their stand-in take it over: else whatever is done for the unit goes on from what it was. */
export const standIn: {
  become?(idAlias: string, state: State): void;
  changeUser?(delta: object): void;
} = {};

const lastAsked = new Map<string, State>();

/**
 * Lets the sample player's unit have come further than it has, for a preview: `prepare: () => become('h_1', { star: 16 })`.
 * What is done for it then stays when the preview opens again.
 */
export function become(idAlias: string, state: State): void {
  if (standIn.become) {
    if (isEqual(lastAsked.get(idAlias), state)) return;
    lastAsked.set(idAlias, state);
    standIn.become(idAlias, state);
  }
  const heroMap = { [idAlias]: state as HeroRecord };
  Invoke.bagData.mergeBagData({ heroMap }, true);
  Invoke.heroData.follow({ heroMap });
}
