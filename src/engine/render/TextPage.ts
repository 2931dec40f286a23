import { ExtensionType, extensions, type GlTexture, Rectangle, Texture, TextureSource } from 'pixi.js';

/** One page takes some hundred labels; they then share draw calls. */
const PAGE_SIZE = 1024;
const SHELF_STEP = 8;

interface Gap {
  x: number;
  width: number;
}

interface Shelf {
  readonly y: number;
  readonly height: number;
  readonly gaps: Gap[];
}

interface Upload {
  readonly canvas: HTMLCanvasElement;
  readonly place: Rectangle;
}

/** A texture that many texts share. Its picture exists in graphics memory alone. */
class TextPage extends TextureSource {
  readonly shelves: Shelf[] = [];
  used = 0;
  pending: Upload | null = null;

  constructor(width: number, height: number) {
    super({ width, height, autoGarbageCollect: false, alphaMode: 'premultiply-alpha-on-upload' });
    this.uploadMethodId = 'text-page';
  }

  /** Room in the lowest shelf that is high enough but not wastefully high. */
  find(width: number, height: number): Rectangle | null {
    const step = Math.ceil(height / SHELF_STEP) * SHELF_STEP;
    let bottom = 0;
    for (const shelf of this.shelves) {
      bottom = shelf.y + shelf.height;
      if (shelf.height < step || shelf.height > step * 1.5) continue;
      const gap = shelf.gaps.find((one) => one.width >= width);
      if (gap) return this.takeFrom(shelf, gap, width, height);
    }
    if (bottom + step > this.pixelHeight) return null;
    const shelf: Shelf = { y: bottom, height: step, gaps: [{ x: 0, width: this.pixelWidth }] };
    this.shelves.push(shelf);
    return this.takeFrom(shelf, shelf.gaps[0], width, height);
  }

  free({ x, y, width }: Rectangle): void {
    this.used--;
    const shelf = this.shelves.find((one) => one.y === y)!;
    const next = shelf.gaps.findIndex((gap) => gap.x > x);
    const at = next < 0 ? shelf.gaps.length : next;
    shelf.gaps.splice(at, 0, { x, width });
    for (let i = Math.min(at + 1, shelf.gaps.length - 1); i > 0 && i >= at; i--) {
      const before = shelf.gaps[i - 1];
      if (before.x + before.width !== shelf.gaps[i].x) continue;
      before.width += shelf.gaps[i].width;
      shelf.gaps.splice(i, 1);
    }
    while (this.shelves.at(-1)?.gaps[0]?.width === this.pixelWidth) this.shelves.pop();
  }

  private takeFrom(shelf: Shelf, gap: Gap, width: number, height: number): Rectangle {
    const place = new Rectangle(gap.x, shelf.y, width, height);
    gap.x += width;
    gap.width -= width;
    if (gap.width === 0) shelf.gaps.splice(shelf.gaps.indexOf(gap), 1);
    this.used++;
    return place;
  }
}

const uploader = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'text-page' },
  id: 'text-page',
  upload(page: TextPage, { target, internalFormat, format, type }: GlTexture, gl: WebGL2RenderingContext) {
    if (!page.pending) {
      const { pixelWidth, pixelHeight } = page;
      gl.texImage2D(target, 0, internalFormat, pixelWidth, pixelHeight, 0, format, type, null);
      return;
    }
    const { canvas, place } = page.pending;
    gl.texSubImage2D(target, 0, place.x, place.y, place.width, place.height, format, type, canvas);
  },
};
extensions.add(uploader);

/** Where a text's picture lies. */
export interface TextPlace {
  /** Shows the picture without its outermost pixels: smooth scaling would mix them with those of the neighbours. */
  readonly texture: Texture;
  readonly place: Rectangle;
  readonly page: TextPage;
}

/** Keeps the pictures of texts together on few textures; a large one gets a texture of its own. */
export class TextPages {
  private pages: TextPage[] = [];
  /** Those of one text each. */
  private readonly large = new Set<TextPage>();

  /** `lost` hears of pages that are gone. */
  constructor(private readonly lost: () => void) {}

  /** Copies the upper left part of the canvas. `init` makes the page exist for the graphics processor. */
  store(canvas: HTMLCanvasElement, width: number, height: number, init: (page: TextureSource) => void): TextPlace {
    const { page, place } = this.room(width, height);
    init(page);
    page.pending = { canvas, place };
    page.emit('update', page);
    page.pending = null;
    return { texture: new Texture({ source: page, frame: place.clone().pad(-1) }), place, page };
  }

  free({ texture, place, page }: TextPlace): void {
    page.free(place);
    texture.destroy();
    // One empty page stays, for the next screen.
    if (page.used > 0 || (this.pages.length === 1 && this.pages[0] === page)) return;
    this.pages = this.pages.filter((one) => one !== page);
    this.large.delete(page);
    page.destroy();
    this.lost();
  }

  /** Every text will be drawn anew: other pixels, another font, or the graphics memory was lost. */
  forget(): void {
    for (const page of [...this.pages, ...this.large]) page.destroy();
    this.pages = [];
    this.large.clear();
    this.lost();
  }

  private room(width: number, height: number): { page: TextPage; place: Rectangle } {
    const isLarge = width > PAGE_SIZE / 2 || height > PAGE_SIZE / 4;
    if (!isLarge) {
      for (const page of this.pages) {
        const place = page.find(width, height);
        if (place) return { page, place };
      }
    }
    const page = isLarge
      ? new TextPage(width, Math.ceil(height / SHELF_STEP) * SHELF_STEP)
      : new TextPage(PAGE_SIZE, PAGE_SIZE);
    if (isLarge) this.large.add(page);
    else this.pages.push(page);
    return { page, place: page.find(width, height)! };
  }
}
