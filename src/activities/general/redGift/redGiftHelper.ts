import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { playerName } from '@/player/playerName';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';

declare module '@/core/tables' {
  interface Tables {
    eventRedEnvolope: {
      id: number;
      /** What is in an envelope, for all who grab it. */
      pool_item: ItemAmount[];
      /** What has to be paid for each envelope, in cents. */
      add_action_con: number;
      /** So many envelopes a player may grab. */
      receive_limit: number;
      /** So many players may grab one envelope. */
      award_limit: number;
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.redGift]: {
      state: {
        /** In cents. */
        payAmount: number;
        /** The envelopes that the player has sent: those that count against the allowance, and all. */
        totalSendNum: number;
        sendNum: number;
        /** Those that the player has grabbed. */
        receiveNum: number;
      };
    };
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    activity565Data: Envelopes;
  }
}

export interface Grab {
  userId: number;
  timeStamp: number;
  num: number;
}

export interface Envelope {
  userId: number;
  nickName?: Written;
  /** When it was sent, in milliseconds. */
  timeStamp: number;
  areaType: Audience;
  recordMap: Record<string, Grab>;
}

/** The player's own envelopes may come without a name. */
export const senderOf = ({ nickName }: Envelope): Written =>
  playerName(nickName || Invoke.userData.getUserInfo().nickname);

/** Who may grab an envelope. */
export enum Audience {
  all = 1,
  /** The sender's guild. */
  guild = 2,
}

/** The envelopes that players have sent, by activity. */
type Envelopes = Record<string, { redEnvolopeMap: Record<string, Envelope> }>;

/** The red envelopes that paying players send to the others. */
@ofPlayer
export class redGiftHelper {
  private static data: Envelopes = {};

  static mergeBagData(told: Envelopes, isChange = true): void {
    takeData(redGiftHelper.data, told, isChange);
    EventManager.Event.emit(EventKeyEnum.REDGIFT);
  }

  static getActivity565Data(): Envelopes {
    return redGiftHelper.data;
  }

  static getRedConfig(activityId: number) {
    const { sum } = ActivityHelper.getActivityInfoById(activityId)?.dataList ?? {};
    return sum ? Invoke.Config.getRowInfo('eventRedEnvolope', 'id', sum) : null;
  }

  /** How many envelopes the player may still send. */
  static getAllowance(activityId: number): number {
    const { payAmount = 0, totalSendNum = 0 } = ActivityHelper.getActivityData(ActivityType.redGift, activityId) ?? {};
    const price = redGiftHelper.getRedConfig(activityId)?.add_action_con;
    return price ? Math.max(0, Math.floor(payAmount / price) - totalSendNum) : 0;
  }

  /** The envelopes of the activity with their keys, the newest first. */
  static getEnvelopes(activityId: number): (Envelope & { key: string })[] {
    return Object.entries(redGiftHelper.data[activityId]?.redEnvolopeMap ?? {})
      .map(([key, envelope]) => ({ ...envelope, key, recordMap: envelope.recordMap ?? {} }))
      .sort((a, b) => b.timeStamp - a.timeStamp);
  }

  /** Whether the player has grabbed as many as anybody may. */
  static hasEnough(activityId: number): boolean {
    const config = redGiftHelper.getRedConfig(activityId);
    const { receiveNum = 0 } = ActivityHelper.getActivityData(ActivityType.redGift, activityId) ?? {};
    return config !== null && receiveNum >= config.receive_limit;
  }

  /** Those that wait for the player. */
  static getGrabbable(activityId: number): (Envelope & { key: string })[] {
    const config = redGiftHelper.getRedConfig(activityId);
    if (!config || redGiftHelper.hasEnough(activityId)) return [];
    const { userId } = Invoke.userData.getUserInfo();
    return redGiftHelper.getEnvelopes(activityId).filter((envelope) => {
      const grabs = Object.values(envelope.recordMap);
      if (envelope.areaType === Audience.guild && !Invoke.guildData.isMember(envelope.userId)) return false;
      return grabs.length < config.award_limit && !grabs.some((grab) => grab.userId === userId);
    });
  }

  static getGrabCount(activityId: number): number {
    return redGiftHelper.getGrabbable(activityId).length;
  }

  static getRed(activityId: number): number {
    return Number(!ActivityHelper.isEnded(activityId) && redGiftHelper.getAllowance(activityId) > 0);
  }
}

activityPanel(ActivityType.redGift, 'mainScene/prefabs/ActivityPrefab/redGift/redGiftPrefab');
countActivity(Red.REDGIFT, redGiftHelper.getRed, ActivityType.redGift);
onLoginData('activity565Data', redGiftHelper.mergeBagData);
connectorHelper.on('on_activity_565_change', (delta: Envelopes) => redGiftHelper.mergeBagData(delta));
