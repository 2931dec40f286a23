import { expect, test } from 'vitest';
import { ActivityType } from '@/timed/activityTypes';
import { answer } from '../../args';
import { Refusal } from '../../feature';
import { OTHERS } from '../../others';
import { routes, World } from '../../world';

test('players help each other, and nobody themselves', () => {
  const player = new World().player('newcomer');
  const activityId = 10 * ActivityType.waveChallenge;
  const help = (toUserId: number) =>
    answer(routes.get('game.activityHandler.assistanceHelp')!, player, { activityId, toUserId });
  const { userId } = OTHERS[0];
  help(userId);
  expect(() => help(player.userId)).toThrow(Refusal);
  expect(player.data.userData.activityAssistanceData).toMatchObject({
    helpOtherUserMap: { [userId]: 1 },
    helpUserMap: { [userId]: 1 },
  });
});
