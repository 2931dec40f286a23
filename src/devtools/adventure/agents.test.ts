/*
 * Checks the state machine, the action lists and the path search on their own, without nodes or a
 * screen. Each test records what the callbacks are told or which cells a way enters, and compares
 * this with the expected order.
 */
import { expect, test, vi } from 'vitest';
import { AsyncAStar } from './AsyncAStar';
import { ActionMainManager, ActionManager, BaseAction } from './actions';
import { Fsm } from './Fsm';
import { Graph } from './Graph';

test('a machine takes the ways that open by themselves after the update, and works off what its callbacks ask for', () => {
  const [IDLE, MOVE, REST] = [0, 1, 2];
  const told: string[] = [];
  const fsm = new Fsm();
  let isReady = false;
  const ready = (): void => {
    isReady = true;
  };
  fsm.configStateInfo(IDLE).AddOnUpdate(ready);
  fsm
    .configStateInfo(MOVE)
    .AddOnEnter((from) => told.push(`${from} to move`))
    .AddOnUpdate(() => fsm.transition(REST, 'tired', false));
  fsm.configStateInfo(REST).AddOnEnter((_from, why) => told.push(`rest: ${why}`));
  fsm.configTransitionInfo(IDLE, MOVE).SetTransition(() => isReady, true);
  fsm.configTransitionInfo(MOVE, REST).SetTransition((why) => why === 'tired');
  fsm.start(IDLE);
  // The update of IDLE sets isReady, so the same tick already enters MOVE, but the update of MOVE
  // waits for the next tick.
  fsm.tick(true);
  expect(told).toEqual(['0 to move']);
  fsm.tick(true);
  expect([told[1], fsm.getCurrentStateIdentifier()]).toEqual(['rest: tired', REST]);
});

test('a machine goes on after an error in one of its callbacks', () => {
  const fsm = new Fsm();
  const update = vi.fn(() => fsm.tick(true));
  fsm.configStateInfo(0).AddOnUpdate(update);
  fsm.start(0);
  expect(() => fsm.tick(true)).toThrow('nested');
  // From here the callback no longer ticks the machine. The second call proves that the error has
  // not left it locked in its tick.
  update.mockReturnValue();
  fsm.tick(true);
  expect(update).toHaveBeenCalledTimes(2);
});

test('what ends during a step is gone after it, and what begins is part of it', () => {
  const told: string[] = [];
  class Act extends BaseAction {
    constructor(private readonly act: () => void) {
      super();
    }
    updateLogic(): void {
      this.act();
    }
  }
  const [all, unit] = [new ActionMainManager(), new ActionManager()];
  const late = new Act(() => told.push('late'));
  const never = new Act(() => told.push('never'));
  const first = new Act(() => {
    told.push('first');
    // never stands behind first in the list, so it is switched off before its turn. late is
    // appended during the loop and still runs in this step, then once more in the second.
    never.enable = first.enable = false;
    unit.addAction(late);
  });
  all.addActionManager(unit);
  for (const action of [first, never]) unit.addAction(action);
  all.updateLogic();
  all.updateLogic();
  expect(told).toEqual(['first', 'late', 'late']);
});

const MAP = ['.....', '.###.', '.#...', '...##'];

/** The rows of the map from above; a way is written as the cells that it enters. */
function way(map: readonly string[], to: [number, number], { isDiagonal = false, closest = false, steps = 30 } = {}) {
  // Turns rows into columns, because the graph is read as grid[x][y]; a wall gets weight 0.
  const weights = [...map[0]].map((_, x) => map.map((row) => (row[x] === '#' ? 0 : 1)));
  const graph = new Graph(weights, isDiagonal);
  const found = vi.fn();
  const search = new AsyncAStar(graph, found, { closest, maxIterationTimesInStep: steps });
  search.search(graph.grid[0][0], graph.grid[to[0]][to[1]]);
  // Each call works through a limited number of cells and returns true while there is more to do.
  while (search.step());
  const [frames, path] = found.mock.calls[0];
  return { frames, cells: path.map(({ x, y }: { x: number; y: number }) => `${x}${y}`).join(' ') };
}

// In the expected ways "13" means x 1 and y 3. The second case shows that a diagonal step may pass
// the corner of a wall, from 02 to 13 beside the wall at 11 and 12.
test.each([
  ['around walls', MAP, [3, 2], {}, '10 20 30 40 41 42 32'],
  ['across corners', MAP, [2, 3], { isDiagonal: true }, '01 02 13 23'],
  ['nowhere through a closed wall', ['..#.', '..#.'], [3, 0], {}, ''],
  ['as near as it can', ['..#.', '..#.'], [3, 0], { closest: true }, '10'],
] as const)('a way leads %s', (_what, map, to, options, cells) => {
  expect(way(map, [...to], options).cells).toBe(cells);
});

test('a long search takes several steps, or leads nearer in one', () => {
  const map = Array.from({ length: 20 }, () => '.'.repeat(20));
  expect(way(map, [19, 19], { steps: 10 }).frames).toBeGreaterThan(3);
  const graph = new Graph(map.map((row) => [...row].map(() => 1)));
  // The full way without diagonals takes 19 + 19 = 38 cells. A shorter result therefore ends
  // before the target, and more than 5 cells show that it still makes headway.
  const path = new AsyncAStar(graph, () => {}).search2(graph.grid[0][0], graph.grid[19][19]);
  expect(path.length).toBeGreaterThan(5);
  expect(path.length).toBeLessThan(38);
});
