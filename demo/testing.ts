import { afterAll } from 'vitest';
import WebSocket from 'ws';
import { AppConst } from '@/core/AppConst';
import { socketClient } from '@/net/protocol/SocketClient';
import { moveClock } from '@/testing/day';
import { reportOf } from '@/testing/report';
import { answer } from './args';
import { runBattle } from './battle/battles';
import { standing } from './duel';
import type { Player } from './player';
import { type Demo, type DemoOptions, startDemo } from './server';
import { routes } from './world';

/**
 * Starts a stand-in server for the tests of one file and points the client at it:
 *
 *     const demo = await useDemo();
 */
export async function useDemo(options?: DemoOptions): Promise<Demo> {
  const demo = await startDemo(options);
  AppConst.HTTP_URL_HEAD = demo.address;
  AppConst.CLIENT_CFG_VERSION_URL = `${demo.address}/cfg_version.json`;
  AppConst.CLIENT_CFG_URL = `${demo.address}/clientCfg.bin`;
  socketClient.open = (address) => new WebSocket(address) as unknown as globalThis.WebSocket;
  afterAll(() => {
    socketClient.disconnect();
    return demo.stop();
  });
  return demo;
}

/** Begins when bets are taken in the second stage of the duel. A server that starts as a week begins or ends is elsewhere. */
export function watchDuel(): void {
  while (standing().round !== 2 || standing().status !== 1) moveClock(standing().endTime - Date.now());
}

/** Wins the battle of the present stage of the main line, or of a side road; whoever reports it by its id passes. */
export function winBattle(player: Player, branch = 0): string {
  const mapId = `1_${branch || player.data.userData.threadData.threadId}_1_0`;
  runBattle(player, reportOf([{}], { mapId }));
  return mapId;
}

export function winStage(player: Player, branch = 0): void {
  const won = { id: 1, branch, mapId: winBattle(player, branch) };
  void answer(routes.get('game.threadHandler.finishEvent')!, player, won);
}

const files = import.meta.glob<string>(['./**/*.ts', '!./**/*.test.ts'], { query: '?raw', import: 'default' });

/** The stand-in's own code, to find what it tells and pushes. */
export const readSources = (): Promise<string[]> => Promise.all(Object.values(files).map((load) => load()));
