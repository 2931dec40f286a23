import type { ItemAmount } from '@/bag/ItemAmount';
import type { Written } from '@/core/written';
import type { ColstarEvents } from './pvpColstarLogMgr';

type IdMap<T> = Readonly<Record<string, T>>;

/** The star-map war as the server sends it: all of it at login, then what has changed. A camp's id is its home point. */
export interface ColstarData {
  /** Nothing in it once a season is over. */
  mapDataMap?: ColstarMap;
  /** What players have won at the turntable. */
  lotteryRewardMap?: IdMap<{ nickname: Written; rewardArr?: readonly ItemAmount[] }>;
}

export interface ColstarMap {
  /** By camp: the game servers that fight for it, with the mean level of each one's players. */
  matchDataMap?: IdMap<{ gameIds: readonly number[]; meanLevelMap?: IdMap<number> }>;
  userGameDataMap?: IdMap<ColstarUser>;
  /** The camps of each alliance. */
  unionCampIdArrList?: readonly (readonly number[])[];
  campScoreMap?: IdMap<{ score: number; createTime: number }>;
  strongPointMap?: IdMap<ColstarPoint>;
  eventRecoedMap?: ColstarEvents;
}

export interface ColstarUser {
  /** Counted from 0. */
  teamMap?: IdMap<ColstarTeam>;
  /** Rewards of points from this one on haven't been taken. */
  rewardFlag?: number;
  /** 1 lets those of the same camp send the teams. */
  dispatchRule?: number;
}

export interface ColstarTeam {
  strongPointId: number;
  dispatchRule?: number;
  combat?: number;
}

export interface ColstarPoint {
  campId?: number;
  /** By camp: a number for each reward. */
  rewardDataMap?: IdMap<IdMap<unknown>>;
  /** What has turned up there, of table `colstarRandomreward`. */
  randomRewardId?: number;
}

/** The player's own part in the war. */
export interface UserColstarData {
  /** The reward for reading the guide was taken. */
  bStrategyReward?: boolean | number;
  eventRecoedMap?: ColstarEvents;
  todayBuyAtkToken?: number;
  todayBuyMoveToken?: number;
  /** Since when the next token of each kind has been on its way. */
  atkTokenTime?: number;
  moveTokenTime?: number;
  /** By goods. */
  randomShopBuyCountMap?: IdMap<number>;
  totalBattleWinCount?: number;
}

declare module '@/net/loginData' {
  interface LoginData {
    colstarData: ColstarData;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    userColstarData: UserColstarData;
  }
}
