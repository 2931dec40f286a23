import { Invoke } from '@/core/services';
import type { Vec2 } from '@/engine';
import { coveredBy, type GuildWarGarrison, type GuildWarPointState } from './GuildWarMap';
import { StrategicType } from './guildWarHelper';
import { takesOrders, WarStatus } from './season';

/** A point of the map; a big one goes by the first of its four cells. */
export interface GuildWarMapCell {
  id_x: number;
  id_y: number;
  strategic_type: StrategicType;
}

export const keyOf = (x: number, y: number): string => `${x}-${y}`;

export const positionText = (x: number | string, y: number | string): string => `${x}，${y}`;

/** What the server says of a point; of one that nobody has been to, nothing. */
export const stateOf = ({ id_x, id_y }: GuildWarMapCell): GuildWarPointState =>
  Invoke.guildData.getGuildWarData()?.mapDataMap?.map?.[keyOf(id_x, id_y)] ?? {};

/** All cells of a point. */
const cellsOf = ({ id_x: x, id_y: y, strategic_type }: GuildWarMapCell): [x: number, y: number][] =>
  strategic_type === StrategicType.big ? [[x, y], ...coveredBy(x, y)] : [[x, y]];

const CELL = { width: 128, height: 64 };

/** Where cells stand: diamonds in rows, with x + y growing to the right and x - y upwards; the whole map is centred. */
export class WarGrid {
  private readonly middle: Vec2;

  constructor(cells: readonly GuildWarMapCell[]) {
    const between = (numbers: number[]): number =>
      (numbers.reduce((a, b) => Math.min(a, b), Infinity) + numbers.reduce((a, b) => Math.max(a, b), -Infinity)) / 2;
    this.middle = cells.length
      ? {
          x: between(cells.map(({ id_x, id_y }) => id_x + id_y)),
          y: between(cells.map(({ id_x, id_y }) => id_x - id_y)),
        }
      : { x: 0, y: 0 };
  }

  placeOf({ id_x: x, id_y: y }: Pick<GuildWarMapCell, 'id_x' | 'id_y'>): Vec2 {
    return {
      x: ((x + y - this.middle.x) * CELL.width) / 2,
      y: ((x - y - this.middle.y) * CELL.height) / 2,
    };
  }

  /** The cell whose diamond holds that place. */
  cellAt(place: Vec2): [x: number, y: number] {
    const across = (2 * place.x) / CELL.width + this.middle.x;
    const up = (2 * place.y) / CELL.height + this.middle.y;
    return [Math.round((across + up) / 2), Math.round((across - up) / 2)];
  }
}

/** Whether the player's guild holds the point. */
export const isOwn = (cell: GuildWarMapCell): boolean => {
  const own = Invoke.guildData.getData()?.guildId;
  return Boolean(own) && stateOf(cell).guildId === own;
};

/** Whether the player's guild can do something there: it holds the point, or one beside it. */
export function isSidePoint(cell: GuildWarMapCell): boolean {
  if (cell.strategic_type === StrategicType.blocked) return false;
  return (
    isOwn(cell) ||
    cellsOf(cell).some(([x, y]) =>
      [
        [x, y - 1],
        [x - 1, y],
        [x + 1, y],
        [x, y + 1],
      ].some(([a, b]) => Invoke.guildData.isOwnTerritory(a, b)),
    )
  );
}

/** Whether the player's guild may attack the point now; in peace only what no player defends. */
export function canAttack(cell: GuildWarMapCell): boolean {
  const status = Invoke.guildData.getGuildWarData()?.status;
  const isGoal = cell.strategic_type !== StrategicType.birth && !isOwn(cell);
  const isOpen = status === WarStatus.warOrders || !stateOf(cell).defGarrisonMap;
  return takesOrders(status) && isGoal && isOpen && isSidePoint(cell);
}

/** Teams in the order in which they came. */
export const garrisonsOf = (map: Record<string, GuildWarGarrison> | undefined): GuildWarGarrison[] =>
  Object.keys(map ?? {})
    .sort((a, b) => Number(a) - Number(b))
    .map((key) => map![key]);

/** Who fights over a point: nobody, the player's guild among others, or others alone. */
export function warOver(cell: GuildWarMapCell): 'myWar' | 'otherWar' | null {
  const { guildId: holder, atkGarrisonMap, defGarrisonMap } = stateOf(cell);
  const attackers = garrisonsOf(atkGarrisonMap);
  if (attackers.length === 0) return null;
  const own = Invoke.guildData.getData()?.guildId;
  const involved = holder ? attackers : [...attackers, ...garrisonsOf(defGarrisonMap)];
  return involved.some(({ guildId }) => guildId === own) ? 'myWar' : 'otherWar';
}
