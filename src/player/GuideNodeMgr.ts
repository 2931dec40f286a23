import { type Node, NodeEvent } from '@/engine';

/**
 * The tutorial's targets that are no bound nodes of a screen, by the keys of `GuideNodeEnum`:
 *
 *     GuideNodeMgr.addGuideNodeMap(`embattlePos${slot}`, marker);
 */
export class GuideNodeMgr {
  private static readonly guideNodeMap = new Map<string, Node>();

  /** The last node of a key counts. Cells register theirs at each drawing. */
  static addGuideNodeMap(key: string, node: Node): void {
    const map = GuideNodeMgr.guideNodeMap;
    if (map.get(key) === node) return;
    map.set(key, node);
    // Lists make their new cells before the old ones go.
    node.once(NodeEvent.Destroyed, () => map.get(key) === node && map.delete(key));
  }

  static getGuideNode(key: string): Node | null {
    const node = GuideNodeMgr.guideNodeMap.get(key);
    if (node?.isValid) return node;
    GuideNodeMgr.guideNodeMap.delete(key);
    return null;
  }
}
