import { minBy, sample } from 'es-toolkit';
import type { TileMapData, Vec2 } from '@/engine';
import { AsyncAStar } from './AsyncAStar';
import { ActionMainManager } from './actions';
import { Graph, type GridNode } from './Graph';
import type { LiveObject } from './LiveObject';

export type Cell = Pick<GridNode, 'x' | 'y'>;

export const TILE = 64;
/** Of maps without tiles. */
const OPEN_LAND = { width: 48, height: 32 };
/** How near figures notice each other, in map units. */
const BATTLE_DISTANCE = 5 * TILE;
/** Marks the cells that nobody can enter. */
const WALLS = 'mark';

const HEROES = [1503, 1505, 1506, 1510, 1511];
const LEADER = 1503;
const MONSTERS = [90011, 90012, 90013, 90021, 90022];

const cells = (...places: readonly (readonly [number, number])[]): Cell[] => places.map(([x, y]) => ({ x, y }));
const HERO_CELLS = cells([23, 15], [24, 15], [25, 15], [25, 14], [26, 14]);
const MONSTER_CELLS = [
  cells([6, 8], [8, 8], [6, 10], [8, 10], [10, 10]),
  cells([2, 19], [2, 21], [3, 20], [4, 19], [4, 21]),
  cells([22, 7], [24, 7], [22, 9], [24, 9], [25, 8]),
  cells([34, 29], [35, 29], [36, 29], [37, 29], [38, 29]),
];

/** Makes a figure and puts it on the map. */
type Create = (isHero: boolean, id: number) => LiveObject;

const apart = (a: Vec2, b: Vec2): number => Math.hypot(a.x - b.x, a.y - b.y);

/** The figures of a map of cells, and what they ask about it and each other. */
export class agentManager {
  readonly heroes: LiveObject[] = [];
  monsters: LiveObject[] = [];
  readonly actions = new ActionMainManager();
  private size = OPEN_LAND;
  private graph = graphOf(OPEN_LAND);
  private lastGroup: Cell[] | null = null;

  constructor(private readonly create: Create) {}

  /** Takes the size and the walls of a map of tiles. */
  resetMap({ width, height, layers }: Pick<TileMapData, 'width' | 'height' | 'layers'>): void {
    this.size = { width, height };
    this.graph = graphOf(this.size, layers.find(({ name }) => name === WALLS)?.data);
  }

  /** One step of everybody's logic; whoever is missing comes anew. */
  updateLogic(): void {
    if (this.heroes.length === 0) this.add(true, HEROES, HERO_CELLS, this.heroes);
    if (this.monsters.length === 0) this.add(false, MONSTERS, this.getMonsterRandomPos(), this.monsters);
    for (const agent of [...this.heroes, ...this.monsters]) agent.updateLogic();
    this.actions.updateLogic();
  }

  private add(isHero: boolean, ids: readonly number[], places: readonly Cell[], group: LiveObject[]): void {
    for (const [i, id] of ids.entries()) {
      const agent = this.create(isHero, id);
      const { x, y } = this.getMapPos(places[i]);
      agent.node.setPosition(x, y, 0);
      this.actions.addActionManager(agent.actions);
      group.push(agent);
    }
  }

  /** Never the same group of places twice in a row. */
  private getMonsterRandomPos(): Cell[] {
    this.lastGroup = sample(MONSTER_CELLS.filter((group) => group !== this.lastGroup))!;
    return this.lastGroup;
  }

  // ---- Cells

  getTiledPos({ x, y }: Vec2): Cell {
    const { width, height } = this.size;
    return { x: Math.floor(x / TILE + width / 2), y: Math.floor(height / 2 - y / TILE) };
  }

  /** The middle of a cell. */
  getMapPos({ x, y }: Cell): Vec2 {
    const { width, height } = this.size;
    return { x: TILE * (x - width / 2 + 0.5), y: TILE * (height / 2 - y - 0.5) };
  }

  /** The cells from one to another, without the first. */
  getSearch(from: Cell, to: Cell): Cell[] {
    const { grid } = this.graph;
    const [start, end] = [grid[from.x]?.[from.y], grid[to.x]?.[to.y]];
    return start && end ? new AsyncAStar(this.graph, () => {}, { closest: true }).search2(start, end) : [];
  }

  posIsEmpty(agent: LiveObject): boolean {
    return this.isFree(agent.currentTiledPos, agent);
  }

  getAroundNearestEmpty(target: LiveObject, to: LiveObject): Cell | undefined {
    const { x, y } = target.currentTiledPos;
    const around = this.graph.neighbors(this.graph.grid[x][y]);
    const free = around.filter((cell) => !cell.isWall() && this.isFree(cell, to) && !this.isWanted(cell, to));
    return minBy(free, (cell) => apart(this.getMapPos(cell), to.node));
  }

  private isFree({ x, y }: Cell, except: LiveObject): boolean {
    return ![...this.heroes, ...this.monsters].some((other) => {
      const at = other.currentTiledPos;
      return other !== except && at.x === x && at.y === y;
    });
  }

  /** Two who go to the same cell would never get a place of their own: they see it taken, and leave together. */
  private isWanted({ x, y }: Cell, except: LiveObject): boolean {
    return this.heroes.concat(this.monsters).some(({ nextCell }, i, all) => {
      return all[i] !== except && nextCell?.x === x && nextCell.y === y;
    });
  }

  // ---- Each other

  getLeader(): LiveObject | undefined {
    return this.heroes.find(({ id }) => id === LEADER);
  }

  seesMonster({ node }: LiveObject): boolean {
    return this.monsters.some((monster) => apart(monster.node, node) <= BATTLE_DISTANCE);
  }

  /** Everybody without an enemy takes the nearest one. */
  lockAttackUnit(): void {
    const lock = (agents: readonly LiveObject[], enemies: readonly LiveObject[]): void => {
      for (const agent of agents) {
        agent.lockedAttackUnit ??= minBy([...enemies], (enemy) => apart(enemy.node, agent.node)) ?? null;
      }
    };
    lock(this.heroes, this.monsters);
    lock(this.monsters, this.heroes);
  }

  remove(dead: LiveObject): void {
    this.monsters = this.monsters.filter((monster) => monster !== dead);
    dead.actions.enable = false;
    for (const hero of this.heroes) if (hero.lockedAttackUnit === dead) hero.lockedAttackUnit = null;
  }
}

function graphOf({ width, height }: { width: number; height: number }, walls: readonly number[] = []): Graph {
  const weightAt = (x: number, y: number) => (walls[y * width + x] ? 0 : 1);
  const column = (x: number) => Array.from({ length: height }, (_, y) => weightAt(x, y));
  return new Graph(
    Array.from({ length: width }, (_, x) => column(x)),
    true,
  );
}
