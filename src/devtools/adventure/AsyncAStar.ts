import { BinaryHeap } from './BinaryHeap';
import type { Graph, GridNode } from './Graph';

type Cell = Pick<GridNode, 'x' | 'y'>;
type Heuristic = (from: Cell, to: Cell) => number;

/** How far it is at least. */
export const Heuristics = {
  manhattan: (a: Cell, b: Cell): number => Math.abs(b.x - a.x) + Math.abs(b.y - a.y),
  diagonal(a: Cell, b: Cell): number {
    const [dx, dy] = [Math.abs(b.x - a.x), Math.abs(b.y - a.y)];
    return dx + dy + (Math.SQRT2 - 2) * Math.min(dx, dy);
  },
} satisfies Record<string, Heuristic>;

export interface SearchOptions {
  heuristic?: Heuristic;
  /** Leads as near as possible to what can't be reached. */
  closest?: boolean;
  /** How many cells a step looks at. */
  maxIterationTimesInStep?: number;
}

/** How many steps it took, and the cells from the one after the start to the end; none if there is no way. */
type Found = (searchFrames: number, path: GridNode[]) => void;

/**
 * Looks for the cheapest way over a map, a few cells with each step:
 *
 *     const search = new AsyncAStar(graph, (_frames, path) => walk(path));
 *     search.search(graph.grid[1][1], graph.grid[9][4]);
 *     …
 *     search.step();   // once a frame, while it returns true
 */
export class AsyncAStar {
  isSearching = false;
  searchFrames = 0;
  private readonly open = new BinaryHeap<GridNode>(({ f }) => f);
  private readonly heuristic: Heuristic;
  private readonly closest: boolean;
  private readonly maxIterationTimesInStep: number;
  private end: GridNode | null = null;
  private closestNode: GridNode | null = null;

  constructor(
    private readonly graph: Graph,
    private readonly found: Found,
    { heuristic, closest = false, maxIterationTimesInStep = 30 }: SearchOptions = {},
  ) {
    this.heuristic = heuristic ?? (graph.isDiagonal ? Heuristics.diagonal : Heuristics.manhattan);
    this.closest = closest;
    this.maxIterationTimesInStep = maxIterationTimesInStep;
  }

  search(start: GridNode, end: GridNode): void {
    this.graph.cleanDirty();
    this.open.clean();
    this.end = end;
    this.closestNode = start;
    start.h = this.heuristic(start, end);
    this.graph.markDirty(start);
    this.open.push(start);
    this.isSearching = true;
    this.searchFrames = 0;
  }

  /** Whether the search goes on. */
  step(): boolean {
    if (!this.isSearching) return false;
    const result = this.expand();
    if (result === undefined) return true;
    this.isSearching = false;
    this.found(this.searchFrames, pathTo(result));
    return false;
  }

  /** Looks no further than one step does: what lies beyond is only come nearer to. */
  search2(start: GridNode, end: GridNode): GridNode[] {
    this.search(start, end);
    const result = this.expand();
    this.isSearching = false;
    return pathTo(result === undefined ? this.open.pop() : result);
  }

  /** The cell to go to, null if there is none, or nothing as long as that is open. */
  private expand(): GridNode | null | undefined {
    this.searchFrames++;
    for (let left = this.maxIterationTimesInStep; left > 0 && this.open.size > 0; left--) {
      const node = this.open.pop()!;
      if (node === this.end) return node;
      node.closed = true;
      for (const neighbor of this.graph.neighbors(node)) {
        if (!neighbor.closed && !neighbor.isWall()) this.visit(neighbor, node);
      }
    }
    if (this.open.size > 0) return undefined;
    return this.closest ? this.closestNode : null;
  }

  private visit(node: GridNode, from: GridNode): void {
    const g = from.g + node.getCost(from);
    const { visited } = node;
    if (visited && g >= node.g) return;
    node.visited = true;
    node.parent = from;
    node.h ||= this.heuristic(node, this.end!);
    node.g = g;
    node.f = g + node.h;
    this.graph.markDirty(node);
    const best = this.closestNode!;
    if (node.h < best.h || (node.h === best.h && node.g < best.g)) this.closestNode = node;
    if (visited) this.open.rescoreElement(node);
    else this.open.push(node);
  }
}

function pathTo(end: GridNode | null | undefined): GridNode[] {
  const path: GridNode[] = [];
  for (let node = end; node?.parent; node = node.parent) path.unshift(node);
  return path;
}
