import type { Settlement } from '@/battle/battleModes';
import { ask } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { type ActivityResult, sendMsg, showRewards } from '@/timed/activityRequests';
import { ActivityType } from '@/timed/activityTypes';

type Failed = (reply: RouteResponse) => void;

const TYPE = ActivityType.waveChallenge;
const MODE = { battle: 1, end: 2 };

/** What the wave assistance asks the server for. Claims show what they bring. */
export class waveChallengeNet {
  static sendMsg_getDailyReward(activityId: number): void {
    ask<ActivityResult>('game.activityHandler.receiveAssistanceBattleReward', { activityId }, showRewards);
  }

  static sendMsg_getHelpSuccessReward(activityId: number): void {
    ask<ActivityResult>('game.activityHandler.receiveAssistanceHelpReward', { activityId }, showRewards);
  }

  /** Claims all that the waves have brought so far. */
  static sendMsg_receiveWaveReward(activityId: number): void {
    ask<ActivityResult>('game.activityHandler.receiveAssistanceWaveReward', { activityId }, showRewards);
  }

  static sendMsg_WaveChallengeHelp(activityId: number, toUserId: number, done: () => void): void {
    ask('game.activityHandler.assistanceHelp', { activityId, toUserId }, done);
  }

  /** Asks for the battle of a wave; its report comes as a push. */
  static sendMsg_Challenge(activityId: number, mapId: string, failed: Failed): void {
    sendMsg(TYPE, { activityId, mapId, mode: MODE.battle }, () => {}, failed, true);
  }

  static sendMsg_ChallengeEnd(
    activityId: number,
    mapId: string,
    done: (settlement: Settlement) => void,
    failed: Failed,
  ): void {
    sendMsg<Settlement>(TYPE, { activityId, mapId, mode: MODE.end }, ({ result }) => done(result), failed);
  }

  static sendMsg_GiveUp(activityId: number, done: () => void, failed: Failed): void {
    sendMsg(TYPE, { activityId, mode: MODE.end, bGiveUp: true }, done, failed);
  }
}
