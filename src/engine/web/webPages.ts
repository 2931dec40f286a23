import type { WebPages } from '../ui/WebView';
import { keepOver } from './overlay';

/** Shows other pages in frames over the canvas. */
export const webPages =
  (canvas: HTMLCanvasElement): WebPages =>
  (view) => {
    const frame = document.createElement('iframe');
    frame.src = view.url;
    frame.allow = 'payment';
    Object.assign(frame.style, { border: 'none', background: 'white' });
    return keepOver(canvas, frame, view);
  };
