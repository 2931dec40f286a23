import { List } from '@kit';
import { beforeEach, expect, it, vi } from 'vitest';
import { followCounts, noteUse, tellDrawings } from '@/core/followCounts';
import {
  Component,
  component,
  drag,
  engine,
  instantiate,
  type Node,
  type NodeData,
  type Settings,
  TouchType,
  tap,
  touchInput,
} from '@/engine';
import { run } from '@/testing/stage';
import type { ScrollViewE } from './ScrollViewE';

let made = 0;
let filled: unknown[] = [];
const taken = () => filled.splice(0);

@component('probeRow')
class probeRow extends Component {
  given: unknown[] = [];
  onLoad() {
    made++;
  }
  setData(...given: unknown[]) {
    if (given[0] === 'broken') throw new Error('a broken row');
    this.given = given;
    filled.push(given[0]);
  }
}

beforeEach(() => {
  engine.scene.destroyAllChildren();
  made = 0;
  filled = [];
});

interface Look {
  horizontal?: boolean;
  columns?: number;
  settings?: Settings<ScrollViewE>;
}

/** 200 wide and 300 high, with lines of 50. */
function list(look: Look = {}, before?: (list: ScrollViewE) => void): ScrollViewE {
  const prefab = (
    <List
      name="list"
      width={200}
      height={300}
      space={50}
      cell={<node name="row" width={200} height={50} is={probeRow} />}
      {...look}
    />
  );
  const node = instantiate(prefab as NodeData);
  before?.(node.$ScrollViewE);
  engine.scene.addChild(node);
  engine.step(0);
  return node.$ScrollViewE;
}

const numbers = (count: number) => Array.from({ length: count }, (_, i) => i + 1);
const ofNumbers = (count: number, space?: (index: number) => number) => (list: ScrollViewE) =>
  list.initScrollview(numbers(count), 'probeRow', space);

/** The rows that a player sees, by their data, from the top. */
function seen({ content, view }: ScrollViewE): unknown[] {
  const { y, height } = view.transform!.worldRect;
  return content.children
    .filter((cell) => cell.opacity > 0 && Math.abs(cell.worldPosition.y - y - height / 2) < height / 2)
    .sort((a, b) => a._cell_index_! - b._cell_index_!)
    .map((cell) => cell.children[0].getComponent(probeRow)!.given[0]);
}

const places = ({ cellMap }: ScrollViewE) =>
  [...cellMap.values()].map(({ x, y }) => [x, y].map((value) => Math.round(value * 10) / 10 + 0));

it('scrolls through 1,000 rows with the cells of the first screen, and does nothing at rest', () => {
  const rows = list({}, ofNumbers(1000));
  expect(seen(rows)).toEqual([1, 2, 3, 4, 5, 6]);
  const cells = made;
  expect(cells).toBeLessThan(10);
  drag(rows.node, 0, 100);
  taken();
  drag(rows.node, 0, 100);
  expect([taken().length, seen(rows)]).toEqual([2, [5, 6, 7, 8, 9, 10]]);
  rows.scrollToIndex(994);
  run(1);
  expect([made, seen(rows)]).toEqual([cells, [995, 996, 997, 998, 999, 1000]]);
  taken();
  run(1);
  expect(taken()).toEqual([]);
});

it('hands every row its data, index, list and extra information, and names its cell', () => {
  const datas = ['a', 'b'];
  const extra = { selected: 1 };
  const rows = list({}, (list) => {
    list.initScrollview([], 'probeRow');
    list.setScrollviewDatas(datas, extra);
  });
  const cell = rows.content.children[1];
  expect(cell.children[0].getComponent(probeRow)!.given).toEqual(['b', 1, datas, extra]);
  expect(cell).toMatchObject({ name: 'ScrollViewECell_1', _cell_index_: 1, isScrollViewECell: true });
});

it('shows new data in the old cells: in place, or from the start', () => {
  const rows = list({}, ofNumbers(100));
  rows.scrollView.scrollToOffset({ x: 0, y: 1000 });
  const datas = numbers(100).map((n) => `new ${n}`);
  rows.setScrollviewDatas(datas);
  const third = rows.getNodeItemByIndex(22);
  run(0.1);
  expect([seen(rows)[0], rows.getNodeItemByIndex(22)]).toEqual(['new 21', third]);
  const cells = made;
  datas.length = 10;
  rows.refresh();
  expect(seen(rows)).toEqual(datas.slice(4));
  rows.refreshScrollview();
  expect([seen(rows)[0], made]).toEqual(['new 1', cells]);
  rows.clearContent();
  expect(seen(rows)).toEqual([]);
  rows.refresh(true);
  expect(made).toBeGreaterThan(cells);
});

