/*
 * Compares the processor time of the engine's frames with that of like scenes drawn by bare
 * PixiJS. Loading the module makes eight small bitmaps, wraps them for both sides, opens the
 * engine's page and starts a PixiJS renderer on a second canvas of equal size. Each scene builder
 * replaces the engine's scene, builds a PixiJS stage to match and returns functions that advance a
 * side by one turn. The runs in the default export hand such functions to `compare`, which lets
 * them alternate and returns the ratio of their middle times.
 */
import { Container, Sprite as PixiSprite, Texture, WebGLRenderer } from 'pixi.js';
import { Canvas, engine, instantiate, type Node, type NodeData, part, Sprite, SpriteFrame, vec3, view } from '@/engine';
import { openPage } from '@/engine/web/page';
import { MapDrag } from '@/ui/map/MapDrag';
import { BezierMove } from '@/ui/motion/BezierMove';

const SPRITES = 2000;
const CELLS = 500;
const TURNS = 200;
/** Small sprites: only the processor's time is of interest. */
const SIZE = 8;

async function pictures(): Promise<ImageBitmap[]> {
  const canvas = new OffscreenCanvas(SIZE, SIZE);
  const context = canvas.getContext('2d')!;
  return Promise.all(
    Array.from({ length: 8 }, (_, i) => {
      // createImageBitmap takes the canvas as it is at the call, and each callback finishes its
      // fill and call before the next one starts. So one canvas gives eight pictures, with hues
      // from 0 to 315 in steps of 45.
      context.fillStyle = `hsl(${i * 45} 80% 60%)`;
      context.fillRect(0, 0, SIZE, SIZE);
      return createImageBitmap(canvas);
    }),
  );
}

const images = await pictures();
const frames = images.map((source) => new SpriteFrame({ width: SIZE, height: SIZE, source }));
const textures = images.map((source) => Texture.from(source));

// The clock of the page would run into the measurements.
const requestFrame = window.requestAnimationFrame;
window.requestAnimationFrame = () => 0;
const page = await openPage();
window.requestAnimationFrame = requestFrame;

const bareCanvas = document.createElement('canvas');
const bare = new WebGLRenderer();
await bare.init({
  canvas: bareCanvas,
  width: page.canvas.width,
  height: page.canvas.height,
  antialias: true,
  manageImports: false,
});

const ownGl = page.canvas.getContext('webgl2')!;
/** Waits until the graphics process has drawn, so that its work counts for nobody. */
const drain = (gl: WebGL2RenderingContext) => gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
/**
 * Both contexts are drained after either kind of work, so that nothing still queued by one side
 * runs into the time of the other.
 */
const drainBoth = () => {
  drain(ownGl);
  drain(bare.gl);
};

function timeOf(work: () => void): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/**
 * Sorts the given array in place. For an even count it takes the upper of the middle two: index
 * 100 of 200.
 */
const middle = (times: number[]): number => times.sort((a, b) => a - b)[times.length >> 1];

/** The ratio of the middle times of two kinds of work that take turns. */
function compare(turns: number, own: (turn: number) => void, other: (turn: number) => void): number {
  const times: [number[], number[]] = [[], []];
  // Turns -10 to -1 run and drain like the others but aren't recorded, so that first-time costs
  // such as compiling stay out. 200 turns therefore mean 210 rounds.
  for (let turn = -10; turn < turns; turn++) {
    const [a, b] = [own, other].map((work) => {
      const time = timeOf(() => work(turn));
      drainBoth();
      return time;
    });
    if (turn < 0) continue;
    times[0].push(a);
    times[1].push(b);
  }
  return middle(times[0]) / middle(times[1]);
}

function openScene(children: NodeData[]): Node {
  const scene = (
    <node>
      <node name="Canvas">
        <Canvas />
        {children}
      </node>
    </node>
  ) as NodeData;
  engine.runScene(instantiate(scene));
  return engine.scene.children[0];
}

/**
 * Spreads the sprites over x from -600 to 599 and y from -340 to 339 and shifts them each turn:
 * sprite 2 in turn 10 is at 104 - 600 = -496 and 232 - 340 = -108. In a warm-up turn the remainder
 * can be negative, which puts sprite 0 a little outside.
 */
const placeOf = (i: number, turn: number): [number, number] => [
  ((i * 37 + turn * 3) % 1200) - 600,
  ((i * 91 + turn * 5) % 680) - 340,
];

