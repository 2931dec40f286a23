import { afterEach, expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { DAY } from '../../durations';
import { type Body, Refusal } from '../../feature';
import { routes, turnDay, World } from '../../world';
import { guildOf, OWN } from './guild';

const [LUCKY, MEMBERS] = [5, 5];

afterEach(() => void vi.useRealTimers());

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

test('what other members send counts among the packs that the guild can buy', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  guildOf(player);
  for (const _ of Array(7)) {
    vi.setSystemTime(Date.now() + DAY);
    turnDay(player);
    const { heartGiftMap = {}, buyNumMap = {} } = guildOf(player).giftData!;
    for (const { senderInfo, giftId } of Object.values(heartGiftMap)) {
      expect(buyNumMap[senderInfo.userId]?.[giftId]).toBeGreaterThan(0);
    }
  }
});

test('lucky gifts go with the player from guild to guild, once', () => {
  const player = new World().player('demo');
  const ask = (route: string, body: Body = {}) => answer(routes.get(`game.guildHandler.${route}`)!, player, body);
  const send = () => ask('giveLuckyGift', { giftId: LUCKY, content: '' });
  const goTo = (guildId: number) => {
    ask('exitGuildList');
    player.changeUser({ exitGuildTime: 0 });
    ask('applyGuild', { guildId });
  };
  goTo(1002);
  send();
  goTo(OWN);
  send();
  expect(send).toThrow(Refusal);
});
