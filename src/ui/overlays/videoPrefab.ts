import { AudioMgr } from '@/core/AudioMgr';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { component, VIDEO_COMPLETED } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $videoPrefab: videoPrefab;
  }
}

export interface VideoData {
  name: string;
  /** Called when the video is over. */
  callback?: () => void;
}

/** Plays one video without music and closes. */
@component('videoPrefab')
export class videoPrefab extends Diza {
  private data: VideoData | null = null;

  setData(data: VideoData): void {
    this.data = data;
  }

  start(): void {
    const { _video } = this.$ui;
    _video.on(VIDEO_COMPLETED, this.complete, this);
    AudioMgr.getInstance().pauseMusic();
    LoaderManager.getInstance().loadVideoClip(
      `video/${this.data?.name}`,
      _video.$VideoPlayer,
      () => _video.$VideoPlayer.play(),
      () => this.complete(),
    );
  }

  private complete(): void {
    AudioMgr.getInstance().resumeMusic(true);
    this.data?.callback?.();
    this.node.destroy();
  }
}
