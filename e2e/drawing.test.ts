import { afterAll, beforeAll, expect, it } from 'vitest';
import type { Effect, Label, Material, Node, Skeleton, Sprite } from '@/engine';
import type { SkeletonFile } from '@/engine/skeleton/data';
import { type Game, openGame } from './game';

/** A coloured square, 100 × 100 unless it says more; its place counts from the centre of the parent. */
interface Square {
  color?: [r: number, g: number, b: number];
  x?: number;
  y?: number;
  width?: number;
  anchorX?: number;
  angle?: number;
  rotationY?: number;
  opacity?: number;
  masks?: boolean;
  /** The children stand in 3D. */
  isWorld?: boolean;
  children?: Square[];
}
type Place = [x: number, y: number];

let game: Game;
beforeAll(async () => {
  game = await openGame({ query: '&scene=sampleScene', pixels: true });
  await game.sees('Fleet overview');
  await game.page.evaluate(setUp);
});
afterAll(() => game.close());

declare const drawing: { open(squares: Square[]): Node[]; colors(places: Place[]): string[] };

/** Puts `drawing` on the page. */
function setUp(): void {
  const { engine } = globalThis.game;
  const canvas = engine.scene.getChildByName('Canvas')!;
  const white = new OffscreenCanvas(4, 4);
  const context = white.getContext('2d')!;
  context.fillStyle = '#fff';
  context.fillRect(0, 0, 4, 4);
  const frame = { width: 4, height: 4, picture: { width: 4, height: 4, source: white }, texture: null };

  const make = (
    parent: Node,
    { color = [255, 255, 255], masks, isWorld, children = [], ...settings }: Square,
  ): Node => {
    const node = new (parent.constructor as new () => Node)();
    const sprite = node.addComponent<Sprite>('Sprite');
    sprite.spriteFrame = frame as unknown as Sprite['spriteFrame'];
    sprite.color = { r: color[0], g: color[1], b: color[2], a: 255 };
    if (masks) node.addComponent('Mask');
    if (isWorld) node.addComponent('World');
    if (settings.opacity !== undefined) node.addComponent('UIOpacity');
    Object.assign(node, settings);
    for (const child of children) make(node, child);
    parent.addChild(node);
    return node;
  };
  const open = (squares: Square[]) => {
    canvas.destroyAllChildren();
    return squares.map((square) => make(canvas, square));
  };
  const colors = (places: Place[]) => {
    engine.step(0);
    // The picture can be read until the browser shows it.
    const copy = new OffscreenCanvas(1280, 720).getContext('2d')!;
    copy.drawImage(document.querySelector('canvas')!, 0, 0);
    return places.map(([x, y]) => [...copy.getImageData(640 + x, 360 - y, 1, 1).data.slice(0, 3)].join());
  };
  Object.assign(globalThis, { drawing: { open, colors } });
}

const red: Square['color'] = [255, 0, 0];
const blue: Square['color'] = [0, 0, 255];

const cases: [what: string, square: Square, expected: [Place, string][]][] = [
  [
    'y up, from the anchor, turned counter-clockwise',
    { color: red, x: 100, y: 50, anchorX: 0, width: 200, angle: 90 },
    [
      [[100, 200], '255,0,0'],
      [[100, 0], '0,0,0'],
    ],
  ],
  [
    'a colour for itself, an opacity for the children too',
    { color: red, opacity: 51, children: [{ x: 100, color: blue }] },
    [
      [[0, 0], '51,0,0'],
      [[100, 0], '0,0,51'],
    ],
  ],
  [
    'what a mask leaves of the children',
    { color: red, masks: true, children: [{ x: 60, color: blue }] },
    [
      [[-20, 0], '255,0,0'],
      [[40, 0], '0,0,255'],
      [[60, 0], '0,0,0'],
    ],
  ],
  [
    'pictures in 3D over that of their world, in the order of the tree',
    {
      color: red,
      x: 100,
      isWorld: true,
      children: [
        { x: 60, color: blue },
        { x: 90, color: [0, 255, 0], opacity: 51 },
      ],
    },
    [
      [[70, 0], '255,0,0'],
      [[120, 0], '0,0,255'],
      [[180, 0], '0,51,204'],
      [[230, 0], '0,51,0'],
    ],
  ],
  ['a picture from behind', { color: red, rotationY: 180, anchorX: 0 }, [[[-50, 0], '255,0,0']]],
];

it.each(cases)('draws %s', async (_, square, expected) => {
  const seen = await game.page.evaluate(
    ([one, places]) => {
      drawing.open([one]);
      return drawing.colors(places);
    },
    [square, expected.map(([place]) => place)] as const,
  );
  expect(seen).toEqual(expected.map(([, color]) => color));
});

