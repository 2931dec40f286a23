import { BETTING, pvpDuelHelper } from '@/modes/duel/pvpDuelHelper';

/** Has the match of the duel known, as its own screen does. */
export const watchDuel = (): void => pvpDuelHelper.requestGussInfo(pvpDuelHelper.announceAll);

/** The same while bets are taken, whatever the clock says. */
export const watchBets = (): void =>
  pvpDuelHelper.requestGussInfo(() => {
    pvpDuelHelper.getGussInfo()!.status = BETTING;
    pvpDuelHelper.announceAll();
  });

export const duellist = {
  userId: 930_001,
  nickname: 'Kestrel',
  level: 62,
  flag: '20405',
  headFrame: 1,
  gameId: 1,
  combat: 284_000,
  rank: 1,
  encourageLayer: 5,
  encourageUserCount: 3,
};
