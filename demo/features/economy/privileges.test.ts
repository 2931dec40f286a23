import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { DIAMOND, type Player } from '../../player';
import { routes, settle, turnDay, World } from '../../world';
import privileges from './privileges';

const NOON = Date.UTC(2026, 5, 1, 12);
const DAY = 86_400_000;
beforeEach(() => void vi.useFakeTimers({ now: NOON, toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

const send = (player: Player, route: string, body = {}) => answer(routes.get(`game.${route}`)!, player, body);

function owner(id: number): Player {
  const player = new World().player('demo');
  player.gain([{ id: DIAMOND, num: 10_000 }]);
  const payId = privileges.tables!.chargePrivilege2.find((row) => row.id === id)!.data;
  send(player, 'payHandler.pay', { payId, ext: {} });
  settle(player);
  return player;
}

/** The diamonds that it takes. */
function priceOf(player: Player, act: () => unknown): number {
  const before = player.count(DIAMOND);
  act();
  return before - player.count(DIAMOND);
}

test('privileges give what they are sold for, until they end', () => {
  const hurried = owner(2);
  const speedUp = () => priceOf(hurried, () => send(hurried, 'workShopHandler.quicken'));
  expect(Array.from({ length: 8 }, speedUp).filter((price) => price <= 0).length).toBe(7);

  const saver = owner(10);
  saver.spend([{ id: 7301, num: saver.count(7301) }]);
  const draw = () => priceOf(saver, () => send(saver, 'luckyDrawHandler.operation', { id: 38, num: 10 }));
  expect(draw()).toBe(1_440);

  const grand = owner(9);
  const mailsOf = () => grand.data.mails.filter(({ format }) => format === 94).length;
  const mails = [1, 2, 40].map((day) => {
    vi.setSystemTime(NOON + (day - 1) * DAY);
    turnDay(grand);
    turnDay(hurried);
    return mailsOf();
  });
  expect(mails).toEqual([1, 2, 30]);
  settle(hurried);
  expect(Array.from({ length: 4 }, speedUp).filter((price) => price <= 0).length).toBe(3);
});