it('keeps the borders of a sliced picture that is stretched', async () => {
  const colors = await game.page.evaluate(() => {
    const [square] = drawing.open([{ width: 60 }]);
    const source = new OffscreenCanvas(40, 40);
    const context = source.getContext('2d')!;
    context.fillStyle = '#f00';
    context.fillRect(0, 0, 40, 40);
    context.fillStyle = '#00f';
    context.fillRect(10, 10, 20, 20);
    const frame = { width: 40, height: 40, picture: { width: 40, height: 40, source }, texture: null };
    Object.assign(square.getComponent<Sprite>('Sprite')!, { spriteFrame: frame, type: 'sliced', border: 10 });
    drawing.colors([]);
    square.width = 400;
    return drawing.colors([-195, -150, 150, 195].map((x) => [x, 0]));
  });
  expect(colors).toEqual(['255,0,0', '0,0,255', '0,0,255', '255,0,0']);
});

it('repeats a picture to its end, also where a sliced one was', async () => {
  const colors = await game.page.evaluate(() => {
    // A picture of 4 × 4, nine times.
    const [square] = drawing.open([{ width: 36 }]);
    square.height = 4;
    const sprite = square.getComponent<Sprite>('Sprite')!;
    Object.assign(sprite, { type: 'sliced', border: 1 });
    drawing.colors([]);
    sprite.type = 'tiled';
    return drawing.colors([...Array(9).keys()].map((i) => [4 * i - 16, 0]));
  });
  expect(colors).toEqual(Array(9).fill('255,255,255'));
});

it('shows more of the children when their mask grows', async () => {
  const colors = await game.page.evaluate(() => {
    const [mask] = drawing.open([{ masks: true, children: [{ width: 400, color: [0, 0, 255] }] }]);
    const look = () => drawing.colors([40, 90].map((x) => [x, 0]));
    const before = look();
    mask.width = 200;
    return [before, look()];
  });
  expect(colors).toEqual([
    ['0,0,255', '0,0,0'],
    ['0,0,255', '0,0,255'],
  ]);
});

it('draws equal words each with its own outline', async () => {
  const outlines = await game.page.evaluate(() => {
    const hues = [
      { r: 255, g: 0, b: 0, a: 255 },
      { r: 0, g: 0, b: 255, a: 255 },
    ];
    const texts = drawing.open([{ x: -200 }, { x: 200 }]);
    for (const [i, text] of texts.entries()) {
      text.look!.destroy();
      Object.assign(text.addComponent('Label'), { fontSize: 80, string: '口', horizontalAlign: 'center' });
      Object.assign(text.addComponent('LabelOutline'), { color: hues[i], width: 6 });
    }
    const across = [...Array(50).keys()].map((i) => 2 * i - 50);
    return [-200, 200].map((middle) => {
      const seen = new Set(drawing.colors(across.map((x) => [middle + x, 0])));
      return ['255,0,0', '0,0,255'].filter((hue) => seen.has(hue));
    });
  });
  expect(outlines).toEqual([['255,0,0'], ['0,0,255']]);
});

it('draws texts higher than a texture can be, and all others after them', async () => {
  const colors = await game.page.evaluate(() => {
    const write = (x: number, string: string): Node => {
      const [text] = drawing.open([{ x }]);
      text.look!.destroy();
      Object.assign(text.addComponent('Label'), { fontSize: 80, lineHeight: 80, string, horizontalAlign: 'center' });
      return text;
    };
    const seen = (x: number) => new Set(drawing.colors([...Array(40).keys()].map((i) => [x, 4 * i - 80]))).size > 1;
    const high = write(0, '口\n'.repeat(3000));
    const middle = 1500 * 80;
    // Its begin, the edge of its first part, and one further down.
    const parts = [0, 2000, 9000].map((down) => {
      high.y = down - middle;
      return seen(0);
    });
    write(200, '口');
    return [...parts, seen(200)];
  });
  expect(colors).toEqual([true, true, true, true]);
});

