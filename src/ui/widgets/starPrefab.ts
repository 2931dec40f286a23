/*
 * Loads the picture at a given path into the star's icon.
 */
import { LoaderManager } from '@/core/loader/LoaderManager';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $starPrefab: starPrefab;
  }
}

/** One star, with the picture that its screen chooses. */
@component('starPrefab')
export class starPrefab extends DizaView<string> {
  setImgPath(path: string): void {
    this.setData(path);
  }

  protected show(path: string): void {
    // An empty path loads nothing, so the icon keeps the picture it has.
    if (path) LoaderManager.getInstance().loadSpriteFrame(path, this.$ui._icon.$Sprite);
  }
}
