import { queryObjects } from 'node:v8';
import { expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { engine, Node, timers } from '@/engine';
import { close, comeIn, enterGame, open, run, screens, spotsOf, touch } from './play';

/** Opens a screen, touches everything on it and closes it; gives a way to it that doesn't keep it in memory. */
async function visit(path: string): Promise<WeakRef<Node> | null> {
  const screen = await open(path);
  const trace = screen && new WeakRef(screen);
  for (const spot of spotsOf(screen)) await touch(screen, spot);
  await close();
  // The login screens lead out of the game.
  if (!Invoke.Net.isLogin()) await comeIn();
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
  // Replies and delays may still hold the last ones, and red dots are counted by turns.
  await run(10, 100);

  // Collects the garbage, too.
  const nodes = queryObjects(Node, { format: 'count' });
  const held = [...traces].filter(([, trace]) => trace?.deref()).map(([path]) => path);
  expect({ held, nodes, timers: timers.count }).toEqual({ held: [], nodes: nodesInScene(), timers: timersBefore });
}, 1_800_000);
