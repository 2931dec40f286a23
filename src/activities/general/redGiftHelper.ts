/*
 * Keeps one store of envelopes for all activities and works out how many of them the player can
 * still grab. Login data and pushed changes go through the same merge, which then emits REDGIFT,
 * while a switch of player empties the store. The count joins that store with the activity's
 * config row and the player's own `receiveNum`.
 */
import { ActivityHelper, ActivityType } from '@/activities/framework/ActivityHelper';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import '@/guild/core/guildData';
import { connectorHelper } from '@/net/connectorHelper';
import { onLoginData, onPlayerSwitch } from '@/net/loginData';
import { mergeData } from '@/net/mergeData';

declare module '@/core/tables' {
  interface Tables {
    eventRedEnvolope: {
      id: number;
      /** So many envelopes a player may grab. */
      receive_limit: number;
      /** So many players may grab one envelope. */
      award_limit: number;
    };
  }
}

declare module '@/activities/framework/activityTypes' {
  interface ActivityKinds {
    [ActivityType.redGift]: { state: { receiveNum: number } };
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    activity565Data: Envelopes;
  }
}

interface Envelope {
  userId: number;
  /** Who may grab it: 1 everybody, 2 the sender's guild. */
  areaType: number;
  /**
   * Its size is held against `award_limit`, and a `userId` among its values marks a player who has
   * already grabbed this envelope.
   */
  recordMap: Record<string, { userId: number }>;
}

/** The envelopes that players have sent, by activity. */
type Envelopes = Record<string, { redEnvolopeMap: Record<string, Envelope> }>;

const GUILD = 2;

/** The red envelopes that paying players send to the others. */
export class redGiftHelper {
  private static data: Envelopes = {};

  static mergeBagData(delta: Envelopes): void {
    // The result of the merge is not used, so it has to change `data` itself. The event comes
    // after it, so that a listener who reads the store finds the new envelopes.
    mergeData(redGiftHelper.data, delta);
    EventManager.Event.emit(EventKeyEnum.REDGIFT);
  }

  static getActivity565Data(): Envelopes {
    return redGiftHelper.data;
  }

  static clear(): void {
    // A new object takes the old one's place and no event is emitted, so a reference taken earlier
    // from getActivity565Data still holds the former envelopes.
    redGiftHelper.data = {};
  }

  static getRedConfig(activityId: number) {
    // The activity's `sum` is the id of its config row. An unknown activity or a `sum` of 0 gives
    // null, for which getGrabCount returns 0.
    const { sum } = ActivityHelper.getActivityInfoById(activityId)?.dataList ?? {};
    return sum ? Invoke.Config.getRowInfo('eventRedEnvolope', 'id', sum) : null;
  }

  /** How many envelopes wait for the player. */
  static getGrabCount(activityId: number): number {
    const config = redGiftHelper.getRedConfig(activityId);
    const { receiveNum = 0 } = ActivityHelper.getActivityData(ActivityType.redGift, activityId) ?? {};
    // The player's own quota comes first: with a `receive_limit` of 5 and a `receiveNum` of 5
    // nothing counts, however many envelopes are open.
    if (!config || receiveNum >= config.receive_limit) return 0;
    const { userId } = Invoke.userData.getUserInfo();
    const envelopes = Object.values(redGiftHelper.data[activityId]?.redEnvolopeMap ?? {});
    return envelopes.filter((envelope) => {
      const grabs = Object.values(envelope.recordMap ?? {});
      if (envelope.areaType === GUILD && !Invoke.guildData.isMember(envelope.userId)) return false;
      // With an `award_limit` of 3, an envelope with two grabs by others counts; one with three
      // does not, nor does one that the player has grabbed.
      return grabs.length < config.award_limit && !grabs.some((grab) => grab.userId === userId);
    }).length;
  }
}

onLoginData('activity565Data', (data) => redGiftHelper.mergeBagData(data));
connectorHelper.on('on_activity_565_change', (delta: Envelopes) => redGiftHelper.mergeBagData(delta));
// Without this, the login data of the next player would be merged into the envelopes of the one
// before.
onPlayerSwitch(() => redGiftHelper.clear());
