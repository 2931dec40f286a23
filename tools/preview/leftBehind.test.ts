import { queryObjects } from 'node:v8';
import { expect, test } from 'vitest';
import { engine, Node, timers } from '@/engine';
import { close, enterGame, open, run, screens } from './play';

/** A way to the screen that doesn't keep it in memory. */
async function visit(path: string): Promise<WeakRef<Node> | null> {
  const screen = await open(path);
  const trace = screen && new WeakRef(screen);
  await close();
  return trace;
}

function nodesInScene(): number {
  let count = 0;
  engine.scene.walk(() => count++);
  return count;
}

test('closed screens leave no nodes and no timers behind', async () => {
  await enterGame();
  const timersBefore = timers.count;
  const traces = new Map<string, WeakRef<Node> | null>();
  for (const path of screens()) traces.set(path, await visit(path));
  // Replies and delays may still hold the last ones.
  await run(10, 10);

  // Collects the garbage, too.
  const nodes = queryObjects(Node, { format: 'count' });
  const held = [...traces].filter(([, trace]) => trace?.deref()).map(([path]) => path);
  expect({ held, nodes, timers: timers.count }).toEqual({ held: [], nodes: nodesInScene(), timers: timersBefore });
}, 300_000);
