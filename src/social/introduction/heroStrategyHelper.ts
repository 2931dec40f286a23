import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { askOr } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import type { RouteResponse } from '@/net/protocol/SocketClient';

declare module '@/net/loginData' {
  interface LoginData {
    heroStrategyData: HeroStrategyData;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** How often the player has liked a comment or a line-up, by its `dataId`. */
    heroStrategyData: { commentClickMap?: Record<string, number>; teamClickMap?: Record<string, number> };
  }
}

export interface HeroStrategyData {
  /** By the unit's table id. */
  hotMatchMap?: Record<string, HeroHotMatch>;
}

/** What most players give a unit. Each `rate` is the percentage of players who do. */
export interface HeroHotMatch {
  pilotIdArr: { pilotId: number; rate: number }[];
  attrArr: { attr: string; rate: number }[];
  equipSkillArr: { skillId: number; rate: number }[];
  chipSkillArr: { skillId: number; rate: number }[];
}

/** What a player has posted for others to like. */
export interface Post {
  dataId: string;
  nickname: Written;
  clickNum: number;
  /** Milliseconds since 1970. */
  createTime: number;
}

export interface HeroCommentEntry extends Post {
  content: Written;
}

export interface LineupToShare {
  formationId: number;
  /** Table ids, by slot. */
  heroIdList: number[];
  techId: number;
  tacticsType: number;
  reinforceIdList: number[];
  exSkillList: number[];
  remark: Written;
}

export interface SharedLineup extends Post, LineupToShare {}

/** A page of a unit's board, from 1. One with fewer than 10 entries is the last. */
export interface BoardPage {
  heroId: number;
  page: number;
}

type Then<T = unknown> = (reply: RouteResponse<T>) => void;

const strategy: HeroStrategyData = ofPlayer({});

/** What players make of a unit: the builds they favour, their comments and the line-ups they share. */
export class heroStrategyHelper {
  static getHeroStrategyData(): HeroStrategyData {
    return strategy;
  }

  static mergeBagData(told: HeroStrategyData, isChange = true): void {
    takeData(strategy, told, isChange);
  }

  /** Calls back after any answer. For what only flies by, players don't wait: it is asked `unseen`. */
  static commentList(page: BoardPage, answered: Then<{ commentArr: HeroCommentEntry[] }>, unseen?: boolean): void {
    Invoke.Net.request('game.heroStrategyHandler.commentList', page, answered, unseen);
  }

  static comment(comment: { heroId: number; content: Written }, onDone?: Then, onFailed?: Then): void {
    askOr('game.heroStrategyHandler.comment', comment, onDone, onFailed);
  }

  /** The player's record has the like before the reply comes. */
  static commentClickLike(comment: { dataId: string }, onDone?: Then): void {
    send('commentClickLike', comment, onDone);
  }

  /** Calls back after any answer. */
  static battleTeamList(page: BoardPage, answered: Then<{ battleTeamArr: SharedLineup[] }>): void {
    Invoke.Net.request('game.heroStrategyHandler.battleTeamList', page, answered);
  }

  /** The player's record has the like before the reply comes. */
  static battleTeamClickLike(lineup: { dataId: string }, onDone?: Then): void {
    send('battleTeamClickLike', lineup, onDone);
  }

  static setBattleTeam(lineup: LineupToShare, onDone?: Then, onFailed?: Then): void {
    askOr('game.heroStrategyHandler.setBattleTeam', lineup, onDone, onFailed);
  }
}

function send<T>(action: string, data: object, onDone?: Then<T>): void {
  Invoke.Net.request<T>(`game.heroStrategyHandler.${action}`, data, (reply) => {
    if (reply.code === 200) onDone?.(reply);
  });
}

onLoginData('heroStrategyData', heroStrategyHelper.mergeBagData);
connectorHelper.on('on_hero_strategy_change', heroStrategyHelper.mergeBagData);
