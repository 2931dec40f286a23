import { ActivityHelper, ActivityType } from '@/activities/framework/ActivityHelper';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { TaskKind } from '@/economy/tasks/taskKinds';
import { activityOf } from '@/economy/tasks/taskLists';
import { ask } from '@/net/ask';
import { TooltipText } from '@/ui/overlays/TooltipText';

declare module '@/core/tables' {
  interface Tables {
    wave_challenge: { id: number; help_needed: number };
    wave_challenge_config: { id: WaveSetting; value: readonly number[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    activityAssistanceData?: AssistanceData;
  }
}

type WaveSetting = 'help_limit' | 'extra_help_needed' | 'extra_help_limit';

/** How far the player is in the wave assistance; the activity adds what it reads. */
export interface AssistanceData {
  /** Those whom the player has helped. */
  helpOtherUserMap?: Record<string, number>;
}

/** A player who may want help. */
export interface HelpWanted {
  userId: number;
  level: number;
  /** By player: how often each has helped already. */
  helpUserMap?: Record<string, number>;
}

/** How many levels may lie between two players who help each other. */
const LEVELS = 15;

const setting = (id: WaveSetting): number =>
  Invoke.Config.getRowAttr('wave_challenge_config', 'id', id, 'value', true)?.[0] ?? 0;

const helpersOf = ({ helpUserMap = {} }: HelpWanted): number => Object.keys(helpUserMap).length;

/** The wave assistance, in which players help each other against ever stronger waves. */
export class waveChallengeHelper {
  /** 0 while there is none. */
  static getActivityId(): number {
    return ActivityHelper.getActivityInfoByType(ActivityType.waveChallenge)?.activityId ?? 0;
  }

  static getWaveChallengeData(): AssistanceData | undefined {
    return Invoke.userData.getUserInfo().activityAssistanceData;
  }

  /** How many helpers a player needs. */
  static getHelpNeeded(activityId: number): number {
    const id = ActivityHelper.getActivitySum(activityId) ?? 0;
    return Invoke.Config.getRowAttr('wave_challenge', 'id', id, 'help_needed', true) ?? 0;
  }

  /** How many others the player may still help; a busy day allows more. */
  static getLeftHelpNum(): number {
    const record = waveChallengeHelper.getWaveChallengeData();
    if (!record) return 0;
    const more = activityOf(TaskKind.daily) >= setting('extra_help_needed') ? setting('extra_help_limit') : 0;
    return Math.max(0, setting('help_limit') + more - Object.keys(record.helpOtherUserMap ?? {}).length);
  }

  static helpChallenge(player: HelpWanted, done: () => void): void {
    const activityId = waveChallengeHelper.getActivityId();
    if (!activityId) return;
    const distance = Math.abs(player.level - Invoke.userData.getLevel());
    if (!waveChallengeHelper.getLeftHelpNum()) TooltipText.i18nShow('9_wavechallenge_32');
    else if (helpersOf(player) >= waveChallengeHelper.getHelpNeeded(activityId)) {
      TooltipText.i18nShow('9_wavechallenge_33');
    } else if (distance > LEVELS) TooltipText.i18nShow('9_wavechallenge_34', [`${LEVELS}`]);
    else ask('game.activityHandler.assistanceHelp', { activityId, toUserId: player.userId }, done);
  }
}
