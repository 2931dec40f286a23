import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $itemIconSpecialPrefab: itemIconSpecialPrefab;
  }
}

/** The animation that runs over the icon of a special item. */
@component('itemIconSpecialPrefab')
export class itemIconSpecialPrefab extends DizaView<string> {
  protected show(animation: string): void {
    this.$ui._spine.$Skeleton.setAnimation(0, animation, true);
  }
}
