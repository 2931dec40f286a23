import { beforeEach, expect, it } from 'vitest';
import {
  drag,
  engine,
  instantiate,
  Mask,
  makeTouchEvent,
  type Node,
  type NodeData,
  type NodeTouchEvent,
  PAGE_TURNING,
  PageView,
  PageViewIndicator,
  type Piece,
  ref,
  ScrollEvent,
  ScrollView,
  TouchCapture,
  TouchType,
  tap,
  touchInput,
} from '@/engine';

let log: string[] = [];
const taken = () => log.splice(0);

beforeEach(() => {
  engine.scene.destroyAllChildren();
  log = [];
});

function show(prefab: Piece): Node {
  const root = instantiate(prefab as NodeData);
  engine.scene.addChild(root);
  engine.step(0);
  return root;
}

/** 300 high, with content of 1000 that begins at the top; the cell lies in the middle of the view. */
const list = (name: string, children?: Piece) => (
  <node name={name} width={200} height={300}>
    <ScrollView vertical view={ref(`${name}View`)} content={ref(`${name}Content`)} />
    <node name={`${name}View`} width={200} height={300}>
      <Mask />
      <node name={`${name}Content`} width={200} height={1000} anchorY={1} y={150}>
        <node name="cell" width={200} height={100} y={-150}>
          {children}
        </node>
      </node>
    </node>
  </node>
);

function hear(node: Node, ...events: string[]): void {
  for (const event of events) node.on(event, () => log.push(event));
}

const rest = () => {
  for (let i = 0; i < 200; i++) engine.step(1 / 60);
};

it('scrolls instead of tapping once the finger strays, and the cell still hears where the finger goes', () => {
  const node = show(list('list'));
  const cell = node.findDescendant('cell')!;
  for (const type of Object.values(TouchType)) {
    cell.on(type, (event: NodeTouchEvent) => log.push(`${type}${event.simulated ? ' simulated' : ''}`));
  }
  drag(cell, 0, 5);
  expect([taken().at(-1), node.$ScrollView.scrollOffset.y]).toEqual(['touch-end', 0]);
  drag(cell, 0, 50);
  expect(taken()).toEqual([
    'touch-start',
    'touch-cancel simulated',
    ...Array.from({ length: 5 }, () => 'touch-move'),
    'touch-cancel',
  ]);
  expect(node.$ScrollView.scrollOffset.y).toBeCloseTo(50);
  drag(cell, 50, 0);
  expect(taken().at(-1)).toBe('touch-end');
});

it('tells how a drag beyond the end goes on, the end only once, and then rests', () => {
  const node = show(list('list'));
  const scroll = node.$ScrollView;
  hear(node, ...Object.values(ScrollEvent).filter((event) => event !== ScrollEvent.Scrolling));
  scroll.scrollToOffset({ x: 0, y: 5000 });
  expect(scroll.scrollOffset).toEqual({ x: 0, y: 700 });
  drag(node, 0, 100, 0.1);
  expect(scroll.scrollOffset.y).toBeGreaterThan(720);
  rest();
  expect(scroll.scrollOffset.y).toBeCloseTo(700);
  expect(taken()).toEqual(['scroll-began', 'scroll-released', 'bounce-bottom', 'scroll-nearly-ended', 'scroll-ended']);
  node.on(ScrollEvent.Scrolling, () => log.push('moves'));
  engine.step(1);
  expect(taken()).toEqual([]);
});

it('flies on after a quick drag until it is stopped', () => {
  const node = show(list('list'));
  const scroll = node.$ScrollView;
  drag(node, 0, 50, 0.1);
  const before = scroll.scrollOffset.y;
  engine.step(0.1);
  const after = scroll.scrollOffset.y;
  expect(after).toBeGreaterThan(before + 20);
  scroll.stopInertia();
  rest();
  expect(scroll.scrollOffset.y).toBe(after);
});

it.each([
  [
    'a flick within one frame',
    [
      [0.03, 40],
      [0.06, 80],
    ],
    80 / 0.07,
  ],
  ['a flick of which a slow frame tells only the end', [[0.15, 90]], 90 / 0.16],
  [
    'a calm drag',
    [
      [0.5, 100],
      [0.95, 190],
      [1, 200],
    ],
    200,
  ],
  [
    'a finger that rests before it is lifted',
    [
      [0.05, 90],
      [0.1, 0],
      [0.4, 0],
    ],
    0,
  ],
] as const)('is let go as fast as the finger was: %s', (_, moves, speed) => {
  const node = show(list('list'));
  const scroll = node.$ScrollView;
  touchInput.press(1, { x: 0, y: 0 }, undefined, 70);
  for (const [time, y] of moves) touchInput.move(1, { x: 0, y }, undefined, 70 + time);
  touchInput.release(1, { x: 0, y: moves.at(-1)![1] }, undefined, 70.01 + moves.at(-1)![0]);
  const before = scroll.scrollOffset.y;
  engine.step(0.001);
  expect((scroll.scrollOffset.y - before) / 0.001).toBeCloseTo(speed, -2);
});

