import type { Node } from '@/engine';
import '@/bag/itemIconPrefab';
import type { ItemIconOptions } from '@/bag/ItemIconOptions';
import type { WarTeam } from './guildWarHelper';

/** Shows the units of a team in a list of icons. */
export function showUnits(list: Node, team: WarTeam | null | undefined): void {
  const units = (team?.heroDataArr ?? []).flatMap((unit): ItemIconOptions[] =>
    unit?.heroId ? [{ id: unit.heroId, fixedStar: unit.star, fixedHeroLevel: unit.level }] : [],
  );
  list.$ScrollViewE.initScrollview(units, 'itemIconPrefab');
}
