import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { RechargeTab, rechargePanel } from '@/economy/recharge/rechargeTabs';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { activityPanel } from '@/timed/ActivityUIManager';
import { activityReds } from '@/timed/activityReds';
import { ActivityType } from '@/timed/activityTypes';

declare module '@/core/tables' {
  interface Tables {
    level_pack_reward: LevelPack;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The packs that were bought, by their levels. */
    levelPackData: Record<string, boolean | number>;
  }
}

export interface LevelPack {
  id: number;
  /** The player's level from which on it can be bought. */
  level: number;
  cost: ItemAmount[];
  reward_item: ItemAmount[];
}

const FEATURE = 1119;

/** Packs that players can buy once each as they rise. */
export class levelGiftHelper {
  static getConfig(): LevelPack[] {
    return Invoke.Config.getRowInfos('level_pack_reward');
  }

  static isBought({ level }: LevelPack): boolean {
    return Boolean(Invoke.userData.getUserInfo().levelPackData?.[level]);
  }

  static isReached({ level }: LevelPack): boolean {
    return level <= (Invoke.userData.getUserInfo().level ?? 0);
  }

  static isAffordable({ cost: [cost] }: LevelPack): boolean {
    return !cost || Invoke.Bag.getPropertyCount(cost.id) >= cost.num;
  }

  private static calls(pack: LevelPack): boolean {
    return levelGiftHelper.isReached(pack) && !levelGiftHelper.isBought(pack) && levelGiftHelper.isAffordable(pack);
  }

  static openLevelUpRed(): number {
    return Number(levelGiftHelper.getConfig().some(levelGiftHelper.calls));
  }

  static levelPackBuy(
    data: { buyLevel: number },
    done: (reply: RouteResponse<{ rewardArr?: ItemAmount[] }>) => void,
  ): void {
    askOr('game.userHandler.levelPackBuy', data, done);
  }

  static registerReminder(): void {
    ReminderProxy.registerCommand(Red.LevelGift, () =>
      UnlockManager.getInstance().isUnlockByCfgId(FEATURE) ? levelGiftHelper.openLevelUpRed() : 0,
    );
  }

  /** Tells when a pack may have become affordable. */
  static onItems(changed: readonly (number | string)[]): void {
    const ids = changed.map(Number);
    const packs = levelGiftHelper.getConfig().filter(({ cost: [cost] }) => cost && ids.includes(Number(cost.id)));
    if (!packs.some(levelGiftHelper.calls)) return;
    Invoke.Event.emit(EventKeyEnum.LEVELGIFT);
    ReminderProxy.changeValue(Red.LevelGift);
  }
}

const PANEL = 'mainScene/prefabs/ActivityPrefab/levelGift/levelGiftPrefab';
rechargePanel(RechargeTab.levelGifts, PANEL);
activityPanel(ActivityType.level_pack_reward, PANEL);
activityReds[ActivityType.level_pack_reward] = Red.LevelGift;
levelGiftHelper.registerReminder();
Invoke.Event.on(EventKeyEnum.change_bag_propertyList, levelGiftHelper.onItems);
