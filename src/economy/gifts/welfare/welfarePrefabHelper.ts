import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { activityReds } from '@/timed/activityReds';
import { activityRule } from '@/timed/activityRules';

declare module '@/core/tables' {
  interface Tables {
    level_gift_reward: LevelGiftRow;
    /** Saturday, Sunday and Monday; the ids are the weekdays, of which Monday is 1. */
    weekend_gift_reward: { id: number; value: ItemAmount[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The level gifts that were claimed, by their levels. */
    levelGiftData: Record<string, boolean | number>;
    weekendGiftData: Record<string, boolean | number>;
  }
}

export interface LevelGiftRow {
  id: number;
  level: number;
  reward_item: ItemAmount[];
}

export type WeekendGiftRow = Pick<LevelGiftRow, 'id' | 'reward_item'>;

/** The panels of the welfare screen. */
export enum WELFARE {
  level,
  week,
}

const [MONDAY, SATURDAY, SUNDAY] = [1, 6, 7];
/** The days of the weekend's gifts in their order. */
export const WEEKEND = [SATURDAY, SUNDAY, MONDAY];

type GiftReply = RouteResponse<{ rewardArr?: ItemAmount[] }>;

/** The gifts that every player finds in the welfare centre. */
export class welfarePrefabHelper {
  static registerReminder(): void {
    ReminderProxy.registerCommand(Red.UpLevel, welfarePrefabHelper.openLevelUpRed);
    ReminderProxy.registerCommand(Red.WeekendGift, welfarePrefabHelper.openWeekGiftRed);
  }

  static openLevelUpRed(): number {
    const { level = 0 } = Invoke.userData.getUserInfo();
    const isDue = (row: LevelGiftRow) => row.level <= level && !welfarePrefabHelper.isLevelClaimed(row);
    return Number(welfarePrefabHelper.getConfig().some(isDue));
  }

  static openWeekGiftRed(): number {
    const today = welfarePrefabHelper.getWeekday();
    return Number(
      welfarePrefabHelper.getWeekConfig().some((row) => row.id === today && !welfarePrefabHelper.isWeekendClaimed(row)),
    );
  }

  static showWeekendGift(): boolean {
    return WEEKEND.includes(welfarePrefabHelper.getWeekday());
  }

  /** From Monday, 1, to Sunday, 7; days begin with the daily reset. */
  static getWeekday(): number {
    return Invoke.userData.getServerRefreshMoment().day() || SUNDAY;
  }

  static isLevelClaimed({ level }: LevelGiftRow): boolean {
    return Boolean(Invoke.userData.getUserInfo().levelGiftData?.[level]);
  }

  static isWeekendClaimed({ id }: WeekendGiftRow): boolean {
    return Boolean(Invoke.userData.getUserInfo().weekendGiftData?.[id]);
  }

  static getConfig(): LevelGiftRow[] {
    return Invoke.Config.getRowInfos('level_gift_reward');
  }

  static getWeekConfig(): WeekendGiftRow[] {
    return Invoke.Config.getRowInfos('weekend_gift_reward').map(({ id, value }) => ({ id, reward_item: value }));
  }

  /** Whether a gift is left. */
  static showUpLevelBtn(): boolean {
    const claimed = Object.keys(Invoke.userData.getUserInfo().levelGiftData ?? {});
    return welfarePrefabHelper.getConfig().length !== claimed.length;
  }

  /** Claims what is due. */
  static levelGiftReceive(args: object, done: (reply: GiftReply) => void): void {
    askOr('game.userHandler.levelGiftReceive', args, done);
  }

  static weekendGiftReceive(args: object, done: (reply: GiftReply) => void): void {
    askOr('game.userHandler.weekendGiftReceive', args, done);
  }
}

const FOLDER = 'mainScene/prefabs/ActivityPrefab/welfare/';
activityPanel(ActivityType.upLevelGift, `${FOLDER}upLevelGiftPrefab`);
activityPanel(ActivityType.localWeekGift, `${FOLDER}weekGiftPrefab`);
activityReds[ActivityType.upLevelGift] = Red.UpLevel;
activityReds[ActivityType.localWeekGift] = Red.WeekendGift;
activityRule(ActivityType.localWeekGift, { isListed: welfarePrefabHelper.showWeekendGift });
welfarePrefabHelper.registerReminder();
