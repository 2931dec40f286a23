import { expect, test } from 'vitest';
import { type Node, tap } from '@/engine';
import { socketClient } from '@/net/protocol/SocketClient';
import { close, demo, enterGame, open, run } from './play';

const DRAWS = 'mainScene/prefabs/ActivityPrefab/buildPrefab/';

await enterGame();
const player = demo.player('demo', 1);

/** The server does what is asked, but nobody hears of it. */
async function tapOnBrokenLine(button: Node, route: string): Promise<void> {
  player.session = undefined;
  demo.disturb(route, { delay: 1e9, times: 1 });
  tap(button);
  await run(0.5, 2);
  socketClient.disconnect();
  await run(12, 40);
}

test.each([
  ['buildActivityLimitPrefab', '_wishOne', 'game.activityHandler.handle', '_drawcardNum'],
  ['buildTimesRewardsPrefab', '_btnReceive', 'game.activityHandler.receiveDrawReward', '_title'],
])('%s shows what was done when the line broke', async (name, button, route, label) => {
  const textOf = (node: Node | null) => node!.findDescendant(label)!.$Label.string;
  const screen = await open(DRAWS + name);
  const before = textOf(screen);
  await tapOnBrokenLine(screen!.findDescendant(button)!, route);
  const after = textOf(screen);
  await close();
  expect(after).toBe(textOf(await open(DRAWS + name)));
  expect(after).not.toBe(before);
  await close();
});
