export interface TitlePlace {
  /** The place of the chapter's row in its table. */
  chapter_id: number;
  title: string;
  node: string;
  /** Where the title stands on the map. */
  pos: readonly [x: number, y: number];
  pos1: readonly [x: number, y: number];
}

type Place = readonly [title: number, pos: TitlePlace['pos'], pos1: TitlePlace['pos1']];

const PLACES: readonly Place[] = [
  [1, [-465, 229], [4.5, 1.5]],
  [2, [-353, 153], [-10.5, 17]],
  [3, [-484, 112], [37.5, 0]],
  [4, [-440, -53], [-39.5, 8.5]],
  [5, [-383, -175], [11.5, 11]],
  [6, [-310, -52.5], [-7.5, 2]],
  [6, [-255, -138], [7.5, 10]],
  [6, [40, -94], [7.5, 11.5]],
  [6, [124, 26], [18.5, 8.5]],
  [6, [-18, 47], [-5.5, 31]],
  [6, [70, 186], [32, 13]],
  [6, [238, 188], [-4, 4.5]],
  [6, [453, 221], [35, 5]],
  [6, [445, 118], [-10, 9]],
  [6, [311, 48], [-3.5, 10]],
  [6, [291, -75], [5, 12.5]],
  [1, [497, -143], [16.5, 5]],
];

/** The chapters on the map of the new world. */
export const newWorldConfig: readonly TitlePlace[] = PLACES.map(([title, pos, pos1], chapter_id) => ({
  chapter_id,
  title: `new_inlet_default0${title}`,
  node: `newWorldTitlePrefab${chapter_id + 1}`,
  pos,
  pos1,
}));
