import { orderBy, uniqBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import '@/player/userData';
import type { ListedUnit } from './varkonItem';

/** Each kind of unit once, those first of which the most is collected; lent ones don't count. */
export function collectionOf(units: readonly ListedUnit[]): ListedUnit[] {
  const collected = Invoke.userData.getUserInfo().atlasData?.data;
  const own = units.filter(({ c_isTry }) => !c_isTry);
  return orderBy(
    uniqBy(own, ({ id }) => id),
    [({ id }) => collected?.[id]?.level ?? 1],
    ['desc'],
  );
}
