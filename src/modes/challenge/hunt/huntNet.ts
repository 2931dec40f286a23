/*
 * Wraps each request of the hunt in a typed method, so that callers never spell out a route.
 * Requests whose failure the caller must handle go through askOr, the others through send. Most
 * callbacks carry no data, because the changed record arrives by push and is read from huntData;
 * only rewards, battle results, teams and the like come back as a result.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import type { BattleUserData } from '@/battle/BattleInfo';
import type { Settlement } from '@/battle/battleModes';
import { ask, askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import type { HuntTeam } from './huntRecords';

type Done = () => void;
type Rewards = { rewardArr?: ItemAmount[] };

export interface HuntChallenge {
  mapIndex: number;
  eventIncId: number;
  /** 0 for an event that isn't the last. */
  finalEventId: number;
  /**
   * A string, unlike the numeric mapId of the shop, treasure and mine requests; the data for
   * ending a battle has it as a string too.
   */
  mapId: string;
  bSkip: boolean;
}

/**
 * All fields are optional, since challenge hands over an empty object when the reply has no
 * result.
 */
export interface HuntResult extends Rewards {
  bWin?: boolean;
  userData1?: BattleUserData;
  userData2?: BattleUserData;
}

/**
 * Takes no failure callback, so a screen that has to undo something when a request fails needs a
 * method built on askOr.
 */
const send = <T>(operation: string, data: object, done: (result: T) => void): void =>
  ask<T>(`game.huntHandler.${operation}`, data, done);

/** Settles a battle that was played. */
const ending =
  (operation: string) =>
  (
    data: { uuid: string; mapId: string },
    settled: (settlement: Settlement) => void,
    failed: (reply: RouteResponse) => void,
  ): void =>
    askOr<HuntResult>(
      `game.huntHandler.${operation}`,
      data,
      ({ result }) => settled({ ...result, rewards: result?.rewardArr }),
      failed,
    );

/** What the hunt asks the server for. What has changed by that was pushed when the callback runs. */
export class huntNet {
  // ---- Battles

  static challenge = (data: HuntChallenge, done: (result: HuntResult) => void, failed: Done): void =>
    askOr<HuntResult>('game.huntHandler.challenge', data, ({ result }) => done(result ?? {}), failed);

  /** For a battle that is played: its report comes as a push. */
  static startChallenge = (data: HuntChallenge, failed: Done): void =>
    askOr('game.huntHandler.challenge', data, undefined, failed);

  /**
   * Passes no success callback, like startChallenge: only a failure comes back to the caller.
   */
  static taskChallenge = (taskId: number, failed: Done): void =>
    askOr('game.huntHandler.taskChallenge', { taskId }, undefined, failed);

  /**
   * Both of these come from ending and differ just in the route. The settlement keeps the fields
   * of the result and gets rewardArr once more as rewards, which is undefined if the reply has no
   * result.
   */
  static endChallenge = ending('endChallenge');
  static endTaskChallenge = ending('endTaskChallenge');

  /** Whether the leader of a task can still be fought. */
  static taskChallengeCheck = (taskId: number, allowed: Done, refused: Done): void =>
    askOr<{ isAllowed: boolean }>('game.huntHandler.taskChallengeCheck', { taskId }, ({ result }) =>
      result?.isAllowed ? allowed() : refused(),
    );

  /**
   * A missing result becomes an empty object, so callers can read rewardArr at once but must
   * expect it to be undefined.
   */
  static publishTaskEndChallenge = (done: (result: Rewards) => void, failed: Done): void =>
    askOr<Rewards>('game.huntHandler.publishTaskEndChallenge', {}, ({ result }) => done(result ?? {}), failed);

  // ---- Progress

  static gradeLevel = (totalCombat: number, done: Done): void => send('gradeLevel', { totalCombat }, done);
  /**
   * Sends the race alone, neither level nor price; the new level is read from the hunt record
   * afterwards.
   */
  static campLevelUp = (race: number, done: Done): void => send('campLevelUp', { race }, done);
  /**
   * Hands on the result as ask delivers it, without the empty object that publishTaskEndChallenge
   * puts in place of a missing one.
   */
  static getHookReward = (done: (result: Rewards) => void): void => send('getHookReward', {}, done);

  // ---- Teams

  static getTeams = (
    mapIndex: number,
    done: (result: { teamMap: Record<string, HuntTeam>; selfTeamIncId: number }) => void,
  ): void => send('getTeams', { mapIndex }, done);
  /**
   * A team is for one leader, so the map index goes together with finalEventId, here and when
   * joining.
   */
  static createTeam = (mapIndex: number, finalEventId: number, done: Done): void =>
    send('createTeam', { mapIndex, finalEventId }, done);
  static joinTeam = (teamIncId: number, mapIndex: number, finalEventId: number, done: Done): void =>
    send('joinTeam', { teamIncId, mapIndex, finalEventId }, done);
  /**
   * Needs no team id, whereas exitTeam has to name the team that is left.
   */
  static dissolveTeam = (done: Done): void => send('dissolveTeam', {}, done);
  static exitTeam = (teamIncId: number, done: Done): void => send('exitTeam', { teamIncId }, done);

  // ---- Recruiting

  static firstHeroCall = (heroIds: readonly number[], done: Done): void => send('firstHeroCall', { heroIds }, done);
  /**
   * done gets no list: who is on offer stands in generalCallHeroMap of the hunt record.
   */
  static enterGeneralHeroCall = (done: Done): void => send('enterGeneralHeroCall', {}, done);
  static generalHeroCall = (heroId: number, done: Done): void => send('generalHeroCall', { heroId }, done);
  static generalHeroCallRefresh = (done: Done): void => send('generalHeroCallRefresh', {}, done);

  // ---- Events of a map

  static enterCharShop = (mapId: number, eventIncId: number, done: Done): void =>
    send('enterCharShop', { mapId, eventIncId }, done);
  /**
   * Event numbers count within a map, so each request about an event carries mapId as well.
   */
  static refreshCharShop = (mapId: number, eventIncId: number, done: Done): void =>
    send('refreshCharShop', { mapId, eventIncId }, done);
  static charShopBuy = (mapId: number, eventIncId: number, charId: number, done: Done): void =>
    send('charShopBuy', { mapId, eventIncId, charId }, done);
  static enterTreasure = (mapId: number, eventIncId: number, done: Done): void =>
    send('enterTreasure', { mapId, eventIncId }, done);
  /**
   * treasureId picks one of the treasures that selectTreasureMap holds for this event.
   */
  static selectTreasure = (mapId: number, eventIncId: number, treasureId: number, done: Done): void =>
    send('selectTreasure', { mapId, eventIncId, treasureId }, done);
  /** What was gathered in a mine decides what it brings. */
  static mineralCollection = (
    mapId: number,
    eventIncId: number,
    score: number,
    done: (result: Rewards) => void,
    failed: Done,
  ): void =>
    askOr<Rewards>(
      'game.huntHandler.mineralCollection',
      { mapId, eventIncId, score },
      ({ result }) => done(result ?? {}),
      failed,
    );

  // ---- Tasks

  static enterTask = (done: Done): void => send('enterTask', {}, done);
  /**
   * Besides the rewards, the result can carry rewardFetterLev, which callers must treat as
   * optional.
   */
  static receiveTask = (taskId: number, done: (result: Rewards & { rewardFetterLev?: number }) => void): void =>
    send('receiveTask', { taskId }, done);
  static publishTask = (taskId: number, done: Done): void => send('publishTask', { taskId }, done);
  static cancelPublishTask = (taskId: number, done: Done): void => send('cancelPublishTask', { taskId }, done);
}
