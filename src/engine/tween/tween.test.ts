/*
 * Tests tweens by stepping time by hand, either through the whole engine or through `tweens`
 * alone, and comparing values with results worked out from the easing curves. Calls placed in the
 * tweens write to a shared log, which shows what ran and in which order. The log is renewed before
 * each test, but running tweens are shared by all, so tests stop those that would never end.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { engine } from '../core/engine';
import { onFault } from '../core/fault';
import { Node } from '../core/node';
import { pauseTweens, resumeTweens, stopTweens, tween, tweens } from './index';

let log: string[];
const note = (text: string) => () => void log.push(text);
beforeEach(() => {
  log = [];
});

function shown(): Node {
  const node = new Node();
  engine.scene.addChild(node);
  return node;
}

test('moves numbers and values of a node from where they are', () => {
  const node = new Node();
  node.position = { x: 10, y: 5, z: 3 };
  tween(node)
    .to(1, { position: { x: 20 }, scale: 3, angle: -2880 }, 'quadIn')
    .start();
  // Moved after start but before the first step: the tween has to begin at 0 and not at 10. quadIn
  // gives 0.25 at half time, so x is 5, the scale 1 + 2 * 0.25 and the angle a quarter of -2880.
  node.x = 0;
  engine.step(0.5);
  expect(node.position).toEqual({ x: 5, y: 5, z: 3 });
  expect(node.scale).toEqual({ x: 1.5, y: 1.5, z: 1.5 });
  expect(node.angle).toBe(-720);
  engine.step(0.5);
  expect([node.x, node.scaleY, node.angle]).toEqual([20, 3, -2880]);
});

test('tells the eased ratio and lets a property go its own way', () => {
  const point = { x: 0, y: 0 };
  const ratios: number[] = [];
  tween(point)
    .to(
      1,
      { x: 8, y: 8 },
      {
        easing: 'quadIn',
        progress: { y: (from, to, ratio) => from + (to - from) * ratio + 100 * ratio * (1 - ratio) },
        onUpdate: (target, ratio) => ratios.push(target.x, ratio),
      },
    )
    .start();
  tweens.step(0.5);
  // The eased ratio is 0.25. x is 8 * 0.25, and y gets 100 * 0.25 * 0.75 = 18.75 on top of the
  // same 2.
  expect(point).toEqual({ x: 2, y: 2 + 18.75 });
  tweens.step(0.5);
  expect(point).toEqual({ x: 8, y: 8 });
  expect(ratios).toEqual([2, 0.25, 8, 1]);
});

test('carries leftover time on, so that many short steps end with one long one', () => {
  const walker = { x: 0 };
  const board = { x: 0 };
  const walk = tween(walker);
  for (let i = 1; i <= 7; i++) walk.to(0.1, { x: i }).call(note(`${i}`));
  walk.start();
  tween(board).to(0.7, { x: 7 }).call(note('board')).start();
  // Ends two moves of 0.1 s within one step and gives the third the remaining 0.05 s, half of its
  // way from 2 to 3.
  tweens.step(0.25);
  expect(log).toEqual(['1', '2']);
  expect(walker.x).toBeCloseTo(2.5, 9);
  // The short steps add up to 0.7 s only roughly in floating point, yet both tweens have to end
  // with the last one.
  for (let i = 0; i < 9; i++) tweens.step(0.05);
  expect(log).toEqual(['1', '2', '3', '4', '5', '6', '7', 'board']);
});

test('relative movements of one property add up, also where the target rounds', () => {
  const gauge = {
    kept: 0,
    get level() {
      return this.kept;
    },
    set level(level: number) {
      // Cuts off the fraction, so what is read back differs from what was written. A tween must
      // not take that difference for a movement by another one.
      this.kept = Math.trunc(level);
    },
  };
  const node = new Node();
  tween(node).by(1, { y: 100 }, 'quadOut').start();
  const arc = tween(node)
    .by(0.25, { position: { y: 40 } }, 'quadOut')
    .by(0.25, { position: { y: -40 } }, 'quadIn');
  arc.repeat(2).start();
  tween(gauge).by(1, { level: 50 }).start();
  tween(gauge).by(1, { level: 50 }).start();
  for (let i = 0; i < 25; i++) tweens.step(0.01);
  // quadOut has reached 0.4375 of 100 after a quarter of its time, and the arc is at its top of
  // 40.
  expect(node.y).toBeCloseTo(43.75 + 40, 9);
  for (let i = 0; i < 75; i++) tweens.step(0.01);
  expect(node.y).toBeCloseTo(100, 9);
  // Each step of 0.01 s adds just half a unit per tween. If the cut fractions were lost each time,
  // the level would stay far below 100.
  expect(Math.abs(gauge.level - 100)).toBeLessThanOrEqual(2);
});

test('changes its rate in flight without a jump', () => {
  const bar = { value: 0 };
  const fill = tween(bar).to(1, { value: 100 }).call(note('full')).start();
  tweens.step(0.5);
  // So slow that the following 100 s count as almost nothing, and the value has to stay at 50.
  fill.rate = 1e-9;
  for (let i = 0; i < 100; i++) tweens.step(1);
  expect(bar.value).toBeCloseTo(50, 4);
  // At double rate 0.125 s count as 0.25 s and lead from 50 to 75.
  fill.rate = 2;
  tweens.step(0.125);
  expect(bar.value).toBeCloseTo(75, 4);
  tweens.step(0.126);
  expect(log).toEqual(['full']);
});

test('a rate set by a call counts for the rest of the frame', () => {
  const bar = { value: 0 };
  const fill = tween(bar)
    .delay(1)
    .call(() => {
      fill.rate = 1;
    })
    .to(1, { value: 100 });
  fill.rate = 4;
  fill.start();
  // At rate 4 the delay of 1 s is over after 0.25 s. The other 0.25 s pass at rate 1 and lead to
  // 25; at the old rate they would have led to 100.
  tweens.step(0.5);
  expect(bar.value).toBeCloseTo(25, 9);
});

test('runs parts in parallel and in sequence, of several targets', () => {
  const [a, b] = [{ x: 0 }, { x: 0 }];
  tween(a)
    .parallel(tween(a).to(1, { x: 1 }).call(note('a')), tween(b).to(2, { x: 2 }).call(note('b')))
    .sequence(tween(b).to(1, { x: 0 }), tween(a).to(1, { x: 0 }))
    .call(note('end'))
    .start();
  tweens.step(1.5);
  // The part of `a` ended after 1 s, while `b` has made 1.5 of its 2 s; the sequence has to wait
  // for the longer part.
  expect([a.x, b.x, log]).toEqual([1, 1.5, ['a']]);
  tweens.step(1);
  // The parallel parts ended at 2 s, so `b` has had half a second of its way back from 2 to 0, and
  // `a` has yet to begin.
  expect([a.x, b.x]).toEqual([1, 1]);
  tweens.step(1.5);
  expect([a.x, b.x, log]).toEqual([0, 0, ['a', 'b', 'end']]);
});

test('repeats what stands before it, for some rounds or for ever', () => {
  const node = shown();
  tween(node)
    .delay(0.5)
    .sequence(tween(node).by(1, { y: 30 }).by(1, { y: -20 }).repeat(3))
    .call(note('end'))
    .start();
  const spin = tween(node).by(0.1, { angle: 360 }).forever().start();
  tween(node).call(note('never')).repeat(0).start();
  // The end is due at 6.5 s: the delay of 0.5 s and three rounds of 2 s, each of which adds 30 -
  // 20 = 10 to y.
  tweens.step(6);
  expect(log).toEqual([]);
  tweens.step(0.5);
  expect([node.y, log]).toEqual([30, ['end']]);
  // One long step runs through many rounds: 6.5 s hold 65 turns of 0.1 s.
  expect(node.angle).toBeCloseTo(65 * 360, 6);
  spin.stop();
  expect(node.angle).toBeCloseTo(65 * 360, 6);
});

test('what never ends rests while its node is hidden', () => {
  const node = shown();
  tween(node).by(1, { x: 10 }).forever().start();
  tween(node).to(2, { y: 10 }).start();
  tweens.step(1);
  node.active = false;
  // The endless tween misses this second, while the one with an end goes on under the hidden node
  // and arrives.
  tweens.step(1);
  expect([node.x, node.y]).toEqual([10, 10]);
  node.active = true;
  tweens.step(1);
  expect(node.x).toBe(20);
});

test('endless rounds that take no time run once a frame', () => {
  const tick = tween({}).call(note('tick')).forever().start();
  // The round uses up no time, so without a limit of one per frame this step would never return.
  tweens.step(0.1);
  tweens.step(0.1);
  tick.stop();
  expect(log).toEqual(['tick', 'tick']);
});

test('a leading set shows at once, a later one in its turn', () => {
  const node = new Node();
  tween(node).set({ x: 5 }).delay(1).set({ active: false }).start();
  // The first set took effect in `start`, without a step; the second waits for its delay.
  expect([node.x, node.active]).toEqual([5, true]);
  tweens.step(1);
  expect(node.active).toBe(false);
});

test('a stop ends it where it is, without its completion', async () => {
  const node = new Node();
  const other = { x: 0 };
  const move = tween(node).to(1, { x: 10 }).call(note('done')).start();
  tween(other)
    .parallel(tween(other).to(1, { x: 10 }), tween(node).to(1, { y: 10 }).call(note('part')))
    .call(note('whole'))
    .start();
  tweens.step(0.5);
  // Stops the node's own tween and also its part within the tween of `other`, which goes on and
  // completes without that part.
  stopTweens(node);
  tween(node).to(1, { x: 15 }).start();
  tweens.step(0.5);
  // The new tween goes from 5 to 15 and is halfway at 10, while y stays where the stopped part
  // left it.
  expect([node.x, node.y, other.x]).toEqual([10, 5, 10]);
  expect(log).toEqual(['whole']);
  expect(await move.finished).toBe(false);
});

test('a call may stop, pause or restart its own tween', () => {
  const node = new Node();
  const stops = tween(node)
    .call(() => stops.stop())
    .set({ x: 1 })
    .call(note('stopped'));
  const pauses = tween(node).parallel(
    tween(node)
      .call(() => pauses.pause())
      .call(note('resumed')),
  );
  const again = tween(node)
    .call(note('again'))
    .delay(1)
    .call(() => again.start());
  // The calls use the constants they are part of, which works because calls run during a step and
  // not in `start`.
  for (const one of [stops, pauses, again]) one.start();
  tweens.step(0.5);
  expect([node.x, log]).toEqual([0, ['again']]);
  // The pause took hold in the middle of a frame, from within a nested part, so the very next call
  // waits until now.
  pauses.resume();
  tweens.step(0.5);
  tweens.step(0.5);
  expect(log).toEqual(['again', 'resumed', 'again']);
  // `again` starts itself anew each second and would go on during the following tests.
  stopTweens(node);
});

test('pauses and resumes all tweens of a target', () => {
  const node = new Node();
  tween(node).to(1, { x: 10 }).start();
  tween(node).to(1, { y: 10 }).start();
  tweens.step(0.25);
  pauseTweens(node);
  tweens.step(5);
  expect([node.x, node.y]).toEqual([2.5, 2.5]);
  resumeTweens(node);
  tweens.step(0.25);
  expect([node.x, node.y]).toEqual([5, 5]);
});

test('ends silently with its target, and whoever awaits it goes on', async () => {
  const node = new Node();
  const shared = { x: 0 };
  const move = tween(node).to(1, { x: 10 }).call(note('node')).start();
  const paused = tween(node).delay(1).start();
  paused.pause();
  const whole = tween(shared)
    .parallel(tween(node).by(1, { angle: 360 }).forever())
    .call(note('shared'))
    .start();
  const endings = Promise.all([move.finished, paused.finished, whole.finished]);
  tweens.step(0.5);
  // `whole` belongs to another target and loses just its endless part, so it can complete. The
  // other two end with false, even the paused one, which no step would move on.
  node.destroy();
  tweens.step(0.5);
  expect([node.x, log]).toEqual([5, ['shared']]);
  expect(await endings).toEqual([false, false, true]);
  // With its target destroyed, a new tween is over at once, and not even its leading set is
  // applied.
  expect(await tween(node).set({ x: 7 }).start().finished).toBe(false);
  expect(node.x).toBe(5);
});

test('a tween started by another begins with the next frame', () => {
  const next = { x: 0 };
  tween({})
    .delay(0.1)
    .call(() => tween(next).to(1, { x: 10 }).start())
    .start();
  // 0.4 s are left after the call, but the new tween gets none of them; its first 0.5 s come with
  // the next step.
  tweens.step(0.5);
  expect(next.x).toBe(0);
  tweens.step(0.5);
  expect(next.x).toBe(5);
});

test('a failing call is reported and stops nothing else', () => {
  const report = vi.fn();
  onFault(report);
  const fail = () => {
    throw new Error('no');
  };
  tween({}).call(fail).call(note('after')).start();
  // An error in `onUpdate` ends its tween, so "broken" is not logged, whereas one thrown in a call
  // is caught there and the next call follows.
  tween({}).to(1, {}, { onUpdate: fail }).call(note('broken')).start();
  tween({}).call(note('other')).start();
  tweens.step(1);
  // A second step shows that the broken tween does not run and report again.
  tweens.step(1);
  expect(log).toEqual(['after', 'other']);
  expect(report).toHaveBeenCalledTimes(2);
});
