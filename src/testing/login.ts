import { afterAll } from 'vitest';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/features';
import { connectorHelper } from '@/net/connectorHelper';
import '@/net/netHelper';

afterAll(() => connectorHelper.reset());

/** Brings a player into the game, as the login screen does; needs a server of `useDemo`. */
export function login(uid = 'tester', gameId = 1): Promise<void> {
  return new Promise((done) => void Invoke.Net.login({ uid, gameId }, false, () => done()));
}
