import { expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { routes, World } from '../../world';
import { guildOf } from './guild';

const [LUCKY, MEMBERS] = [5, 5];

test('members take shares of what the player sends, and leave him one', () => {
  vi.useFakeTimers();
  const player = new World().player('demo');
  answer(routes.get('game.guildHandler.giveLuckyGift')!, player, { giftId: LUCKY, content: '' });
  const { luckyGiftMap = {}, recordMap = {} } = guildOf(player).giftData!;
  const [uuid] = Object.entries(luckyGiftMap).find(([, { senderInfo }]) => senderInfo.userId === player.userId)!;
  vi.advanceTimersByTime(60_000);
  const takers = Object.keys(recordMap[uuid] ?? {}).map(Number);
  expect(takers.length).toBeGreaterThan(0);
  expect(takers.length).toBeLessThan(MEMBERS);
  expect(takers.filter((id) => !guildOf(player).userMap[id])).toEqual([]);
  expect(answer(routes.get('game.guildHandler.receiveLuckyGift')!, player, { uuid })).not.toBeNull();
});
