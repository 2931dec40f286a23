import { musicType } from '@/core/SoundsType';
import { component, type Node } from '@/engine';
import { VideoResult } from './VideoResult';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndWinVideo: battleEndWinVideo;
  }
}

/** After a video of a battle that the side in view has won. */
@component('battleEndWinVideo')
export class battleEndWinVideo extends VideoResult {
  protected readonly sound = musicType.battle_victiory;

  protected get badge(): Node {
    return this.$ui._imgMVP;
  }
}