it('follows the first finger that moves, and then nobody taps what moves away beneath the others', () => {
  const node = show(list('list'));
  const cell = node.findDescendant('cell')!;
  hear(cell, TouchType.End);
  touchInput.press(1, { x: 0, y: 0 });
  touchInput.press(2, { x: 0, y: -20 });
  touchInput.move(2, { x: 0, y: 40 });
  touchInput.press(3, { x: 0, y: 60 });
  touchInput.release(3, { x: 0, y: 60 });
  touchInput.move(1, { x: 0, y: 30 });
  touchInput.release(2, { x: 0, y: 40 });
  touchInput.release(1, { x: 0, y: 0 });
  expect([node.$ScrollView.scrollOffset.y, taken()]).toEqual([60, []]);
  rest();
  // What a finger holds stays where it is.
  touchInput.press(1, { x: 0, y: 0 });
  touchInput.active[0].claim(cell);
  touchInput.press(2, { x: 0, y: -20 });
  touchInput.move(2, { x: 0, y: 40 });
  expect(node.$ScrollView.scrollOffset.y).toBe(60);
  touchInput.cancelAll();
});

it('scrolls to an offset in time, and knows its largest one as soon as the content grows', () => {
  const node = show(list('list'));
  const scroll = node.$ScrollView;
  scroll.content!.height = 2000;
  expect(scroll.maxScrollOffset).toEqual({ x: 0, y: 1700 });
  scroll.scrollToOffset({ x: 0, y: 1000 }, 1, false);
  engine.step(0.5);
  expect(scroll.scrollOffset.y).toBeCloseTo(500);
  engine.step(0.5);
  expect(scroll.scrollOffset.y).toBeCloseTo(1000);
  scroll.content!.height = 800;
  rest();
  expect(scroll.scrollOffset.y).toBe(500);
});

it('can be switched off during a drag', () => {
  const node = show(list('list'));
  const scroll = node.$ScrollView;
  node.once(ScrollEvent.Scrolling, () => {
    scroll.enabled = false;
  });
  drag(node, 0, 100);
  const offset = scroll.scrollOffset.y;
  expect(offset).toBeLessThan(50);
  scroll.enabled = true;
  drag(node, 0, 100);
  expect(scroll.scrollOffset.y).toBeCloseTo(offset + 100);
});

const nested = () =>
  list(
    'outer',
    <node name="strip" width={200} height={100}>
      <ScrollView horizontal content={ref('stripContent')} />
      <node name="stripView" width={200} height={100}>
        <node name="stripContent" width={500} height={100} anchorX={0} x={-100} />
      </node>
    </node>,
  );

it('leaves a drag to the nested list that lies along it', () => {
  const outer = show(nested());
  const strip = outer.findDescendant('strip')!;
  const offsets = () => [outer.$ScrollView.scrollOffset.y, strip.$ScrollView.scrollOffset.x].map(Math.round);
  drag(strip, -40, 10);
  expect(offsets()).toEqual([0, 40]);
  drag(strip, 10, 40);
  expect(offsets()).toEqual([40, 40]);
});

it('moves in place of a nested list that has no more to show', () => {
  const outer = show(list('outer', list('inner')));
  const inner = outer.findDescendant('inner')!;
  const dragged = (way: number) => {
    drag(inner, 0, way);
    rest();
    return [outer, inner].map(({ $ScrollView }) => Math.round($ScrollView.scrollOffset.y));
  };
  inner.$ScrollView.scrollToOffset({ x: 0, y: 690 });
  expect([dragged(30), dragged(50), dragged(-20)]).toEqual([
    [0, 700],
    [50, 700],
    [50, 680],
  ]);
  // With nothing else under the finger the touch is the list's own, and would stretch it.
  inner.findDescendant('cell')!.active = false;
  inner.$ScrollView.content!.height = 10;
  rest();
  hear(inner, ScrollEvent.Scrolling);
  expect([dragged(-50), taken()]).toEqual([[0, 0], []]);
});

it('also follows touches that a nested list of the same direction passes on, each movement once', () => {
  const outer = show(list('outer', list('inner')));
  const inner = outer.findDescendant('inner')!;
  const pass = (event: NodeTouchEvent) => {
    for (const type of [TouchType.Start, event.type]) outer.dispatch(makeTouchEvent(type, event.touches));
  };
  for (const type of [TouchCapture.Move, TouchCapture.End]) inner.on(type, pass);
  drag(inner, 0, 60);
  expect(inner.$ScrollView.scrollOffset.y).toBeCloseTo(60);
  expect(outer.$ScrollView.scrollOffset.y).toBeCloseTo(60);
});

it('turns pages by swipes, and shows them by dots', () => {
  const node = show(
    <node name="pages" width={300} height={200}>
      <PageView content={ref('content')} />
      <node name="view" width={300} height={200}>
        <node name="content" height={200}>
          <node name="1" width={300} />
          <node name="2" width={300} />
        </node>
      </node>
      <node name="dots">
        <PageViewIndicator pageView={ref('pages', PageView)} />
      </node>
    </node>,
  );
  const pages = node.$PageView;
  const dots = () => node.getChildByName('dots')!.children.map((dot) => dot.opacity);
  hear(node, PAGE_TURNING);
  const shown = () => pages.pages.findIndex((page) => Math.abs(page.worldPosition.x) < 1);
  expect([shown(), dots()]).toEqual([0, [255, 100]]);
  drag(node, -200, 0);
  rest();
  expect([taken(), shown(), dots()]).toEqual([[PAGE_TURNING], 1, [100, 255]]);
  const third = instantiate({ name: '3', width: 300 });
  pages.addPage(third);
  pages.pageIndex = 2;
  expect([taken(), shown(), dots()]).toEqual([[], 2, [100, 100, 255]]);
  pages.removePage(third);
  expect([pages.pageIndex, shown()]).toEqual([1, 1]);
  tap(node);
  expect(taken()).toEqual([]);
});