it('stays where the player has it, also in flight, when it is drawn anew because of a count', () => {
  const rows = list();
  followCounts(rows.node, () => {
    noteUse(7);
    ofNumbers(1000)(rows);
  });
  const flies = () => {
    const [before] = seen(rows) as number[];
    run(0.1);
    return (seen(rows)[0] as number) > before;
  };
  drag(rows.node, 0, 100, 0.05);
  expect(flies()).toBe(true);
  tellDrawings(['7']);
  expect(flies()).toBe(true);
  rows.setScrollviewDatas(numbers(900));
  expect(flies()).toBe(true);
  rows.refresh();
  expect(flies()).toBe(false);
});

it.each<[string, Look, number, number[][], number]>([
  [
    'a column',
    {},
    2,
    [
      [0, -25],
      [0, -75],
    ],
    100,
  ],
  [
    'a grid',
    { columns: 2 },
    3,
    [
      [-50, -25],
      [50, -25],
      [-50, -75],
    ],
    100,
  ],
  ['paddings', { settings: { paddintgT: 10, paddintgB: 20, paddintgL: 40 } }, 1, [[0, -35]], 80],
  [
    'a row',
    { horizontal: true },
    2,
    [
      [25, 0],
      [75, 0],
    ],
    100,
  ],
  [
    'a row of two lines',
    { horizontal: true, columns: 2 },
    2,
    [
      [25, 75],
      [25, -75],
    ],
    50,
  ],
  ['a short row, centred', { horizontal: true, settings: { center: true } }, 1, [[99.5, 0]], 199],
  [
    'from the bottom',
    { settings: { reverse: true } },
    2,
    [
      [0, 25],
      [0, 75],
    ],
    100,
  ],
  ['gathered at the bottom', { settings: { reverse: true, reverseNotFull: true } }, 1, [[0, 25]], 299.9],
  [
    'too few for a line',
    { columns: 5, settings: { singleLineCenterSpace: 100 } },
    3,
    [
      [-100, -25],
      [0, -25],
      [100, -25],
    ],
    50,
  ],
  [
    'centred lines',
    { columns: 2, settings: { center: true } },
    3,
    [
      [-50, -125],
      [50, -125],
      [0, -175],
    ],
    100,
  ],
  [
    'a slope',
    { settings: { skewAngle: 45 } },
    2,
    [
      [275, -25],
      [225, -75],
    ],
    100,
  ],
])('lays out %s', (_, look, count, expected, length) => {
  const rows = list(look, ofNumbers(count));
  expect(places(rows)).toEqual(expected);
  expect(look.horizontal ? rows.content.width : rows.content.height).toBeCloseTo(length);
});

it('keeps lines of different lengths in their places, also when they change', () => {
  const heights = [40, 80, 70];
  const rows = list(
    {},
    ofNumbers(3, (index) => heights[index]),
  );
  expect([places(rows), rows.content.height]).toEqual([
    [
      [0, -20],
      [0, -80],
      [0, -155],
    ],
    190,
  ]);
  heights[0] = 100;
  rows.refresh();
  expect([places(rows)[1], rows.content.height]).toEqual([[0, -140], 250]);
});

it('shows the last line of those that differ in length as soon as its first part is in sight', () => {
  const rows = list(
    {},
    ofNumbers(50, (index) => (index % 2 ? 30 : 130)),
  );
  // From 100 to 400; the fifth line begins at 320.
  rows.scrollView.scrollToOffset({ x: 0, y: 100 });
  run(0.1);
  const shown = [...rows.cellMap.entries()].filter(([, cell]) => cell.opacity > 0).map(([index]) => index);
  expect(shown).toEqual(expect.arrayContaining([0, 1, 2, 3, 4]));
});

it('is as long as its rows, up to a limit, from which on it scrolls', () => {
  const rows = list({ settings: { autoSize: true, autoMaxSize: 120 } }, ofNumbers(1));
  expect([rows.node.height, rows.view.height]).toEqual([51, 51]);
  ofNumbers(10)(rows);
  expect(rows.node.height).toBe(120);
  rows.scrollView.scrollToOffset({ x: 0, y: 200 });
  rows.refresh();
  run(0.1);
  expect(seen(rows)).toEqual([5, 6]);
});

it('scrolls to the last index that was asked for before it started, and the reversed list to its own start', () => {
  const ask = (list: ScrollViewE) => {
    ofNumbers(100)(list);
    list.scrollToIndex(90);
    list.scrollToIndex(20);
  };
  expect(seen(list({}, ask))).toEqual([21, 22, 23, 24, 25, 26]);
  expect(seen(list({ settings: { reverse: true } }, ask))).toEqual([21, 22, 23, 24, 25, 26]);
});

it('scrolls to a row that came in the same moment', () => {
  const rows = list({}, ofNumbers(0));
  rows.setScrollviewDatas(numbers(50));
  rows.scrollToIndex(40);
  run(1);
  expect(seen(rows)[0]).toBe(41);
});

