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

test('whoever has the blessings that last is charged', () => {
  const player = new World().player('newcomer');
  const send = (route: string, sent: object) => answer(routes.get(`game.travelHandler.${route}`)!, player, { ...sent });
  player.gain([{ id: DIE, num: 1 }]);
  const [learning, fortune] = [2, 3].map((blessId) => ({ blessId, value1: 20 }));
  player.changeUser({ travelData: { blessMap: { 2: learning, 3: fortune } } });
  const fourSteps = vi.spyOn(Math, 'random').mockReturnValue(0.6);
  const { eventId } = send('go', { type: 1, num: 0, isChange: 0 }) as { eventId: number };
  expect(send('getEventReward', { eventId })).toMatchObject({ extraData: { blessId: 1 } });
  fourSteps.mockRestore();
});