function movingSprites(): { own(turn: number): void; still(): void; bare(turn: number): void } {
  const sprite = (i: number) => (
    <node width={SIZE} height={SIZE}>
      <Sprite spriteFrame={frames[i % frames.length]} />
    </node>
  );
  const { children } = openScene(Array.from({ length: SPRITES }, (_, i) => sprite(i) as NodeData));
  const stage = new Container();
  for (let i = 0; i < SPRITES; i++) {
    const one = new PixiSprite(textures[i % textures.length]);
    one.anchor.set(0.5);
    stage.addChild(one);
  }
  return {
    own(turn) {
      for (let i = 0; i < SPRITES; i++) children[i].setPosition(...placeOf(i, turn));
      engine.step(1 / 60);
    },
    still: () => engine.step(1 / 60),
    bare(turn) {
      for (let i = 0; i < SPRITES; i++) stage.children[i].position.set(...placeOf(i, turn));
      bare.render(stage);
    },
  };
}

function cells(): { own(): void; bare(): void } {
  const cell = (
    <node width={300} height={80}>
      {Array.from({ length: 9 }, (_, i) => (
        <node x={i * 30} width={SIZE} height={SIZE}>
          <Sprite spriteFrame={frames[i % frames.length]} />
        </node>
      ))}
    </node>
  ) as NodeData;
  const list = openScene([]);
  const stage = new Container();
  return {
    own() {
      for (let i = 0; i < CELLS; i++) {
        const node = instantiate(cell);
        node.y = i;
        list.addChild(node);
      }
      // The first step draws the 500 cells, the second the list without them, so a turn pays for
      // making, drawing and destroying. `bare` renders twice to match.
      engine.step(1 / 60);
      list.destroyAllChildren();
      engine.step(1 / 60);
    },
    bare() {
      for (let i = 0; i < CELLS; i++) {
        const one = new Container({ y: i });
        for (let j = 0; j < 9; j++) {
          const part = new PixiSprite(textures[j % textures.length]);
          part.anchor.set(0.5);
          part.x = j * 30;
          one.addChild(part);
        }
        stage.addChild(one);
      }
      bare.render(stage);
      // Destroying a container takes it out of its parent's children, so the loop walks over a
      // copy; on the live list it would skip some.
      for (const one of [...stage.children]) one.destroy({ children: true });
      bare.render(stage);
    },
  };
}

const MAP = { width: 3000, height: 1600 };
const POINTS = 1200;
const PARTS = 8;

/** A map of many points that is dragged to and fro; what the window doesn't show is left out on both sides. */
function draggedMap(): { own(turn: number): void; bare(turn: number): void } {
  const parts = Array.from({ length: PARTS }, (_, i) => i);
  // 48 columns and 25 rows about the middle: x runs from -1457 to 1457, y from -768 to 768. Point
  // 50 is in column 2 of row 1, at 124 - 1457 = -1333 and 64 - 768 = -704.
  const placeOfPoint = (i: number): [number, number] => [(i % 48) * 62 - 1457, Math.floor(i / 48) * 64 - 768];
  // Swings at most 850 and 430 from the middle. A map of 3000 by 1600 centred on that position
  // still covers a window of 1300 by 740.
  const wayAt = (turn: number): [number, number] => [Math.sin(turn / 20) * 850, Math.cos(turn / 30) * 430];
  const [map] = openScene([
    (
      <node {...MAP} is={part(MapDrag)}>
        {Array.from({ length: POINTS }, (_, i) => (
          <node x={placeOfPoint(i)[0]} y={placeOfPoint(i)[1]} active={false}>
            {parts.map((at) => (
              <node x={at * 9} width={SIZE} height={SIZE}>
                <Sprite spriteFrame={frames[at % frames.length]} />
              </node>
            ))}
          </node>
        ))}
      </node>
    ) as NodeData,
  ]).children;
  for (const point of map.children) map.$MapDrag.inSight.add(point);
  const stage = new Container();
  const bareMap = stage.addChild(new Container());
  for (let i = 0; i < POINTS; i++) {
    const point = bareMap.addChild(new Container());
    point.position.set(...placeOfPoint(i));
    for (const at of parts) {
      const one = point.addChild(new PixiSprite(textures[at % textures.length]));
      one.anchor.set(0.5);
      one.x = at * 9;
    }
  }
  return {
    own(turn) {
      const [x, y] = wayAt(turn);
      map.$MapDrag.moveTo({ x, y });
      engine.step(1 / 60);
    },
    bare(turn) {
      const [x, y] = wayAt(turn);
      bareMap.position.set(x, y);
      for (const point of bareMap.children) {
        // The margins cover what a point draws: its last part is centred 63 to the right and
        // reaches 67, within the 72 allowed, and 4 up or down, within 8. In a view 1280 wide a
        // point is left out from 712 off the middle.
        point.visible =
          Math.abs(point.x + x) < view.width / 2 + PARTS * 9 && Math.abs(point.y + y) < view.height / 2 + SIZE;
      }
      bare.render(stage);
    },
  };
}

