import { feature, type Row } from '../../feature';

/*
 * The adventure behind the city: who marches over which map, and whom they meet there.
 */

/** The maps; chapters use them by turns. */
const MAPS = 4;
const HEROES = ['sd_asta', 'sd_vega', 'sd_orin', 'sd_juno', 'sd_ember'];
const KINDS = 6;

/** Where monsters wait, in the order in which they are met. */
const PLACES = [
  [-300, 260],
  [260, 330],
  [480, -60],
  [-80, -300],
] as const;

const mapOf = (chapter: number): number => ((chapter - 1) % MAPS) + 1;

const monstersOf = (chapter: number): string[] =>
  [0, 1, 2, 3, 4].map((i) => `monster_000${((chapter + (i % 3)) % KINDS) + 1}`);

/** What a row of the chapters says of it. */
export const adventureOf = (chapter: number) => ({
  idle_map: mapOf(chapter),
  idle_hero: HEROES,
  idle_monster: monstersOf(chapter),
  map_spine: PLACES.map(([x, y], i) => [`beacon_${mapOf(chapter)}`, x + 130 - 60 * i, y + 90]),
});

export default feature({
  tables: {
    principal_renown_idle: Array.from({ length: MAPS }, (_, map) =>
      PLACES.map(([x, y], i): Row => {
        const [nextX, nextY] = PLACES[(i + 1) % PLACES.length];
        return {
          idle_map: map + 1,
          refresh_hero: [x - 240, y - 60, (x + 2 * nextX) / 3, (y + 2 * nextY) / 3],
          refresh_monster: [x, y],
        };
      }),
    ).flat(),
  },

  texts: { adventure_toMap: ['前往主线', 'To the campaign'] },
});
