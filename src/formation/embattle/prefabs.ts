import { type Node, type NodeData, Prefab } from '@/engine';

/** A row or figure that is written out in place in the prefab of its screen. */
export type InPlace = Prefab | NodeData | null;

/** Makes one below `parent`; it gets its data before it comes to life. */
export function make(prefab: Prefab, parent: Node, give: (node: Node) => void): Node {
  const node = prefab.instantiate();
  give(node);
  parent.addChild(node);
  return node;
}

export const asPrefab = (given: NonNullable<InPlace>): Prefab =>
  given instanceof Prefab ? given : Prefab.within(given);
