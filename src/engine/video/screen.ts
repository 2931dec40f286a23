import type { VideoPlayer } from './VideoPlayer';

/** How this platform shows videos: over the player's node, until they end or the returned call stops them. */
export type VideoScreen = (player: VideoPlayer, address: string, onEnd: () => void) => () => void;

/** Where nothing can be shown, videos end at once, so that nobody waits for them. */
export let showVideo: VideoScreen = (_player, _address, onEnd) => {
  queueMicrotask(onEnd);
  return () => {};
};

export function provideVideo(own: VideoScreen): void {
  showVideo = own;
}
