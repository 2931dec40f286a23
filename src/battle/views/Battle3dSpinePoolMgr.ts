import { type Node, NodePool, type Prefab } from '@/engine';

declare module '@/engine/core/node' {
  interface Node {
    /** Of the skeleton by which a pool keeps the node. */
    __pool_path?: string;
  }
}

/** Keeps the nodes of effects for the next time, by the paths of their skeletons. */
export class Battle3dSpinePoolMgr {
  /** Held for as long as there are pools; `clear` lets go of it. */
  static pfbBattle3dSpine: Prefab | null = null;
  static readonly spineNodePoolMap: Record<string, NodePool> = {};

  static createFromBattle3dSpinePool(path: string, prefab: Prefab, parent?: Node | null): Node {
    const { spineNodePoolMap: pools } = Battle3dSpinePoolMgr;
    pools[path] ??= new NodePool();
    const node = pools[path].get() ?? prefab.instantiate();
    node.__pool_path = path;
    node.setPosition(0, 0, 0);
    node.opacity = 255;
    node.setScale(1, 1, 1);
    parent?.addChild(node);
    return node;
  }

  /** One that comes from no pool is destroyed. */
  static putBattle3dSpinePool(node: Node | null | undefined): void {
    if (!node?.isValid) return;
    const pool = Battle3dSpinePoolMgr.spineNodePoolMap[node.__pool_path ?? ''];
    if (pool) pool.put(node);
    else node.destroy();
  }

  static clear(): void {
    Battle3dSpinePoolMgr.pfbBattle3dSpine?.release();
    Battle3dSpinePoolMgr.pfbBattle3dSpine = null;
    for (const pool of Object.values(Battle3dSpinePoolMgr.spineNodePoolMap)) pool.clear();
  }
}
