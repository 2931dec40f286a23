import { expect, test, vi } from 'vitest';
import { ActivityType } from '@/timed/activityTypes';
import { answer } from '../../args';
import { DAY } from '../../durations';
import { Refusal } from '../../feature';
import { OTHERS } from '../../others';
import { routes, turnDay, World } from '../../world';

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

test('days away bring as many tries as others', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('newcomer');
  const triesAfter = (days: number) => {
    vi.setSystemTime(Date.now() + days * DAY);
    turnDay(player);
    return player.data.userData.activityAssistanceData;
  };
  expect(triesAfter(3)).toMatchObject({ canBattleCount: 2 + 3 * 2 });
  // The event has begun anew two days before.
  expect(triesAfter(11)).toMatchObject({ canBattleCount: 3 * 2 });
  vi.useRealTimers();
});