it('draws the pictures of a figure in their colours, in the layout and in 3D', async () => {
  const colors = await game.page.evaluate(async () => {
    const figures = drawing
      .open([-200, 200].map((x) => ({ x, color: [0, 0, 0], isWorld: x > 0, children: [{}] })))
      .map(({ children: [node] }) => {
        node.look!.destroy();
        return node.addComponent<Skeleton>('Skeleton');
      });
    const [{ constructor: SkeletonData }] = await Promise.all(
      figures.map(async (figure) => {
        figure.path = 'spine/uiSpine/capsuleMachine';
        while (!figure.skeletonData) await new Promise((done) => setTimeout(done, 20));
        return figure.skeletonData;
      }),
    );
    // Half of it white, half blue.
    const source = new OffscreenCanvas(8, 4);
    const context = source.getContext('2d')!;
    context.fillStyle = '#fff';
    context.fillRect(0, 0, 4, 4);
    context.fillStyle = '#00f';
    context.fillRect(4, 0, 4, 4);
    const size = { width: 40, height: 40 };
    const file: SkeletonFile = {
      image: '',
      regions: { white: [0, 0, 4, 4], blue: [4, 0, 4, 4] },
      attachments: {
        white: size,
        blue: { ...size, x: 40 },
        light: { ...size, region: 'white', x: 40 },
        far: { ...size, region: 'white', x: 80 },
      },
      bones: [{ name: 'root' }],
      slots: [
        { name: 'tinted', bone: 'root', attachment: 'white', color: '#ff0000' },
        { name: 'plain', bone: 'root', attachment: 'blue' },
        { name: 'glowing', bone: 'root', attachment: 'light', color: '#006600', blend: 'add' },
        { name: 'empty', bone: 'root' },
      ],
      animations: {},
    };
    const data = Reflect.construct(SkeletonData, [file, '', { width: 8, height: 4, source }]);
    for (const figure of figures) figure.skeletonData = data;
    const places = [-200, 200].flatMap((x) => [0, 40, 80].map((aside): Place => [x + aside, 0]));
    const before = drawing.colors(places);
    for (const figure of figures) {
      figure.findSlot('empty')!.attachment = data.findAttachment('far');
      figure.findSlot('tinted')!.attachment = null;
    }
    return [before, drawing.colors(places)];
  });
  const before = ['255,0,0', '0,102,255', '0,0,0'];
  const after = ['0,0,0', '0,102,255', '255,255,255'];
  expect(colors).toEqual([
    [...before, ...before],
    [...after, ...after],
  ]);
});

it('follows a node and its parent that move at once, and draws nothing while they rest or are hidden', async () => {
  const result = await game.page.evaluate(() => {
    const [parent] = drawing.open([{ color: [255, 0, 0], children: [{ x: 200, color: [0, 0, 255] }] }]);
    drawing.colors([]);
    parent.children[0].x = 100;
    parent.y = 200;
    const seen = drawing.colors([
      [100, 200],
      [200, 200],
      [100, 0],
    ]);
    parent.children[0].x = 200;
    seen.push(...drawing.colors([[200, 200]]));
    const gl = document.querySelector('canvas')!.getContext('webgl2')!;
    let draws = 0;
    const { drawElements } = gl;
    gl.drawElements = (...given) => {
      draws++;
      drawElements.apply(gl, given);
    };
    for (let frame = 0; frame < 5; frame++) globalThis.game.engine.step(0.02);
    const still = draws;
    parent.x = 1;
    globalThis.game.engine.step(0.02);
    const moving = draws;

    parent.addComponent('UIOpacity');
    parent.opacity = 0;
    globalThis.game.engine.step(0.02);
    for (let x = 0; x < 5; x++) {
      parent.children[0].x = x;
      globalThis.game.engine.step(0.02);
    }
    const hidden = draws - moving;
    parent.opacity = 255;
    seen.push(...drawing.colors([[0, 200]]));
    return { seen, still, moving, hidden };
  });
  const seen = ['0,0,255', '0,0,0', '0,0,0', '0,0,255', '0,0,255'];
  expect(result).toEqual({ seen, still: 0, moving: 1, hidden: 0 });
});

it('keeps the picture of models that stand still until one of them moves', async () => {
  const look = (): Promise<string> =>
    game.page.evaluate(() => {
      const [, square] = globalThis.game.engine.scene.getChildByName('Canvas')!.children;
      for (let frame = 0; frame < 20; frame++) {
        square.x = 300 + frame;
        globalThis.game.engine.step(0.02);
      }
      square.x = 0;
      return [...new Set(drawing.colors([0, 1, 2, 3, 4, 5].map((i) => [0, i * 50])))].join(' ');
    });
  await game.page.evaluate(() => {
    const [square] = drawing.open([{ width: 20, y: -300 }]);
    const add = (parent: Node, kind: string, settings: object = {}): Node => {
      const node = new (parent.constructor as new () => Node)();
      Object.assign(node.addComponent(kind), settings);
      parent.addChild(node);
      return node;
    };
    const world = add(square.parent!, 'World');
    world.siblingIndex = 0;
    add(world, 'Camera', { fov: 40 }).z = 5;
    add(world, 'Model', { path: '$bundleHero3d/prefabsHero3d/23401' });
  });
  await expect.poll(look).not.toBe('0,0,0');
  const still = await look();
  expect(await look()).toBe(still);
  const move = (x: number) =>
    game.page.evaluate((x) => {
      globalThis.game.engine.scene.getChildByName('Canvas')!.children[0].children[1].x = x;
    }, x);
  await move(100);
  expect(await look()).toBe('0,0,0');
  await move(0);
  expect(await look()).toBe(still);
});

