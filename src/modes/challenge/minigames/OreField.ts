import { sample, shuffle } from 'es-toolkit';
import { type Rect, type Vec2, view } from '@/engine';

/** One kind of ore. */
export interface OreRow {
  id: number;
  /** Its picture. */
  name: string;
  value: number;
  pull_speed: number;
  /** In ten-thousandths. */
  scale: number;
  /** Of those that lie there from the start. */
  move_speed: number;
  join_speed_min: number;
  join_speed_max: number;
}

/** Pairs of an ore's id and how many of them. */
export type OreCounts = readonly number[];

/** Where ores come in: column 0 is the left edge, 1 the right one. */
export interface JoinRect {
  i: number;
  j: number;
  joinRect: Rect;
}

const COLUMNS = 5;
const ROWS = 3;
const JOIN_ROWS = 5;
/** Further than across any window. */
export const REACH = 2000;
const WHOLE_TURN = 360;
const DEGREES = 180 / Math.PI;

const randomly = (from: number, length: number): number => from + Math.random() * length;

/**
 * Where the ores of a game with a hook lie, come in and go; one for each such game, with its tables. It counts from the
 * middle of the window, in degrees counter-clockwise from the right and in units a second.
 */
export abstract class OreField<Row extends OreRow = OreRow> {
  /** Seconds; 0 for a game without a limit. */
  abstract get timeLimit(): number;
  abstract get clawShootSpeed(): number;

  abstract getCfgByOreId(id: number): Row;
  protected abstract getOreCounts(): { initial_ore: OreCounts; join_ore: OreCounts };

  /** The cells in which ores lie at first. */
  getRectList(): Rect[] {
    const [width, height] = [view.width / COLUMNS, view.height / 4];
    const cells = Array.from({ length: COLUMNS * ROWS }, (_, cell) => ({
      x: -view.width / 2 + (cell % COLUMNS) * width,
      y: view.height / 8 - Math.floor(cell / COLUMNS) * height,
      width,
      height,
    }));
    return shuffle(cells);
  }

  getJoinRectInfoList(): JoinRect[] {
    const [width, height] = [view.width / 10, view.height / 8];
    const entries = [0, 1].flatMap((i) =>
      Array.from({ length: JOIN_ROWS }, (_, j) => {
        const x = i === 0 ? -view.width / 2 : view.width / 2 - width;
        return { i, j, joinRect: { x, y: view.height / 4 - j * height, width, height } };
      }),
    );
    return shuffle(entries);
  }

  /** Ores leave on the other side and at another height. */
  randJoinOreEndRectInfo({ i, j }: JoinRect): JoinRect {
    return sample(this.getJoinRectInfoList().filter((end) => end.i !== i && end.j !== j));
  }

  getInitialOreIdList(): number[] {
    return listed(this.getOreCounts().initial_ore);
  }

  getJoinOreIdList(): number[] {
    return listed(this.getOreCounts().join_ore);
  }

  randPositionByRect({ x, y, width, height }: Rect): Vec2 {
    return { x: randomly(x, width), y: randomly(y, height) };
  }

  /** Whether a point has left the window by more than the margin. */
  isOutSceneRect({ x, y }: Vec2, margin = 0): boolean {
    return Math.abs(x) > view.width / 2 + margin || Math.abs(y) > view.height / 2 + margin;
  }

  /** Far away in that direction. */
  getOreDestPosition({ x, y }: Vec2, angle: number): Vec2 {
    return { x: x + REACH * Math.cos(angle / DEGREES), y: y + REACH * Math.sin(angle / DEGREES) };
  }

  getAngleByTwoPos(from: Vec2, to: Vec2): number {
    return (Math.atan2(to.y - from.y, to.x - from.x) * DEGREES + WHOLE_TURN) % WHOLE_TURN;
  }
}

function listed(counts: OreCounts): number[] {
  const ids: number[] = [];
  for (let i = 0; i + 1 < counts.length; i += 2) ids.push(...Array<number>(counts[i + 1]).fill(counts[i]));
  return shuffle(ids);
}
