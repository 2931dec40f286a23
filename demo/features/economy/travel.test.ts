import { expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { HOUR } from '../../durations';
import { midnight } from '../../refreshDay';
import { routes, World } from '../../world';

const DIE = 21;

test.each([
  ['in the morning and in the afternoon', [8, 13], [10, 10]],
  ['in the afternoon only', [13, 20], [20, 0]],
])('who comes %s has the free dice of midnight and of noon', (_when, hours, expected) => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('newcomer');
  const tomorrow = midnight() + 24 * HOUR;
  const come = (hour: number): number => {
    vi.setSystemTime(tomorrow + hour * HOUR);
    const before = player.count(DIE);
    answer(routes.get('game.travelHandler.enter')!, player, {});
    return player.count(DIE) - before;
  };
  expect(hours.map(come)).toEqual(expected);
});
