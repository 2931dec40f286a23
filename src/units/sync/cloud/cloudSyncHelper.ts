/*
 * Sends the requests of cloud sync and decides when its red dots are lit. Collecting energy goes
 * through `askOr`, the upgrades through `strengthen`. The rules for the dots are handed to the
 * reminder manager as the module loads; they read the cloud sync store and, where items are spent,
 * the bag. New `cloudSyncData` recounts all four dots, a change of `propMap` just the three that
 * cost items.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { onBagData } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderManager } from '@/player/ReminderManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { strengthen } from '@/units/strengthen';
import './cloudSyncData';

type Callback<T = unknown> = (reply: RouteResponse<T>) => void;

export const CLOUD_SYNC = 102;
const HANDLER = 'game.cloudSyncHandler.';
/** What items may pay for. */
const PAID = [Red.CLOUDSYNCLINKREDPOINT, Red.CLOUDSYNCLEVELREDPOINT, Red.CLOUDSYNC_STEP_UP];

/** The requests and red dots of cloud sync. */
export class cloudSyncHelper {
  static receiveStarReward(data: object, done: Callback<{ rewardArr?: ItemAmount[] }>): void {
    askOr(`${HANDLER}receiveStarReward`, data, done);
  }

  static levelUp(data: object, done?: Callback): void {
    strengthen(`${HANDLER}levelUp`, data, done);
  }

  static stepUp(data: { type: number }, done?: Callback): void {
    // `done` comes first and the event second, so listeners run after the caller has handled the
    // reply.
    strengthen(`${HANDLER}stepUp`, data, (reply) => {
      done?.(reply);
      EventManager.Event.emit(EventKeyEnum.CLOUDSYNCEVENT);
    });
  }

  /** Activates an attribute on the link's level. */
  static linkActive(data: { attrKey: string }, done?: Callback): void {
    strengthen(`${HANDLER}linkActive`, data, done);
  }

  static registerReminder(): void {
    const { cloudSyncData: cloud, Bag } = Invoke;
    // An undefined cost means that there is no next level or no price in its row; the dot then
    // stays dark instead of counting as free.
    const isPaid = (cost: ItemAmount | undefined): boolean => cost !== undefined && Bag.isHaveNeed([cost]);
    // A locked feature ends in false before the rule itself is evaluated.
    const whenOpen = (type: Red, count: (track?: number) => boolean): void =>
      ReminderProxy.registerCommand(
        type,
        (track?: number) => UnlockManager.getInstance().isUnlockByCfgId(CLOUD_SYNC) && count(track),
      );
    whenOpen(Red.CLOUDSYNCGETREDPOINT, () => cloud.getSyncNewEnergy().length > 0);
    // The check for the last level is needed because `getLinkCost` falls back to the last row once
    // all levels are done and can still return a price there.
    whenOpen(Red.CLOUDSYNCLINKREDPOINT, () => !cloud.chkCurrSyncLinkInfoLevMax() && isPaid(cloud.getLinkCost()));
    whenOpen(Red.CLOUDSYNCLEVELREDPOINT, () => isPaid(cloud.getLevelCost()));
    // Without a track number the dot follows track 1 alone.
    whenOpen(Red.CLOUDSYNC_STEP_UP, (track) => (track ? cloud.isEnableStepUpByType(track) : cloud.isEnableStepUp()));
  }
}

// The method is passed without its class, which works as long as it does not use `this`.
ReminderManager.getInstance().add(cloudSyncHelper.registerReminder);
recountWith('cloudSyncData', Red.CLOUDSYNCGETREDPOINT, ...PAID);
onBagData('propMap', () => {
  for (const type of PAID) ReminderProxy.changeValue(type);
});