const STARS = { width: 1900, height: 1900 };
const ARROWS = 40;

/** A map of few points, as it is dragged while arrows run along its ways. */
function starMap(): { own(turn: number): void; bare(turn: number): void } {
  const points = Array.from({ length: 38 }, (_, i) => ({ x: (i % 6) * 300 - 750, y: Math.floor(i / 6) * 260 - 780 }));
  const parts = Array.from({ length: PARTS }, (_, i) => i);
  const wayAt = (turn: number): [number, number] => [Math.sin(turn / 20) * 300, Math.cos(turn / 30) * 580];
  const [map] = openScene([
    (
      <node {...STARS} is={part(MapDrag)}>
        {points.map(({ x, y }) => (
          <node x={x} y={y}>
            {parts.map((at) => (
              <node x={at * 9} width={SIZE} height={SIZE}>
                <Sprite spriteFrame={frames[at % frames.length]} />
              </node>
            ))}
          </node>
        ))}
      </node>
    ) as NodeData,
  ]).children;
  // At this moment the map's children are just the 38 points. The arrows are added further down,
  // after this loop, so it doesn't put them in `inSight`.
  for (const point of map.children) map.$MapDrag.inSight.add(point);
  // Sends an arrow along a curve that ends 240 right of its start. The callback calls `run` again
  // with the same index, so the arrow begins anew from the same place. Arrow 9 goes from (-450,
  // -330) to (-210, -330).
  const run = (arrow: Node, i: number): void => {
    const from = vec3(-600 + (i % 8) * 150, -600 + i * 30);
    const at = (x: number, y: number) => vec3(from.x + x, from.y + y);
    const mover = new BezierMove(from, at(80, 40), at(160, 40), at(240, 0));
    mover.setTag(i);
    mover.moveNode(arrow, 100, () => run(arrow, i));
  };
  const stage = new Container();
  const bareMap = stage.addChild(new Container());
  for (const { x, y } of points) {
    const point = bareMap.addChild(new Container({ x, y }));
    for (const at of parts) point.addChild(new PixiSprite(textures[at % textures.length])).x = at * 9;
  }
  const bareArrows = Array.from({ length: ARROWS }, (_, i) => {
    const arrow = instantiate((<node width={SIZE} height={SIZE} />) as NodeData);
    arrow.addComponent(Sprite).spriteFrame = frames[0];
    map.addChild(arrow);
    run(arrow, i);
    return bareMap.addChild(new PixiSprite(textures[0]));
  });
  return {
    own(turn) {
      const [x, y] = wayAt(turn);
      map.$MapDrag.moveTo({ x, y });
      engine.step(1 / 60);
    },
    bare(turn) {
      bareMap.position.set(...wayAt(turn));
      for (const [i, arrow] of bareArrows.entries()) {
        // Moves straight on by 1.7 a turn and starts over after 240, about every 141 turns; in
        // turn 100 an arrow is 170 from its start.
        arrow.position.set(-600 + (i % 8) * 150 + ((turn * 1.7) % 240), -600 + i * 30);
        arrow.rotation = turn / 100;
      }
      bare.render(stage);
    },
  };
}

export default [
  // First, as it takes half as long again after the others: the browser has then compiled what they share for all of them.
  {
    name: 'dragging the star map while 40 arrows run on it, against bare PixiJS',
    goal: 2,
    run() {
      const { own, bare } = starMap();
      return compare(TURNS, own, bare);
    },
  },
  {
    name: '2,000 moving sprites, against bare PixiJS',
    goal: 1.25,
    run() {
      const { own, bare } = movingSprites();
      return compare(TURNS, own, bare);
    },
  },
  {
    name: 'a still frame, against one in which 2,000 sprites move',
    goal: 0.02,
    run() {
      const { own, still } = movingSprites();
      // One still frame is too short for the clock.
      const frames = () => {
        for (let i = 0; i < 100; i++) still();
      };
      // `frames` makes 100 steps against one of `own`, hence the division: if the batch takes half
      // as long as one moving frame, the result is 0.5 / 100 = 0.005.
      return compare(TURNS, frames, own) / 100;
    },
  },
  {
    name: 'making and destroying 500 list cells of ten nodes, against bare PixiJS',
    goal: 2,
    run() {
      const { own, bare } = cells();
      return compare(20, own, bare);
    },
  },
  {
    name: 'dragging a map of 1,200 points, against bare PixiJS',
    goal: 1.5,
    run() {
      const { own, bare } = draggedMap();
      return compare(TURNS, own, bare);
    },
  },
];
