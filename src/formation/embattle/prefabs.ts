import { type Node, type NodeData, Prefab } from '@/engine';

/** A row or figure that is written out in place in the prefab of its screen. */
export type InPlace = Prefab | NodeData | null;

/** Makes one below `parent`, drawn over those of a lower order; it gets its data before it comes to life. */
export function make(prefab: Prefab, parent: Node, order: number, give: (node: Node) => void): Node {
  const node = prefab.instantiate();
  give(node);
  parent.addChild(node);
  node.zIndex = order;
  return node;
}

export const asPrefab = (given: NonNullable<InPlace>): Prefab =>
  given instanceof Prefab ? given : Prefab.within(given);
