import { expect, test, vi } from 'vitest';
import { DIAMOND, GOLD } from '../../../player';
import { settle, turnDay, World } from '../../../world';
import { UNCLAIMED } from '../../social/mail';

test('what all players reach together until the trial ends is also for those who left before', () => {
  vi.useFakeTimers({ now: Date.UTC(2026, 5, 1, 12), toFake: ['Date'] });
  const player = new World().player('newcomer');
  vi.setSystemTime(Date.UTC(2026, 5, 15, 12));
  turnDay(player);
  settle(player);
  vi.useRealTimers();
  const mail = player.data.mails.find(({ format }) => format === UNCLAIMED);
  expect(mail?.reward).toEqual([
    { id: GOLD, num: 180_000 },
    { id: DIAMOND, num: 300 },
  ]);
});
