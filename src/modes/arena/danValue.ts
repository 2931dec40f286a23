import { rankWords } from '@/rankings/rankValue';
import { rankWidgets } from '@/rankings/rankWidgets';
import type { Arena } from './Arena';

/** The rankings of an arena name a dan level and the points beside it, on the podium with its picture. */
export function showDans(arena: Arena, widget: string): void {
  const { areaRank, localRank, folder } = arena.kind;
  for (const type of [areaRank, localRank]) {
    rankWidgets[type] = folder + widget;
    rankWords[type] = ({ integral, integral2 }) => {
      const name = arena.getDan(Number(integral))?.name ?? '';
      return ['arena_danPoints', [`<LAN>${name}</LAN>`, Number(integral2) || 0]];
    };
  }
}
