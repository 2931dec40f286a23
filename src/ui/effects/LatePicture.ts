import { LoaderManager } from '@/core/loader/LoaderManager';
import { Component, component } from '@/engine';

declare module '@/engine/core/node' {
  interface Node {
    readonly $LatePicture: LatePicture;
  }
}

/**
 * Gives the sprite beside it a picture that is fetched only once it is seen: for those of many that stay hidden.
 *
 *     <Sprite /> {part(LatePicture, { path: 'mainScene/img/activity/entry/qixi' })}
 */
@component('LatePicture')
export class LatePicture extends Component {
  static readonly once = true;
  static readonly settings = ['path'];

  private _path = '';

  get path(): string {
    return this._path;
  }
  set path(path: string) {
    this._path = path;
    if (this.isRunning) this.onEnable();
  }

  onEnable(): void {
    if (this._path) LoaderManager.getInstance().loadSpriteFrame(this._path, this.node.$Sprite);
  }
}
