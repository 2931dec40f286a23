/*
 * Drives a map of 3000 by 1600 in a window of 1280 by 720 with simulated fingers, and checks
 * panning, gliding, zooming and which points are active. Places are measured from the middle of
 * the window, where the map also begins. At scale 1 it can therefore move 860 sideways and 440 up
 * or down before an edge shows.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { BlockInput, engine, type Node, part, touchInput } from '@/engine';
import { place, run } from '@/testing/stage';
import { MapDrag } from './MapDrag';

const SIZE = { width: 3000, height: 1600 };
let map: Node;

beforeEach(() => {
  engine.scene.destroyAllChildren();
  const screen = place(
    <node width={1280} height={720}>
      <node name="map" {...SIZE} is={part(MapDrag, { zooms: true })} />
      <node name="button" width={100} height={100} x={-590} is={BlockInput} />
    </node>,
  );
  map = screen.getChildByName('map')!;
});

/** Moves fingers along places, one step a frame. */
function fingers(...ways: [x: number, y: number][][]): void {
  // All fingers are down before the first one moves, and they move in turn within a frame. The
  // first way sets the number of steps, so the others must be at least as long.
  const at = (way: [number, number][], step: number) => ({ x: way[step][0], y: way[step][1] });
  for (const [id, way] of ways.entries()) touchInput.press(id, at(way, 0));
  const last = ways[0].length - 1;
  for (let step = 1; step <= last; step++) {
    for (const [id, way] of ways.entries()) touchInput.move(id, at(way, step));
    engine.step(1 / 60);
  }
  for (const [id, way] of ways.entries()) touchInput.release(id, at(way, last));
}

test('a drag moves the map, which glides on and stops at its edge; a tap only tells its place', () => {
  const tapped = vi.fn();
  map.$MapDrag.tapped = tapped;
  fingers([
    [0, 0],
    [30, 0],
  ]);
  expect(tapped).toHaveBeenCalledWith({ x: 30, y: 0 });
  fingers([
    [0, 0],
    [60, 0],
    [120, 0],
    [180, 0],
  ]);
  expect(tapped).toHaveBeenCalledTimes(1);
  const left = map.x;
  // The tap's 30 units moved the map too, and the drag added 180.
  expect(left).toBe(210);
  run(1);
  expect(map.x).toBeGreaterThan(left + 300);
  const rested = map.x;
  // A glide lasts half a second, so it was over within the first run.
  run(1);
  expect(map.x).toBe(rested);
  fingers([
    [0, 0],
    [4000, 9000],
  ]);
  expect(map.position).toMatchObject({ x: (SIZE.width - 1280) / 2, y: (SIZE.height - 720) / 2 });
});

test('a finger that holds the map still before it lets go does not fling it', () => {
  touchInput.press(0, { x: 0, y: 0 });
  for (const x of [60, 120, 180]) {
    engine.step(1 / 60);
    touchInput.move(0, { x, y: 0 });
  }
  // The pause is longer than `REST`, so the release takes one more sample. Twelve half-lives leave
  // 1/4096 of the speed.
  engine.step(0.2);
  touchInput.release(0, { x: 180, y: 0 });
  run(1);
  expect(map.x).toBeCloseTo(180, -1);
});

test('two fingers zoom about what lies between them, never smaller than the window', () => {
  const tapped = vi.fn();
  map.$MapDrag.tapped = tapped;
  map.$MapDrag.moveTo({ x: -200, y: 100 });
  const under = map.toLocal({ x: 50, y: 0 });
  // The distance shrinks from 600 to 480, which gives 0.8, while the middle ends at 50 again.
  fingers(
    [
      [-250, 0],
      [-190, 0],
    ],
    [
      [350, 0],
      [290, 0],
    ],
  );
  expect(map.scaleX).toBeCloseTo(0.8);
  expect(map.toLocal({ x: 50, y: 0 }).x).toBeCloseTo(under.x);
  fingers(
    [
      [-500, 0],
      [-10, 0],
    ],
    [
      [500, 0],
      [10, 0],
    ],
  );
  // The height decides: 720 / 1600 = 0.45 is more than 1280 / 3000.
  expect(map.scaleX).toBeCloseTo(720 / SIZE.height);
  expect(tapped).not.toHaveBeenCalled();
});

test('a thumb that rests on a button beside the map has no part in it', () => {
  fingers(
    [
      [-590, 0],
      [-590, 0],
    ],
    [
      [0, 0],
      [100, 0],
    ],
  );
  // If the thumb counted, the middle would move only 50, and so would the map.
  expect([map.x, map.scaleX]).toEqual([100, 1]);
});

test('only what lies near the window is active, wherever the map goes', () => {
  const points = Array.from({ length: 300 }, (_, i) => {
    const point = place(<node width={60} height={60} x={(i % 25) * 120 - 1440} y={Math.floor(i / 25) * 130 - 715} />);
    point.parent = map;
    map.$MapDrag.inSight.add(point);
    return point;
  });
  for (const [at, scale] of [
    [0, 1],
    [-800, 1],
    [300, 0.5],
    [800, 1],
  ]) {
    map.$MapDrag.zoomTo(scale);
    map.$MapDrag.moveTo({ x: at, y: at });
    const seen = points.filter((point) => {
      const { x, y } = map.toWorld(point.position);
      // Half the window plus 30, half a point's side at full scale.
      return Math.abs(x) < 670 && Math.abs(y) < 390;
    });
    expect(seen.every(({ active }) => active)).toBe(true);
    // At scale 0.5 the window spans 2560 by 1440 of the map, so nearly all points are rightly
    // active.
    if (scale === 1) expect(points.filter(({ active }) => active).length).toBeLessThan(points.length / 2);
  }
});
