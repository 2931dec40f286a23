import { connectorHelper } from '@/net/connectorHelper';
import type { ClientData } from './userInfo';

/** Lets the server keep something of the client's own; the player record has it after the push. */
export function setClientData<K extends keyof ClientData>(key: K, val: ClientData[K]): void {
  connectorHelper.request('game.userHandler.setClientData', { key: [key], val }, undefined, true);
}
