import type { Claim } from '@/bag/ClaimRow';
import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import type { PlayerHead } from '@/player/headPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { sendMsg } from '@/timed/activityRequests';
import { activityRows } from '@/timed/activityRows';
import { hasClaimable } from '@/timed/claims';

declare module '@/core/tables' {
  interface Tables {
    /** The opponents of each group, one after the other. */
    eventOpenTrialStage: TrialStageEntry & { id: number };
    eventOpenTrialQuest: TrialQuestEntry & { id: number; stage_group: number };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.eventOpenTrial]: {
      state: {
        /** The group that the player is in, and the next opponent there; both begin at 1. */
        stage: number;
        order: number;
        /** Set once all are beaten. */
        finishStage: number;
        /** The quests whose rewards were taken. */
        taskMap: Record<string, object>;
      };
    };
  }
}

/** How far the quests of a trial are, by their ids. */
type Progress = Record<string, { taskMap?: Record<string, { num?: number }> }>;

declare module '@/net/loginData' {
  interface LoginData {
    activity576Data: Progress;
  }
}

export interface TrialStageEntry {
  order: number;
  npc: number;
  reward: ItemAmount[];
  power: number;
}

interface TrialQuestEntry {
  quest_id: number;
  /** So many players have to get past that opponent. */
  stage_id: number;
  clear_num: number;
  reward: ItemAmount[];
}

export type TrialQuest = TrialQuestEntry & Claim & { num: number };

/** A battle that somebody has won here. */
export interface TrialRecordEntry {
  userId: number;
  order: number;
  combatArr: readonly number[];
  /** The units of each queue; empty places have none. */
  heroDataArr: readonly (readonly { heroId?: number; level: number; star: number }[])[];
  battleUuid: string;
}

export type TrialUsers = Record<string, PlayerHead & { nickname: Written }>;

const SCENE = BATTLE_SCENE.ACTIVITY_TRIAL;
/** What the server is asked for. */
const MODE = { battle: 1, settle: 2, claim: 3, records: 4 };

/** The trial of a new server: a line of opponents, and quests that all its players fulfil together. */
@ofPlayer
export class openserverTrialHelper {
  private static activity576Data: Progress = {};

  static readonly mergeBagData = (told: Progress, isChange = true): void => {
    takeData(openserverTrialHelper.activity576Data, told, isChange);
    Invoke.Event.emit(EventKeyEnum.OPENSERVERTRIALFIRST);
    ReminderProxy.changeValue(Red.OPENSERVERTRIALTASK);
  };

  static getState(activityId: number) {
    return ActivityHelper.getActivityData(ActivityType.eventOpenTrial, activityId) ?? {};
  }

  static getHeroTask(activityId: number): TrialStageEntry[] {
    const { stage = 1 } = openserverTrialHelper.getState(activityId);
    return Invoke.Config.getRowInfos('eventOpenTrialStage', 'id', stage);
  }

  static getTaskConfig(activityId: number): TrialQuest[] {
    const { stage = 1, taskMap: taken = {} } = openserverTrialHelper.getState(activityId);
    const progress = openserverTrialHelper.activity576Data[activityId]?.taskMap ?? {};
    return activityRows(activityId, 'eventOpenTrialQuest')
      .filter(({ stage_group }) => stage_group === stage)
      .map((quest) => {
        const { num = 0 } = progress[quest.quest_id] ?? {};
        const isReceived = taken[quest.quest_id] !== undefined;
        return { ...quest, num, isReceived, isAchieve: !isReceived && num >= quest.clear_num };
      });
  }

  static getTask(activityId: number): number {
    return hasClaimable(openserverTrialHelper.getTaskConfig(activityId));
  }

  static readonly CLAIM = { mode: MODE.claim };

  static askRecords(
    activityId: number,
    done: (reply: { recordArr?: TrialRecordEntry[]; userMap?: TrialUsers }) => void,
  ): void {
    sendMsg<{ recordArr?: TrialRecordEntry[]; userMap?: TrialUsers }>(
      ActivityType.eventOpenTrial,
      { activityId, mode: MODE.records },
      ({ result }) => done(result),
    );
  }

  static goEmbattle(activityId: number, { order, npc }: TrialStageEntry): void {
    CurEmbattleMgr.goEmbattle({
      battleScene: SCENE,
      battleMode: BATTLE_MODE.ATTACK,
      activityKillBoss: { mode: MODE.battle, big: order, activityId },
      npcGroup: npc,
      race_limit: [],
      job_limit: [],
    });
  }
}

battleModes[SCENE] = {
  start({ activityKillBoss }, failed) {
    sendMsg(ActivityType.eventOpenTrial, { ...activityKillBoss! }, () => {}, failed, true);
  },

  end({ mapId, place }, settled, failed) {
    const args = { activityId: place.activityKillBoss!.activityId, mode: MODE.settle, mapId };
    sendMsg<Settlement>(ActivityType.eventOpenTrial, args, ({ result }) => settled(result), failed);
  },

  back({ activityKillBoss }, _settlement, done) {
    ActivityHelper.openUIByActivityId(activityKillBoss!.activityId);
    done();
  },
};

onLoginData('activity576Data', openserverTrialHelper.mergeBagData);
connectorHelper.on('on_activity_576_change', openserverTrialHelper.mergeBagData);
activityPanel(ActivityType.eventOpenTrial, 'mainScene/prefabs/ActivityPrefab/openServerTrial/openserverTrialPrefab');
countActivity(Red.OPENSERVERTRIALTASK, openserverTrialHelper.getTask, ActivityType.eventOpenTrial);
