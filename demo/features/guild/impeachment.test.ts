import { afterEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { answer } from '../../args';
import { DAY } from '../../durations';
import { useDemo } from '../../testing';
import { routes, settle, World } from '../../world';
import { change, guildOf } from './guild';

const demo = await useDemo({ heartbeat: 0.1 });

afterEach(() => void vi.useRealTimers());

test('an impeached master hands over to the vice master a day later, however many join in', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  const guild = () => guildOf(player);
  const master = () => Object.values(guild().userMap).filter(({ position }) => position === 1);
  const [before] = master();
  const impeach = () => answer(routes.get('game.guildHandler.kickPresiden')!, player, {});
  impeach();
  vi.setSystemTime(Date.now() + DAY - 1);
  impeach();
  settle(player);
  expect(master()).toEqual([before]);
  vi.setSystemTime(Date.now() + 1);
  settle(player);
  expect(master()).toHaveLength(1);
  expect(master()).not.toEqual([before]);
  expect([guild().kickWaitTime, guild().kickMap]).toEqual([0, {}]);
});

test('members who only look on see the next master, too', async () => {
  await login();
  const master = () => Object.values(Invoke.guildData.getData()!.userMap).find(({ position }) => position === 1);
  const { userId } = master()!;
  change(demo.player('tester', 1), { kickWaitTime: Date.now() });
  await vi.waitFor(() => expect(master()!.userId).not.toBe(userId));
});
