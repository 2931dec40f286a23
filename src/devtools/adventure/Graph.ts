/** A cell of a map with what a search has found out about it. */
export class GridNode {
  /** The way from the start, what is left by estimate, and both together. */
  g = 0;
  h = 0;
  f = 0;
  visited = false;
  closed = false;
  parent: GridNode | null = null;

  /** `weight` is what it costs to enter; nobody enters one of weight 0. */
  constructor(
    readonly x: number,
    readonly y: number,
    readonly weight: number,
  ) {}

  getCost(from: GridNode): number {
    return from.x !== this.x && from.y !== this.y ? this.weight * Math.SQRT2 : this.weight;
  }

  isWall(): boolean {
    return this.weight === 0;
  }

  clean(): void {
    this.f = 0;
    this.g = 0;
    this.h = 0;
    this.visited = false;
    this.closed = false;
    this.parent = null;
  }
}

const STRAIGHT = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
] as const;
const DIAGONAL = [
  [-1, -1],
  [1, -1],
  [-1, 1],
  [1, 1],
] as const;

/** The cells of a map, as `grid[x][y]`. It serves one search at a time. */
export class Graph {
  readonly grid: readonly (readonly GridNode[])[];
  private readonly ways: readonly (readonly [x: number, y: number])[];
  /** What the last search has touched. */
  private dirtyNodes: GridNode[] = [];

  constructor(
    weights: readonly (readonly number[])[],
    readonly isDiagonal = false,
  ) {
    this.grid = weights.map((column, x) => column.map((weight, y) => new GridNode(x, y, weight)));
    this.ways = isDiagonal ? [...STRAIGHT, ...DIAGONAL] : STRAIGHT;
  }

  neighbors({ x, y }: GridNode): GridNode[] {
    return this.ways.flatMap(([dx, dy]) => this.grid[x + dx]?.[y + dy] ?? []);
  }

  markDirty(node: GridNode): void {
    this.dirtyNodes.push(node);
  }

  cleanDirty(): void {
    for (const node of this.dirtyNodes) node.clean();
    this.dirtyNodes = [];
  }
}
