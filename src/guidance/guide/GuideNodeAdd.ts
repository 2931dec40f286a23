import { Component, component, type Node } from '@/engine';
import { GuideNodeMgr } from '@/player/GuideNodeMgr';

/**
 * Registers nodes of a prefab as targets of the tutorial, each under the key at the same place:
 *
 *     {part(GuideNodeAdd, { keys: [GuideNodeEnum.carrierCfgActiveSkill0], nodes: [ref('_btn_active')] })}
 */
@component('GuideNodeAdd')
export class GuideNodeAdd extends Component {
  static readonly once = true;
  static readonly settings = ['keys', 'nodes'];

  keys: readonly string[] = [];
  nodes: readonly (Node | null)[] = [];

  start(): void {
    for (const [i, node] of this.nodes.entries()) {
      const key = this.keys[i];
      if (key && node?.isValid) GuideNodeMgr.addGuideNodeMap(key, node);
    }
  }
}
