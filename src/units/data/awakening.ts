import { Invoke } from '@/core/services';
import type { AwakeningData, HeroRecord } from './HeroRecord';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** How far units are awakened, by their ids. */
    heroAwokeMap: Record<string, Awakening>;
  }
}

interface Awakening {
  exclusiveData?: AwakeningData;
  exclusiveMap?: Record<string, { strongLevel?: number }>;
}

const SLOTS = [1, 2, 3];

/**
 * Lets a record show how far its unit is awakened, now and later: the player's record knows it for all copies. Copies of
 * the record don't take it along.
 */
export function defineAwakening(unit: HeroRecord): void {
  const awakening = (): Awakening | undefined => Invoke.userData.getUserInfo().heroAwokeMap?.[unit.id];
  show(unit, 'exclusiveData', () => ({ ...awakening()?.exclusiveData }));
  for (const slot of SLOTS) {
    const own = unit.exclusiveMap?.[slot];
    if (own) show(own, 'strongLevel', () => awakening()?.exclusiveMap?.[slot]?.strongLevel ?? 0);
  }
}

function show<T extends object, K extends keyof T>(target: T, key: K, get: () => T[K]): void {
  if (Object.hasOwn(target, key)) return;
  // What the server writes there is in the player's record too.
  Object.defineProperty(target, key, { get, set: () => {}, configurable: true, enumerable: false });
}
