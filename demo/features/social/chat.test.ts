import { expect, test, vi } from 'vitest';
import type { ChatMessage } from '@/social/chat/chatData';
import { answer } from '../../args';
import type { Body } from '../../feature';
import { enter, routes, World } from '../../world';

test('what the player says in a guild is there at the next login, and gone once he is in another', () => {
  const player = new World().player('newcomer');
  const push = vi.spyOn(player, 'push');
  const ask = (route: string, body: Body = {}) => answer(routes.get(`game.${route}`)!, player, body);
  const own = () => {
    enter(player);
    const { msgs } = push.mock.calls.findLast(([route]) => route === 'on_chat_msg_record')![1] as {
      msgs: ChatMessage[];
    };
    return msgs.filter(({ senderInfo }) => senderInfo?.userId === player.userId).map(({ content }) => content);
  };
  own();
  const heard = [1002, 1006].map((guildId) => {
    ask('guildHandler.applyGuild', { guildId });
    ask('chatHandler.sendGuildMsg', { content: `Hello, ${guildId}` });
    const said = own();
    ask('guildHandler.exitGuildList');
    player.changeUser({ exitGuildTime: 0 });
    return said;
  });
  expect(heard).toEqual([['Hello, 1002'], ['Hello, 1006']]);
});
