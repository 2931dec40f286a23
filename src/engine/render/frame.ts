// Pages that allow no eval are drawn as well.
import 'pixi.js/unsafe-eval';
import {
  extensions,
  FilterPipe,
  FilterSystem,
  WebGLRenderer as FlatRenderer,
  GraphicsContextSystem,
  GraphicsPipe,
  MeshPipe,
} from 'pixi.js';
import { WebGLRenderer as SpaceRenderer } from 'three';
import { engine } from '../core/engine';
import { view } from '../core/view';
import { Text } from '../ui/Text';
import { forgetWidths } from '../ui/text/ruler';
import { NodeViews } from './NodeViews';
import './paintDrawing';
import './paintSkeleton';
import './paintSprite';
import { textImages } from './paintText';
import { Space3D } from './space/Space3D';
import { measureOnCanvas } from './textCanvas';
import { sharpen, uploadArrived } from './textures';

// Only what the layout draws with: the library's own input and page elements stay out.
extensions.add(FilterPipe, FilterSystem, GraphicsContextSystem, GraphicsPipe, MeshPipe);

const ANY = /^/;
/** Seconds until it is looked which drawings are shown larger than they are: most things come with a movement. */
const SETTLED = 0.3;

/** Draws the running scene onto a canvas: 3D below, the 2D layout, 3D above. A scene that stands still isn't drawn. */
export class Frame {
  readonly space: SpaceRenderer;
  /** How often a picture was drawn. */
  drawn = 0;
  /** Pixels for one unit of the layout. */
  density = 1;
  private readonly flat = new FlatRenderer();
  private readonly views: NodeViews;
  private readonly world: Space3D;
  private isStale = true;
  /** When the sizes are looked at next. */
  private sharpening = Number.POSITIVE_INFINITY;

  private constructor(canvas: HTMLCanvasElement) {
    this.space = new SpaceRenderer({ canvas, antialias: true, stencil: true, alpha: false });
    this.space.autoClear = false;
    this.world = new Space3D(this.space, this.flat);
    this.views = new NodeViews(this.world);
  }

  static async open(canvas: HTMLCanvasElement): Promise<Frame> {
    const frame = new Frame(canvas);
    const { flat } = frame;
    await flat.init({
      canvas,
      context: frame.space.getContext() as WebGL2RenderingContext,
      width: canvas.width,
      height: canvas.height,
      manageImports: false,
    });
    textImages.init = (source) => flat.texture.initSource(source);
    textImages.lost = () => {
      frame.views.restructure();
      frame.world.restructure();
    };
    measureOnCanvas();
    engine.at('draw', () => frame.draw());
    canvas.addEventListener('webglcontextrestored', () => {
      flat.resetState();
      frame.retouch();
    });
    return frame;
  }

  /** The window has other pixels. */
  resize(width: number, height: number): void {
    this.space.setSize(width, height, false);
    this.flat.resetState();
    this.flat.resize(width, height);
    const density = height / view.height;
    this.views.stage.scale.set(density, -density);
    this.views.stage.position.set(0, height);
    if (density !== this.density) {
      this.density = textImages.scale = density;
      this.retouch();
    }
    this.isStale = true;
  }

  /** Measures and draws texts anew: some letters of the font, or all, have arrived. */
  relayTexts(letters = ANY): void {
    forgetWidths(letters);
    textImages.outdate(letters);
    engine.scene.walk(({ look }) => {
      if (look instanceof Text && letters.test(look.string)) look.outdate();
    });
  }

  private retouch(): void {
    textImages.forget();
    this.views.repaint();
    this.world.repaint();
    this.isStale = true;
  }

  private draw(): void {
    if (engine.time > this.sharpening) {
      this.sharpening = Number.POSITIVE_INFINITY;
      sharpen(this.views.stage, this.density);
    }
    if (uploadArrived()) this.isStale = true;
    const isChanged = this.views.refresh();
    if (!isChanged && !this.world.isStale && !this.isStale) return;
    if (this.views.isLayoutChanged || this.isStale) {
      this.sharpening = Math.min(this.sharpening, engine.time + SETTLED);
    }
    this.isStale = false;
    this.drawn++;
    this.flat.render(this.views.stage);
  }
}
