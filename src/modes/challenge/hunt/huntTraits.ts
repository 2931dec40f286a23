import { component, type NodeData, Prefab } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { HuntTraitRow } from './HuntTraitRow';

declare module '@/engine/core/node' {
  interface Node {
    readonly $huntTraits: huntTraits;
  }
}

/** Traits one below the other; the kit has it as `HuntTraits`. */
@component('huntTraits')
export class huntTraits extends DizaView<readonly unknown[]> {
  static readonly settings = ['pfbRow'];

  /** A line, which is named like its component. */
  pfbRow: NodeData | null = null;

  protected show(traits: readonly unknown[]): void {
    const { node, pfbRow } = this;
    while (node.children.length < traits.length) node.addChild(Prefab.within(pfbRow!).instantiate());
    for (const [i, row] of node.children.entries()) {
      row.active = i < traits.length;
      if (row.active) row.getComponent<HuntTraitRow<unknown>>(pfbRow!.name!)!.setData(traits[i]);
    }
  }
}
