import { expect, test, vi } from 'vitest';
import { Deed, tell } from '../../../deeds';
import { DAY } from '../../../durations';
import { settle, turnDay, World } from '../../../world';

test('whoever has earned a chip to measure gets it when the event ends, also if he has never begun', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const [idle, busy] = ['idle', 'busy'].map((uid) => {
    const player = new World().player(`newcomer-${uid}`);
    if (uid === 'busy') tell(player, Deed.recruit, 5);
    const before = Object.keys(player.data.bagData.chipMap).length;
    vi.setSystemTime(Date.now() + 14 * DAY);
    turnDay(player);
    settle(player);
    return Object.keys(player.data.bagData.chipMap).length - before;
  });
  vi.useRealTimers();
  expect([idle, busy]).toEqual([0, 3]);
});
