/*
 * Shows one decoration of the adventure's map: the data it is given set its place and name the
 * skeleton to load.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $adventureMapSpine: adventureMapSpine;
  }
}

interface Decoration {
  spineName: string;
  position: readonly [x: number, y: number];
}

/** Something on the adventure's map that moves without an end. */
@component('adventureMapSpine')
export class adventureMapSpine extends DizaView<Decoration> {
  protected show({ spineName, position: [x, y] }: Decoration): void {
    const { $Skeleton } = this.$ui._spine;
    this.node.setPosition(x, y, 0);
    Invoke.Loader.loadSpineSkeleton(`$bundleRes/public/adventureMap/mapSpine/${spineName}`, $Skeleton);
    // Asked for right after the load begins, without waiting for it to finish.
    $Skeleton.setAnimation(0, 'run', true);
  }
}
