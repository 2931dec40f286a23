import { afterAll } from 'vitest';
import WebSocket from 'ws';
import { AppConst } from '@/core/AppConst';
import { socketClient } from '@/net/protocol/SocketClient';
import { type Demo, type DemoOptions, startDemo } from './server';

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

const files = import.meta.glob<string>(['./**/*.ts', '!./**/*.test.ts'], { query: '?raw', import: 'default' });

/** The stand-in's own code, to find what it tells and pushes. */
export const readSources = (): Promise<string[]> => Promise.all(Object.values(files).map((load) => load()));
