/*
 * Checks how a list within a list shares a touch with the outer one, and how a carousel comes to
 * rest. Each test builds its small tree with `nested` or `carousel`, both of which go through
 * `show`, then drives it with simulated touches. The results are read from scroll offsets, item
 * positions and a log that listeners on the root node fill.
 */
import { beforeEach, expect, it } from 'vitest';
import {
  drag,
  engine,
  instantiate,
  type Node,
  type NodeData,
  type NodeTouchEvent,
  type Piece,
  ref,
  ScrollView,
  type Settings,
  TouchType,
  tap,
} from '@/engine';
import { run } from '@/testing/stage';
import { ScrollViewIn } from './ScrollViewIn';
import { EventType, LOOP_SCROLL, ScrollViewLoop } from './ScrollViewLoop';
import { ScrollViewOut } from './ScrollViewOut';

beforeEach(() => engine.scene.destroyAllChildren());

/**
 * The step of zero seconds lets the components start, so that `ScrollViewIn` listens before the
 * first drag, yet moves no clock.
 */
function show(prefab: Piece): Node {
  const root = instantiate(prefab as NodeData);
  engine.scene.addChild(root);
  engine.step(0);
  return root;
}

/** A vertical list whose first row holds another list; what the inner one passes on is logged. */
function nested({ horizontal = false, length = 500 }, log: string[] = []): Node[] {
  const outer = show(
    <node name="outer" width={200} height={300}>
      <ScrollView vertical content={ref('rows')} />
      <ScrollViewOut />
      <node name="view" width={200} height={300}>
        <node name="rows" width={200} height={1000} anchorY={1} y={150}>
          <node name="inner" width={200} height={100} y={-150}>
            <ScrollView horizontal={horizontal} vertical={!horizontal} content={ref('strip')} />
            <ScrollViewIn />
            <node name="innerView" width={200} height={100}>
              {horizontal ? (
                <node name="strip" width={length} height={100} anchorX={0} x={-100} />
              ) : (
                <node name="strip" width={200} height={length} anchorY={1} y={50} />
              )}
            </node>
          </node>
        </node>
      </node>
    </node>,
  );
  // The outer node may get other touches as well, so only copies that bear the mark of
  // `ScrollViewIn` are logged.
  for (const type of Object.values(TouchType)) {
    outer.on(type, (event: NodeTouchEvent) => {
      if (event.ScrollViewIn2Out) log.push(type);
    });
  }
  return [outer, outer.findDescendant('inner')!];
}

const offsets = (nodes: Node[]) => nodes.map((node) => Math.round(node.$ScrollView.scrollOffset.y));

it('passes a drag across the inner list on once the finger has gone far enough', () => {
  const log: string[] = [];
  const [, inner] = nested({ horizontal: true }, log);
  drag(inner, 10, 0);
  expect(log).toEqual([]);
  // The first movement beyond `disStart` sends a start and then the movement itself, so the outer
  // list never gets a move without a start.
  drag(inner, 20, 0);
  expect(log).toEqual(['touch-start', 'touch-move', 'touch-move', 'touch-move', 'touch-cancel']);
});

it('takes the outer list along when the inner one of the same direction is at its end', () => {
  const nodes = nested({});
  // The strip begins at its top, which counts as an end, so both lists follow. The second drag
  // begins at offset 50, between the ends, and moves the inner list alone.
  drag(nodes[1], 0, 50);
  expect(offsets(nodes)).toEqual([50, 50]);
  drag(nodes[1], 0, 50);
  expect(offsets(nodes)).toEqual([50, 100]);
  // A strip of 80 fits its view of 100 and is at its end throughout.
  const short = nested({ length: 80 });
  drag(short[1], 0, 50);
  expect(offsets(short)).toEqual([50, 0]);
});

/** Three items that are 100 apart. */
function carousel(settings: Settings<ScrollViewLoop> = {}): { node: Node; log: unknown[]; places(): number[] } {
  const node = show(
    <node name="carousel" width={200} height={100}>
      <ScrollViewLoop content={ref('items')} minScale={0.5} {...settings} />
      <node name="items">
        <node name="a" width={90} />
        <node name="b" width={90} />
        <node name="c" width={90} />
      </node>
    </node>,
  );
  const log: unknown[] = [];
  node.on(LOOP_SCROLL, (type: EventType, { index }: ScrollViewLoop) => {
    if (type !== EventType.SCROLL_ING) log.push([EventType[type], index]);
  });
  return { node, log, places: () => node.getChildByName('items')!.children.map(({ x }) => Math.round(x)) };
}

it('turns an endless carousel by a drag or a tap, and says which item has come to the middle', () => {
  const { node, log, places } = carousel();
  expect(places()).toEqual([0, 100, -100]);
  // The place falls below -0.5 and rounds to -1, which `arrive` wraps to (-1 % 3 + 3) % 3 = 2. The
  // start still tells index 0, because the choice changes only on arrival.
  drag(node, 60, 0);
  run(1);
  expect([places(), log.splice(0)]).toEqual([
    [100, -100, 0],
    [
      ['SCROLL_START', 0],
      ['SCROLL_END', 2],
    ],
  ]);
  // From 2 the shorter way to item 0 is one step on, to 3, which wraps to 0. Item b then lies a
  // full `edge` away and has `minScale`.
  tap(node.findDescendant('a')!);
  run(1);
  expect([places(), node.findDescendant('b')!.scaleX]).toEqual([[0, 100, -100], 0.5]);
});

it('stops a carousel with ends at its last item', () => {
  const { node, places } = carousel({ circlePage: false });
  // The drag is held at 2.5, which rounds to 3, and `scrollTo` limits that to 2.
  drag(node, -900, 0);
  run(2);
  expect(places()).toEqual([-200, -100, 0]);
});
