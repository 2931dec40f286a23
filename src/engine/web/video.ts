import type { VideoScreen } from '../video';
import { keepOver } from './overlay';

/** Plays videos in an element over the canvas. */
export const webVideo =
  (canvas: HTMLCanvasElement): VideoScreen =>
  (player, address, onEnd) => {
    const element = document.createElement('video');
    element.src = address;
    element.playsInline = true;
    element.style.pointerEvents = 'none';
    element.addEventListener('ended', onEnd);
    element.addEventListener('error', onEnd);
    const remove = keepOver(canvas, element, player);
    // Browsers refuse sound before the first touch.
    element.play().catch(onEnd);
    return () => {
      remove();
      element.src = '';
    };
  };
