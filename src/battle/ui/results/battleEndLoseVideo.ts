import { musicType } from '@/core/SoundsType';
import { component, type Node } from '@/engine';
import { VideoResult } from './VideoResult';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndLoseVideo: battleEndLoseVideo;
  }
}

/** After a video of a battle that the side in view has lost. */
@component('battleEndLoseVideo')
export class battleEndLoseVideo extends VideoResult {
  protected readonly sound = musicType.battle_defeat;

  protected get badge(): Node {
    return this.$ui._imgSvp;
  }
}