it.each(['the layout', 'a 3D world'])(
  'draws on in %s when texts have left a texture that draw calls know',
  async (where) => {
    const seen = await game.page.evaluate((isWorld) => {
      const [place] = drawing.open([{ isWorld }]);
      const [wide, ...others] = Array.from({ length: 41 }, () => {
        const node = new (place.constructor as new () => Node)();
        place.addChild(node);
        return node.addComponent<Label>('Label');
      });
      const write = (round: number) => {
        for (const [i, label] of others.entries()) label.string = `${round}/${i}`;
        return drawing.colors([[40, 40]]);
      };
      wide.string = 'So wide a text has a texture of its own. '.repeat(3);
      write(0);
      wide.string = 'short';
      // More than are kept for their return.
      for (let round = 1; round < 9; round++) write(round);
      return write(9);
    }, where === 'a 3D world');
    expect(seen).toEqual(['255,255,255']);
  },
);

it('shows pictures again after the graphics processor has lost them', async () => {
  const colors = await game.page.evaluate(async () => {
    const [square] = drawing.open([{ color: [255, 0, 0] }]);
    const sprite = square.getComponent<Sprite>('Sprite')!;
    await new Promise<void>((shown) => globalThis.game.Invoke.Loader.loadSpriteFrame('kit/white', sprite, shown));
    const look = () => {
      // Only what is drawn anew can be read.
      square.x = 1 - square.x;
      return drawing.colors([[0, 0]])[0];
    };
    const before = look();
    const canvas = document.querySelector('canvas')!;
    const memory = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    const happens = (event: string) => new Promise((done) => canvas.addEventListener(event, done, { once: true }));
    const [lost, restored] = [happens('webglcontextlost'), happens('webglcontextrestored')];
    memory.loseContext();
    await lost;
    await new Promise((done) => setTimeout(done, 100));
    memory.restoreContext();
    await restored;
    for (let left = 100; left > 0 && look() !== before; left--) await new Promise((done) => setTimeout(done, 50));
    return [before, look()];
  });
  expect(colors).toEqual(['255,0,0', '255,0,0']);
});

declare const made: Record<'Texture' | 'Buffer' | 'Program', number>;
declare const plain: Effect;

/** Puts `made` on the page, which counts what exists for the graphics processor, and the effect `plain`. */
function countMade(): void {
  const context = WebGL2RenderingContext.prototype as unknown as Record<string, (...given: unknown[]) => unknown>;
  const counts = { Texture: 0, Buffer: 0, Program: 0 };
  for (const kind of Object.keys(counts) as (keyof typeof counts)[]) {
    for (const [verb, step] of [['create', 1] as const, ['delete', -1] as const]) {
      const call = context[verb + kind];
      context[verb + kind] = function (...given) {
        counts[kind] += step;
        return call.apply(this, given);
      };
    }
  }
  const effect = { name: 'plain', source: 'vec4 paint(vec2 uv) { return picture(uv); }', properties: {} };
  Object.assign(globalThis, { made: counts, plain: effect });
}

/** Shows a long text and a picture whose material changes, and drops them again. */
function showAndDrop(): typeof made {
  const [text, picture] = drawing.open([{}, { width: 50 }]);
  text.getComponent('Sprite')!.destroy();
  Object.assign(text.addComponent('Label'), { fontSize: 60, string: 'As long as a page of its own needs it to be' });
  for (let turn = 0; turn < 3; turn++) {
    picture.look!.material = { effect: plain, values: {} } as unknown as Material;
    drawing.colors([]);
  }
  drawing.open([]);
  drawing.colors([]);
  return { ...made };
}

it('gives back what texts and materials took, also when the window has changed', async () => {
  await game.page.evaluate(countMade);
  const resize = (width: number, height: number) => game.page.setViewportSize({ width, height });
  const round = async () => {
    await resize(640, 360);
    await game.page.evaluate(showAndDrop);
    await resize(1280, 720);
    return game.page.evaluate(showAndDrop);
  };
  const before = await round();
  await round();
  expect(await round()).toEqual(before);
});
