import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { AppConst } from '@/core/AppConst';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import type { ServerMoment } from '@/core/ServerMoment';
import { SystemTool } from '@/core/SystemTool';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { embattleAgainst } from '@/formation/embattleAgainst';
import { ask, askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { openWanted } from '@/ui/screens/openScreen';
import { type AskedRecords, askRecords } from '../records/askRecords';

/** How the player stands, as last fetched. */
export interface PointsRaceData extends PointsRaceScores {
  /** The race runs across servers. */
  bCross?: boolean;
  everyChallengeCount?: number;
  totalChallengeCount?: number;
  /** Free challenges. */
  remainCount?: number;
  /** When the race ends. */
  endTime?: number;
}

export interface PointsRaceScores {
  myIntegral?: number;
  myRank?: number;
  myCrossRank?: number;
}

/** Somebody whom the player may challenge. */
export interface PointsRaceOpponent {
  userId: number;
  nickname: Written;
  flag: string;
  headFrame: number;
  level: number;
  gameId: number;
  combat: number;
  integral: number;
  rank?: number;
  /** Of robots: their group. */
  npcId?: number;
}

export interface PointsRaceChallenge {
  userId: number;
  npcId?: number;
}

export interface PointsRaceStatistics {
  historyMaxIntegral: number;
  historyMaxRank: number;
  historyMaxWin: number;
  cumulativeWin: number;
  quarterWinRace: number;
  cumulativeWinRace: number;
  list?: UnitAverages[];
}

/** What one of the player's units does in a battle. */
export interface UnitAverages {
  idAlias: string;
  battleCount: number;
  averageBattleHurt: number;
  averageBattleAddHp: number;
  averageBattleSubHp: number;
}

interface SeasonRecord {
  quarterChallengeCount?: number;
  /** The boxes that were claimed, by their counts. */
  receiveGiftArr?: number[];
  everyChallengeCount?: number;
}

declare module '@/player/userInfo' {
  interface UserInfo {
    pvpIngData: SeasonRecord & { totalWinCount?: number };
  }
}

declare module '@/player/serverRedData' {
  interface TakenOver {
    pvpIngRedMap?: boolean;
  }
}

declare module '@/formation/EmbattleParam' {
  interface EmbattleModes {
    pvpIngInfo?: PointsRaceChallenge;
  }
}

declare module '@/core/tables' {
  interface Tables {
    pvp_sport_config: { name: string; value: (number | ItemAmount)[] };
    pvp_sport_challenge_award: { count: number; reward: ItemAmount[] };
  }
}

const HANDLER = 'game.pvpIngHandler.';
const SCREEN = 'mainScene/prefabs/pvpPointsRace/pvpPointsRace';
const SCORES = ['myIntegral', 'myRank', 'myCrossRank'] as const;

/** A setting of the race; most are lists of one. */
export const raceConfig = <T extends number | ItemAmount = number>(name: string): readonly T[] =>
  (Invoke.Config.getRowAttr('pvp_sport_config', 'name', name, 'value') ?? []) as T[];

type Done = (reply: RouteResponse<Settlement & PointsRaceScores>) => void;

/** The points race: three opponents at a time, points for each battle, and a settlement every day. */
@ofPlayer
export class pvpPointsRaceHelper {
  private static myData: PointsRaceData | null = null;

  static setMyData(data: PointsRaceData): PointsRaceData {
    pvpPointsRaceHelper.myData = data;
    return data;
  }

  static getMyData(): PointsRaceData | null {
    return pvpPointsRaceHelper.myData;
  }

  static getSeason(): SeasonRecord {
    return Invoke.userData.getUserInfo().pvpIngData ?? {};
  }

  // ---- The pause around the daily settlement

  static getSettlementStartTime(): ServerMoment {
    const [hour = 0, minute = 0, second = 0] = raceConfig('rank_day_reward');
    return Invoke.userData.getServerRefreshMoment().at(hour, minute, second);
  }

  static getSettlementEndMoment(): ServerMoment {
    return pvpPointsRaceHelper.getSettlementStartTime().add(raceConfig('daily_stop_combat_time')[0] ?? 0, 'second');
  }

  static isSettling(): boolean {
    const now = Invoke.userData.getServerRefreshMoment().valueOf();
    const start = pvpPointsRaceHelper.getSettlementStartTime().valueOf();
    return now >= start && now < pvpPointsRaceHelper.getSettlementEndMoment().valueOf();
  }

  // ---- Requests

  static requestMyData(done: () => void): void {
    ask<PointsRaceData>(`${HANDLER}getMyData`, {}, (data) => {
      pvpPointsRaceHelper.setMyData(data);
      Invoke.serverRedData.getCTakeoverSRedMap().pvpIngRedMap = true;
      recount();
      done();
    });
  }

  static receiveGiftArr(done: (rewards: ItemAmount[]) => void): void {
    ask<{ rewardArr?: ItemAmount[] }>(`${HANDLER}receiveGiftArr`, {}, ({ rewardArr = [] }) => {
      recount();
      done(rewardArr);
    });
  }

  static matching(bRefresh: boolean, done: (opponents: PointsRaceOpponent[]) => void): void {
    ask<{ userArr?: PointsRaceOpponent[] }>(`${HANDLER}matching`, { bRefresh }, ({ userArr = [] }) => done(userArr));
  }

  /** The server's report of the battle comes as a push. */
  static challenge(opponent: PointsRaceChallenge, done?: Done, failed?: (reply: RouteResponse) => void): void {
    const isTesting = AppConst.isWebTest() && SystemTool.getUrlParamValue('pvpDebug') === '1';
    const sent = isTesting ? { ...opponent, debug: 1 } : opponent;
    askOr<Settlement & PointsRaceScores>(`${HANDLER}challenge`, sent, (reply) => fought(reply, done), failed);
  }

  /** For players who don't want to watch: the reply says how it ended. */
  static challengeAndSettlement(opponent: PointsRaceChallenge, done: Done): void {
    askOr<Settlement & PointsRaceScores>(`${HANDLER}challengeAndSettlement`, opponent, (reply) => {
      takeScores(reply.result);
      fought(reply, done);
    });
  }

  static challengeSettlement(sent: { mapId: string }, done: Done, failed?: (reply: RouteResponse) => void): void {
    const settled: Done = (reply) => {
      takeScores(reply.result);
      Invoke.Event.emit(EventKeyEnum.pvpPointsRace_updateUI);
      done(reply);
    };
    askOr<Settlement & PointsRaceScores>(`${HANDLER}challengeSettlement`, sent, settled, failed);
  }

  static getBattleList(answered: AskedRecords): void {
    askRecords(`${HANDLER}getBattleList`, answered);
  }

  static getBattleStatistics(done: (statistics: PointsRaceStatistics) => void): void {
    ask<PointsRaceStatistics>(`${HANDLER}getBattleStatistics`, {}, done);
  }

  /** To the line-up against an opponent. */
  static goEmbattle({ userId, npcId }: PointsRaceOpponent): void {
    const pvpIngInfo = { userId, ...(npcId && { npcId }) };
    embattleAgainst({ userId, npcGroup: npcId }, { battleScene: BATTLE_SCENE.PVP_ING, pvpIngInfo });
  }
}

function fought(reply: RouteResponse<Settlement & PointsRaceScores>, done?: Done): void {
  const data = pvpPointsRaceHelper.getMyData();
  if (data) {
    data.everyChallengeCount = (data.everyChallengeCount ?? 0) + 1;
    data.totalChallengeCount = (data.totalChallengeCount ?? 0) + 1;
  }
  done?.(reply);
}

function takeScores(scores: PointsRaceScores = {}): void {
  const data = pvpPointsRaceHelper.getMyData();
  if (data) for (const name of SCORES) data[name] = scores[name] ?? data[name];
}

const recount = (): void => {
  ReminderProxy.changeValue(Red.PvpIngFreeCount);
  ReminderProxy.changeValue(Red.PvpIngReceiveGift);
};

battleModes[BATTLE_SCENE.PVP_ING] = {
  start: ({ pvpIngInfo }, failed) => pvpPointsRaceHelper.challenge(pvpIngInfo!, undefined, failed),
  end: ({ mapId }, settled, failed) => {
    pvpPointsRaceHelper.challengeSettlement({ mapId }, ({ result }) => settled(result ?? {}), failed);
  },
  back: (_place, _settlement, done) => openWanted(SCREEN, 'TopFullScreen', done),
};

ReminderProxy.registerCommand(Red.PvpIngServer, () => 0);
ReminderProxy.registerCommand(Red.PvpIngFreeCount, () => {
  const { everyChallengeCount = 0 } = pvpPointsRaceHelper.getSeason();
  return Math.max(0, (raceConfig('free_count')[0] ?? 0) - everyChallengeCount);
});
ReminderProxy.registerCommand(Red.PvpIngReceiveGift, () => {
  const { quarterChallengeCount = 0, receiveGiftArr = [] } = pvpPointsRaceHelper.getSeason();
  const boxes = Invoke.Config.getRowInfos('pvp_sport_challenge_award');
  return Number(boxes.some(({ count }) => count <= quarterChallengeCount && !receiveGiftArr.includes(count)));
});
recountWith('pvpIngData', Red.PvpIngFreeCount, Red.PvpIngReceiveGift);
