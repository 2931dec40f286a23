import { orderBy, sumBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { noteUse } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import '@/player/userData';
import type { AlbumRow } from '../bonuses/atlas';
import { GetStarMaxById } from '../data/heroGrowth';

declare module '../bonuses/atlas' {
  interface AlbumRow {
    /** The points that the level takes. */
    lev_exp: number;
    /** The feature with which the unit comes; 0 for most. */
    system_unlock: number;
  }
}

interface Collected {
  /** 0 until the unit is activated. */
  lev: number;
  exp: number;
}

const RACES = [4, 5, 1, 2, 3];

function collected(): Record<string, Collected> {
  noteUse('collectionData');
  return Invoke.userData.getUserInfo().collectionData?.heroCollectionMap ?? {};
}

/** What the player has collected of a unit; nothing before its first points. */
export const collectedOf = (id: number): Collected | undefined => collected()[id];

/** Points of all units; raising a level spends none. */
export const collectionPoints = (): number => sumBy(Object.values(collected()), ({ exp }) => exp);

export function albumRow(id: number, lev: number): AlbumRow | null {
  const query = { key: 'hero_id', value: id, key2: 'lev', value2: lev, isAllowRowNull: true } as const;
  return Invoke.Config.getRow('heroalbum', query)?.getInfo() ?? null;
}

/** The next level of a unit; nothing at the top, or before its first points. */
export function nextLevelOf(id: number): AlbumRow | null {
  const held = collectedOf(id);
  return held ? albumRow(id, held.lev + 1) : null;
}

/** Whether the player can raise the unit, or activate it. */
export function canRise(id: number): boolean {
  const next = nextLevelOf(id);
  return Boolean(next?.lev_exp) && collectedOf(id)!.exp >= next!.lev_exp;
}

export const isAnyReady = (): boolean => Object.keys(collected()).some((id) => canRise(Number(id)));

/** Units that wait to be activated come first, then those at the top, then those that can rise. */
export function sortCollection(ids: readonly number[]): number[] {
  const ranked = ids.map((id) => {
    const held = collectedOf(id);
    const state = held ? [0, held.lev > 0 ? 1 : 0, nextLevelOf(id) ? 1 : 0, canRise(id) ? 0 : 1] : [1, 0, 0, 0];
    return { id, rank: [...state, RACES.indexOf(Invoke.Card.GetRaceById(id)), -GetStarMaxById(id), -id] };
  });
  const places = [0, 1, 2, 3, 4, 5, 6];
  return orderBy(
    ranked,
    places.map(
      (place) =>
        ({ rank }: (typeof ranked)[number]) =>
          rank[place],
    ),
    places.map(() => 'asc'),
  ).map(({ id }) => id);
}
