import type { Written } from '@/core/written';

/** Who plays in matches that others watch. */
export interface LiveUser {
  userId: number;
  nickname: Written;
  level?: number;
  combat?: number;
  flag?: string;
  headFrame?: string | number;
  /** The game server. */
  gameId?: number;
  /** Robots have no card. */
  bRobot?: boolean;
}

export interface LiveUnit {
  heroId: number;
  idAlias: string;
  level: number;
  syncLevel?: number;
  star: number;
}

/** A queue; its units are in the order of the formation's slots. */
export interface LiveLineUp {
  formationId: number;
  heroArr: readonly (LiveUnit | null)[];
}

/** What is known of a match while it goes on. */
export interface LiveMatch {
  userA?: LiveUser | null;
  userB?: LiveUser | null;
  /** 1 for `userA`, 2 for `userB`. */
  winTeamId?: number;
  supportANum?: number;
  supportBNum?: number;
  /** On whom the viewer has bet. */
  supportUserId?: number | null;
}

/** A new pair begins without a result, whatever the server has told of the last one. */
export const NO_RESULT = { battleUuid: undefined, winTeamId: undefined, gameId: undefined, scene: undefined };

/** Servers send an empty record for nobody. */
export const filled = <T extends object>(value?: T | null): T | null =>
  value && Object.keys(value).length > 0 ? value : null;
