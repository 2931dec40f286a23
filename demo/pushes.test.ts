/*
 * Checks by text search that both sides agree on the names of pushes. Those that the demo's
 * sources push must have a listener once login has run, and those that the client's sources listen
 * for must stand in quotes in the demo's sources. UNSENT holds the exceptions and must match them
 * exactly, so a name that is sent later has to leave it.
 */
import { readSources, useDemo } from '@demo/testing';
import { expect, test } from 'vitest';
import { socketClient } from '@/net/protocol/SocketClient';
import { login } from '@/testing/login';

await useDemo();

const client = import.meta.glob<string>(['../src/**/*.ts', '!../src/**/*.test.ts'], {
  query: '?raw',
  import: 'default',
});

/** What the stand-in tells in no case, or in another way. */
const UNSENT = {
  errors: ['on_admin_kick_user', 'on_error_to_client', 'send_friend_is_max', 'send_req_is_max'],
  'others block nobody': ['add_black_friend', 'back_black_friend'],
  'how several names begin': ['on_login'],
  'as text': ['on_battle_not_protobuf', 'on_login_data_not_protobuf'],
  'with the player’s record': ['on_pass_change'],
};

const namesIn = (text: string, wanted: RegExp): string[] => [
  ...new Set([...text.matchAll(wanted)].map(([, route]) => route)),
];

test('the client hears every push, and the stand-in sends what the client listens for', async () => {
  await login();
  const sources = (await readSources()).join('\n');
  const pushed = namesIn(sources, /\bpush\(\s*'(\w+)'/g);
  expect(pushed).toContain('on_user_change');
  expect(pushed.filter((route) => !socketClient.hasListeners(route))).toEqual([]);

  const files = await Promise.all(Object.values(client).map((load) => load()));
  // Takes the name after connectorHelper.on( whatever it begins with, and elsewhere quoted names
  // that begin with on_; the lookahead leaves the quote to the part that both share.
  const heard = namesIn(files.join('\n'), /(?:\bconnectorHelper\.on\(|(?='on_))'(\w+)'/g);
  expect(heard.filter((route) => !sources.includes(`'${route}'`)).sort()).toEqual(Object.values(UNSENT).flat().sort());
});
