import type { Written } from '@/core/written';

/** One of the two players of a battle that was fought. */
export interface PvpBattleSide {
  userId?: number;
  nickname?: Written;
  flag?: string | number;
  gender?: string;
  headFrame?: string | number;
  /** The game server. */
  gameId?: number;
  combat?: number;
  /** Modes with several teams send the combat of each. */
  combatArr?: readonly number[];
  rank?: number;
  integral?: number;
  integral2?: number;
  /** What the battle has changed of the points. */
  changeIntegral?: number;
  /** Set for robots. */
  npcId?: number;
}

/** A battle between players that can be watched again; the attacker stands at the left. */
export interface PvpBattleRecord {
  /** Names the video. */
  uuid?: string;
  /** 1 if the attacker won, 2 if the defender did. */
  winTeamId: number;
  atkUserInfo: PvpBattleSide;
  defUserInfo: PvpBattleSide;
}
