import type { Node } from './node';

/**
 * Keeps nodes that are not needed now for the next time.
 *
 *     const number = pool.get() ?? prefab.instantiate();
 *     …
 *     pool.put(number);
 */
export class NodePool {
  private nodes: Node[] = [];

  get size(): number {
    return this.nodes.length;
  }

  /** The one that was put in last; null if there is none. */
  get(): Node | null {
    return this.nodes.pop() ?? null;
  }

  /** Takes the node out of the scene. */
  put(node: Node): void {
    if (!node.isValid || this.nodes.includes(node)) return;
    node.detach();
    this.nodes.push(node);
  }

  clear(): void {
    for (const node of this.nodes) node.destroy();
    this.nodes = [];
  }
}
