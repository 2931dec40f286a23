/*
 * Decides which rewards for collecting recommended units are waiting, and claims them. The groups
 * come from the `strategyLineup` table, collected units from the handbook, and claimed rewards
 * from `strategyData` in the player's record. The reminder methods combine the three into 0 or 1.
 * Loading the module registers them, and changes to the units or to the claims have them counted
 * again.
 */
import '@/core/ConfigManager';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import '@/units/handbook/handbookData';
import type { ItemAmount } from '@/bag/ItemAmount';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';

declare module '@/core/tables' {
  interface Tables {
    /** Units that play well together. */
    strategyLineup: {
      id: number;
      hero: number[];
      hero_main: number[];
      /** Text keys. */
      name: string;
      desc: string;
      /** For the whole group, and for each of its units. */
      reward_hero: ItemAmount[];
      reward_one: ItemAmount[];
    };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** What was claimed, by group: its own reward, and those of units. */
    strategyData: Record<string, { isReceive?: boolean; rewardOne?: number[] }>;
  }
}

/** Claims the reward of a unit, or of the whole group. */
type Claim = { type: 1; lineupId: number; heroId: number } | { type: 2; lineupId: number };
type Then = (reply: RouteResponse<{ rewardArr?: ItemAmount[] }>) => void;

const UNLOCK = 96;
/**
 * Recounted together, as one claim or one new unit can change all three.
 */
const REDS = [Red.RECOMMENDED_ALL, Red.RECOMMENDED_SINGLE_HERO, Red.RECOMMENDED_GROUP_HERO];

const isOpen = (): boolean => UnlockManager.getInstance().isUnlockByCfgId(UNLOCK);

/** Groups of units that are recommended to players, who are rewarded for collecting them. */
export class recommendedHelper {
  static isCollected(heroId: number): boolean {
    return Invoke.handbookData.getHandBookState(heroId) !== 0;
  }

  /**
   * A player without a record, or without an entry for the group, has claimed nothing.
   */
  static getGroupRewardState(groupId: number): 0 | 1 {
    return Invoke.userData.getUserInfo().strategyData?.[groupId]?.isReceive ? 1 : 0;
  }

  /**
   * With `{ 1: { rewardOne: [20405] } }`, group 1 gives 1 for unit 20405 and 0 for 20401. The
   * group's own `isReceive` has no say here.
   */
  static getHeroRewardState(groupId: number, heroId: number): 0 | 1 {
    return Invoke.userData.getUserInfo().strategyData?.[groupId]?.rewardOne?.includes(heroId) ? 1 : 0;
  }

  static allRed(): 0 | 1 {
    // While the feature is locked there are no groups to go through, so the result is 0.
    const groups = isOpen() ? Invoke.Config.getRowInfos('strategyLineup') : [];
    const waits = groups.some(
      ({ id, hero }) =>
        recommendedHelper.groupHeroRed(id) || hero.some((heroId) => recommendedHelper.singleHeroRed({ id, heroId })),
    );
    return waits ? 1 : 0;
  }

  static groupHeroRed(groupId?: number): 0 | 1 {
    if (!groupId || !isOpen() || recommendedHelper.getGroupRewardState(groupId)) return 0;
    // An unknown group has no list of units and gives 0.
    return heroesOf(groupId)?.every(recommendedHelper.isCollected) ? 1 : 0;
  }

  static singleHeroRed({ id, heroId }: { id?: number; heroId?: number }): 0 | 1 {
    // The unit must belong to the group, since the same unit is rewarded separately in each group
    // that names it.
    if (!id || !heroId || !isOpen() || !heroesOf(id)?.includes(heroId)) return 0;
    return recommendedHelper.isCollected(heroId) && !recommendedHelper.getHeroRewardState(id, heroId) ? 1 : 0;
  }

  /** The player's record has the new state before the reply comes. */
  static lineupReward(data: Claim, onDone?: Then, onFail?: Then): void {
    askOr('game.userHandler.lineupReward', data, onDone, onFail);
  }

  /**
   * The methods are handed over bare, without their class. That works because they call each other
   * through `recommendedHelper`; with `this` they would break.
   */
  static registerReminder(): void {
    ReminderProxy.registerCommand(Red.RECOMMENDED_ALL, recommendedHelper.allRed);
    ReminderProxy.registerCommand(Red.RECOMMENDED_SINGLE_HERO, recommendedHelper.singleHeroRed);
    ReminderProxy.registerCommand(Red.RECOMMENDED_GROUP_HERO, recommendedHelper.groupHeroRed);
    const recount = () => {
      for (const type of REDS) ReminderProxy.changeValue(type);
    };
    EventManager.Event.on(EventKeyEnum.change_bag_heroList, recount);
    EventManager.Event.on(EventKeyEnum.change_userData, (delta) => {
      // Other changes to the player's record can't affect claims, so they cause no recount.
      if (!('strategyData' in delta)) return;
      EventManager.Event.emit(EventKeyEnum.RECOMMENDED_UPDATE);
      recount();
    });
  }
}

const heroesOf = (groupId: number): number[] | null =>
  Invoke.Config.getRowAttr('strategyLineup', 'id', groupId, 'hero', true, true);

// Runs once, when the module is first imported; a second call would add the listeners again.
recommendedHelper.registerReminder();
