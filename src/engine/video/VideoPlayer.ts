import { Component } from '../core/component';
import { component } from '../core/registry';
import { showVideo } from './screen';
import type { VideoClip } from './VideoClip';

declare module '../core/node' {
  interface Node {
    readonly $VideoPlayer: VideoPlayer;
  }
}

/** Told on the player's node when a video has ended, also one that can't be played. */
export const VIDEO_COMPLETED = 'video-completed';

/**
 * Shows a video over its node.
 *
 *     player.clip = clip;
 *     player.node.once(VIDEO_COMPLETED, () => goOn());
 *     player.play();
 */
@component('VideoPlayer')
export class VideoPlayer extends Component {
  static readonly settings = ['clip'];

  clip: VideoClip | null = null;
  private end: (() => void) | null = null;

  /** From the beginning. */
  play(): void {
    this.stop();
    if (!this.clip || !this.isValid) return;
    const end = showVideo(this, this.clip.address, () => {
      if (this.end !== end) return;
      this.stop();
      this.node.emit(VIDEO_COMPLETED);
    });
    this.end = end;
  }

  stop(): void {
    const { end } = this;
    this.end = null;
    end?.();
  }

  onDisable(): void {
    this.stop();
  }
}
