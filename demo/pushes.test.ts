import { readSources, useDemo } from '@demo/testing';
import { expect, test } from 'vitest';
import { socketClient } from '@/net/protocol/SocketClient';
import { login } from '@/testing/login';

await useDemo();

test('the client hears every push', async () => {
  await login();
  const files = await readSources();
  const routes = new Set(files.flatMap((file) => [...file.matchAll(/\bpush\(\s*'(\w+)'/g)].map(([, route]) => route!)));
  expect(routes).toContain('on_user_change');
  expect([...routes].filter((route) => !socketClient.hasListeners(route))).toEqual([]);
});
