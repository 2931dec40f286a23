import { chunk } from 'es-toolkit';
import { Invoke } from '@/core/services';
import '@/economy/draws/buildHelper';

/** Its unlock id. */
export const POINT_DRAW = 1070;

const numbersOf = (id: string): readonly number[] =>
  Invoke.Config.getRowAttr('summonPoint', 'id', id, 'value', true, true) ?? [];

/** How many points a point draw costs. */
export const pointPrice = (): number => numbersOf('summon_cost')[0] ?? 0;

export const ownedPoints = (): number => Invoke.userData.getUserInfo().pointSummonPoint ?? 0;

/** Whether draws from the pool earn points. */
export const earnsPoints = (pool: number): boolean =>
  chunk([...numbersOf('involved_summon')], 2).some(([id]) => id === pool);
