import { provideFiles } from '../assets/files';
import { provideSound } from '../audio/sound';
import { engine } from '../core/engine';
import { DESIGN, view } from '../core/view';
import { Frame } from '../render/frame';
import { provideWebPages } from '../ui/WebView';
import { provideVideo } from '../video';
import { followFont } from './font';
import { listenToInput } from './input';
import { loadPicture } from './pictures';
import { webSound } from './sound';
import { isTyping, layTextFieldsOver } from './textInput';
import { webVideo } from './video';
import { webPages } from './webPages';

/** How far the layout grows beyond its design; a window of another shape gets bars at its edges. */
const WIDEST = 1760;
const HIGHEST = 960;
/** More pixels cost time that nobody sees. */
const MOST_PIXELS = 2;
/** After a pause, such as a hidden page, the game goes on where it was. */
const LONGEST_STEP = 0.1;

export interface Page {
  readonly canvas: HTMLCanvasElement;
  readonly frame: Frame;
}

/** Shows the running scene in a canvas that fills the window, and drives the engine's clock. */
export async function openPage(): Promise<Page> {
  provideSound(webSound());
  const canvas = document.createElement('canvas');
  canvas.style.cssText = 'position:fixed;display:block';
  document.body.append(canvas);
  const frame = await Frame.open(canvas);
  provideFiles({ picture: (url, need) => loadPicture(url, Math.min(frame.density, MOST_PIXELS), need) });

  let [knownWidth, knownHeight] = [0, 0];
  const fit = () => {
    const { innerWidth, innerHeight } = window;
    // A keyboard takes its part of the window: the game behind it keeps its size.
    if (isTyping() && innerWidth === knownWidth && innerHeight < knownHeight) return;
    [knownWidth, knownHeight] = [innerWidth, innerHeight];
    const ratio = innerWidth / innerHeight;
    const width = Math.round(Math.min(WIDEST, Math.max(DESIGN.width, DESIGN.height * ratio)));
    const height = Math.round(Math.min(HIGHEST, Math.max(DESIGN.height, DESIGN.width / ratio)));
    const scale = Math.min(innerWidth / width, innerHeight / height);
    const pixels = Math.min(devicePixelRatio, MOST_PIXELS);
    const [wide, high] = [width * scale, height * scale];
    Object.assign(canvas.style, {
      left: `${(innerWidth - wide) / 2}px`,
      top: `${(innerHeight - high) / 2}px`,
      width: `${wide}px`,
      height: `${high}px`,
    });
    view.resize(width, height, Math.max(0, cameraInset() - (innerWidth - wide) / 2) / scale);
    frame.resize(Math.round(wide * pixels), Math.round(high * pixels));
  };
  fit();
  window.addEventListener('resize', fit);
  followFont(frame);
  listenToInput(canvas);
  layTextFieldsOver(canvas, fit);
  provideVideo(webVideo(canvas));
  provideWebPages(webPages(canvas));
  runClock();
  return { canvas, frame };
}

/** How far a camera reaches into the page from one of its sides; only styles can tell. */
function cameraInset(): number {
  const probe = document.createElement('div');
  probe.style.width = 'max(env(safe-area-inset-left), env(safe-area-inset-right))';
  document.body.append(probe);
  const { width } = probe.getBoundingClientRect();
  probe.remove();
  return width;
}

/** Browsers call back only while the page is visible. */
function runClock(): void {
  let before = performance.now();
  const tick = (now: number) => {
    requestAnimationFrame(tick);
    const seconds = Math.min(LONGEST_STEP, Math.max(0, (now - before) / 1000));
    before = now;
    engine.step(seconds);
  };
  requestAnimationFrame(tick);
  document.addEventListener('visibilitychange', () => {
    engine.events.emit(document.hidden ? 'hidden' : 'shown');
  });
  window.addEventListener('online', () => engine.events.emit('online'));
}
