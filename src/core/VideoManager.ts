import { LoaderManager } from '@/core/loader/LoaderManager';
import type { VideoData } from '@/ui/overlays/videoPrefab';

type Callback = () => void;

/** Shows full-screen videos. They are switched off: callers go on as if the player had watched them. */
export class VideoManager {
  private static instance: VideoManager | undefined;

  static getInstance(): VideoManager {
    VideoManager.instance ??= new VideoManager();
    return VideoManager.instance;
  }

  isShow(): boolean {
    return false;
  }

  showVideo(name: string, onOpen?: Callback, onEnd?: Callback): void {
    if (!this.isShow()) {
      onOpen?.();
      onEnd?.();
      return;
    }
    LoaderManager.getInstance().loadPrefab('public/prefabs/videoPrefab', 'TopFullScreen', (node) => {
      onOpen?.();
      const data: VideoData = { name, callback: () => onEnd?.() };
      node.$videoPrefab.setData(data);
    });
  }
}
