import type { VideoScreen } from '../video';
import { layOver } from './overlay';

/** Plays videos in an element over the canvas. */
export const webVideo =
  (canvas: HTMLCanvasElement): VideoScreen =>
  ({ node }, address, onEnd) => {
    const element = document.createElement('video');
    element.src = address;
    element.playsInline = true;
    element.style.pointerEvents = 'none';
    const place = () => void layOver(canvas, element, node);
    place();
    window.addEventListener('resize', place);
    element.addEventListener('ended', onEnd);
    element.addEventListener('error', onEnd);
    document.body.append(element);
    // Browsers refuse sound before the first touch.
    element.play().catch(onEnd);
    return () => {
      window.removeEventListener('resize', place);
      element.remove();
      element.src = '';
    };
  };