it('fills step by step until the player scrolls', () => {
  const rows = list({ settings: { intervalAdd: 2, interval: 0.5 } }, ofNumbers(100));
  expect(seen(rows)).toEqual([]);
  engine.step(0.5);
  expect(seen(rows)).toEqual([1, 2]);
  engine.step(0.5);
  expect(seen(rows)).toEqual([1, 2, 3, 4]);
  drag(rows.node, 0, 100);
  expect(seen(rows)).toEqual([3, 4, 5, 6, 7, 8]);
});

it('turns with its scroll view', () => {
  const rows = list({}, ofNumbers(2));
  Object.assign(rows.scrollView, { horizontal: true, vertical: false });
  engine.step(0);
  expect(places(rows)).toEqual([
    [25, 0],
    [75, 0],
  ]);
});

it('follows a content that the screen moves', () => {
  const rows = list({}, ofNumbers(100));
  rows.content.y += 500;
  rows._onScrolling();
  expect(seen(rows)).toEqual([11, 12, 13, 14, 15, 16]);
});

it('leaves out a row that fails, and shows the others', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const rows = list({}, (list) => list.initScrollview([1, 3, 'broken'], 'probeRow'));
  expect(rows.content.children.map(({ x }) => x > -200)).toEqual([true, true, false]);
  expect(log).toHaveBeenCalledOnce();
  log.mockRestore();
});

it('has quick taps and those that have begun do nothing to another record that has come there', () => {
  const people = [1, 2, 3, 4].map((userId) => ({ idAlias: '', userId }));
  const rows = list({}, (rows) => rows.initScrollview(people, 'probeRow'));
  const row = rows.getNodeItemByIndex(0)!;
  const place = row.worldPosition;
  const tapped: number[] = [];
  row.on(TouchType.End, () => tapped.push((row.getComponent(probeRow)!.given[0] as { userId: number }).userId));
  const touch = (time: number, first: number, during = first): void => {
    const show = (from: number): void => {
      // As many as before: whenever a row is gone, all of them drop such taps.
      rows.setScrollviewDatas(structuredClone([...people.slice(from - 1), ...people.slice(0, from - 1)]));
      rows.refresh();
    };
    show(first);
    touchInput.press(1, place, place, time);
    if (during !== first) show(during);
    touchInput.release(1, place, place, time);
  };
  touch(10, 1);
  touch(10.2, 1);
  touch(10.4, 2);
  touch(10.9, 2);
  touch(12, 2, 3);
  expect(tapped).toEqual([1, 1, 2]);
});

it('has the screen draw and hear the default rows, which stay empty without data', () => {
  const rows = list();
  const drawn: unknown[] = [];
  const show = (datas: (string | null)[]) =>
    rows.setDefaultItemDatas(datas, {
      chosen: -1,
      cbUpdateUI: (item, name, index) => drawn.push([item.node === rows.getNodeItemByIndex(index), name]),
      cbClick(_item, _name, index, _names, other) {
        other.chosen = index;
      },
    });
  show(['Ann', 'Ben']);
  engine.step(0);
  expect(drawn.splice(0)).toEqual([
    [true, 'Ann'],
    [true, 'Ben'],
  ]);
  tap(rows.getNodeItemByIndex(1)!);
  expect(rows.getScrollviewOtherInfo()).toMatchObject({ chosen: 1 });
  const ann = rows.getNodeItemByIndex(0);
  show([null, 'Ben']);
  engine.step(0);
  expect(rows.getNodeItemByIndex(0)).not.toBe(ann);
});

it('takes cells of several types from the screen, which makes them', () => {
  const kinds = ['title', 'row', 'row', 'title'];
  const screen = {
    count: () => kinds.length,
    cell(index: number, list: ScrollViewE): Node {
      const kind = kinds[index];
      const cell = list.dequeueCell(kind) ?? list.newCell(kind);
      if (cell.children.length === 0) cell.addChild(list.getItemPrefab()!.instantiate());
      cell.children[0].name = kind;
      return cell;
    },
  };
  const rows = list({}, (list) => list.setScrollview(screen.count, null, screen.cell, screen));
  const names = () => kinds.map((_, index) => rows.getNodeItemByIndex(index)!.name);
  expect(names()).toEqual(kinds);
  kinds.reverse().pop();
  rows.refresh();
  expect([names(), made]).toEqual([['title', 'row', 'row'], 4]);
});

it('gives the second of two quick taps to no row that has moved up', () => {
  const rows = list({}, (made) => made.setScrollviewDatas(['Ann', 'Ben', 'Cem']));
  const first = rows.getNodeItemByIndex(0)!;
  first.on(TouchType.End, () => rows.setScrollviewDatas(rows.getScrollviewDatas().slice(1)));
  for (let taps = 0; taps < 2; taps++) {
    touchInput.press(1, first.worldPosition);
    touchInput.release(1, first.worldPosition);
    engine.step(0.1);
  }
  expect(rows.getScrollviewDatas()).toEqual(['Ben', 'Cem']);
});
