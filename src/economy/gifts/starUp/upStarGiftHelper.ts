import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ask } from '@/net/ask';
import { getOpenServerDay } from '@/net/openServer';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import { activityRule } from '@/timed/activityRules';
import type { ActivityState } from '@/timed/activityTypes';
import { netHeroHelper } from '@/units/data/netHeroHelper';

declare module '@/core/tables' {
  interface Tables {
    activity_heroStarUp: HeroStarUpStep;
    /** The units that can be chosen. */
    acHeroStarUpConfig: { apply: number[] };
    activity_eventStarUp: EventStarUpStep;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    upStarGiftMap: {
      /** The chosen unit; 0 before. */
      selectHeroId?: number;
      /** The stars whose gifts were claimed, and whose packs were bought. */
      rewardMap?: Record<string, boolean>;
      payRewardMap?: Record<string, boolean>;
      /** When the star-up gift ends, in milliseconds; 0 for never. */
      lastsTime?: number;
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.activityUpStarGift]: { state: { heroId: number; exchangeArr: number[] } };
  }
}

export interface HeroStarUpStep {
  /** The star that the unit has to reach. */
  id: number;
  /** One for all units, or one for each race. */
  free_item: ItemAmount[];
  pay_item: ItemAmount[];
  /** More for those who pay, by race. */
  pay_item_ex: ItemAmount[] | '';
  /** 1 adds the unit itself. */
  chosen_hero: number;
  pay: number;
}

export interface EventStarUpStep {
  /** The group of an activity's steps. */
  id: number;
  star: number;
  /** The first is the activity's unit, unless the player chooses. */
  eventHero: number[];
  free_item: ItemAmount[];
  pay_item: ItemAmount[];
  pay: number;
  chosen_hero: number;
  /** The feature that has to be open. */
  system_open: number | '';
}

type Event = ActivityType.activityUpStarGift;

const FIRST_DAY = 8;

/** Whether the player has, or has had, the unit. */
export const isKnown = (heroId: number): boolean => netHeroHelper.getHeroTopStar(heroId) > 0;

/** Of rewards by race, that of the unit; the only one if there is no choice. */
export const ofRace = (items: readonly ItemAmount[], heroId: number): ItemAmount | undefined =>
  items.length === 1 ? items[0] : heroId ? items[Invoke.Card.GetRaceById(heroId) - 1] : undefined;

/** Gifts for the stars that a chosen unit reaches. */
export class upStarGiftHelper {
  static isOpen(): boolean {
    const end = data().lastsTime ?? 0;
    if (getOpenServerDay(Invoke.userData.getGameId()) < FIRST_DAY) return false;
    return end === 0 || Invoke.userData.getServerTime() < end;
  }

  static getHeroId(): number {
    return data().selectHeroId ?? 0;
  }

  static isClaimed(star: number): boolean {
    return Boolean(data().rewardMap?.[star]);
  }

  static isBought(star: number): boolean {
    return Boolean(data().payRewardMap?.[star]);
  }

  /** Whether the chosen unit has the star. */
  static isReached(star: number): boolean {
    const heroId = upStarGiftHelper.getHeroId();
    return heroId > 0 && netHeroHelper.getHeroTopStar(heroId) >= star;
  }

  static isDue(star: number): boolean {
    return upStarGiftHelper.isReached(star) && !upStarGiftHelper.isClaimed(star);
  }

  static setUpStarHero(heroId: number, done: () => void): void {
    ask('game.userHandler.setUpStarHero', { heroId }, () => done());
  }

  static receiveUpStarGift(star: number, done: (rewards?: ItemAmount[]) => void): void {
    ask<{ rewards?: ItemAmount[] }>('game.userHandler.receiveUpStarGift', { id: star }, (result) => {
      done(result?.rewards);
      ReminderProxy.changeValue(Red.upStarGiftRed);
    });
  }

  static upStarGiftRed(): number {
    return Number(Invoke.Config.getRowInfos('activity_heroStarUp').some(({ id }) => upStarGiftHelper.isDue(id)));
  }

  // ---- The same as an event of the server

  static getSum(activityId: number): number | null {
    return ActivityHelper.getActivitySum(activityId) ?? null;
  }

  static getUpFixStarGiftConfig(activityId: number): EventStarUpStep[] {
    const isOpen = ({ system_open }: EventStarUpStep) =>
      !system_open || UnlockManager.getInstance().isUnlockByCfgId(system_open);
    return activityRows(activityId, 'activity_eventStarUp').filter(isOpen);
  }

  static getEventState(activityId: number): Partial<ActivityState<Event>> {
    return ActivityHelper.getActivityData(ActivityType.activityUpStarGift, activityId) ?? {};
  }

  /** Only some activities leave the choice of the unit to the player. */
  static hasChoice(activityId: number): boolean {
    const { tag } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    return tag === ActivityTag.springOuting && typeof upStarGiftHelper.getEventState(activityId).heroId === 'number';
  }

  /** The unit of a step; 0 before the player has chosen. */
  static getEventHero(activityId: number, step: EventStarUpStep | undefined): number {
    if (upStarGiftHelper.hasChoice(activityId)) return upStarGiftHelper.getEventState(activityId).heroId ?? 0;
    return step?.eventHero[0] ?? 0;
  }

  static isEventDue(activityId: number, step: EventStarUpStep): boolean {
    const { exchangeArr = [] } = upStarGiftHelper.getEventState(activityId);
    const star = netHeroHelper.getHeroTopStar(upStarGiftHelper.getEventHero(activityId, step));
    return star >= step.star && !exchangeArr.includes(step.star);
  }

  static upStarGiftRed1(activityId: number): number {
    if (!isRunning(activityId)) return 0;
    if (upStarGiftHelper.hasChoice(activityId) && !upStarGiftHelper.getEventState(activityId).heroId) return 1;
    const steps = upStarGiftHelper.getUpFixStarGiftConfig(activityId);
    return Number(steps.some((step) => upStarGiftHelper.isEventDue(activityId, step)));
  }
}

const data = () => Invoke.userData.getUserInfo().upStarGiftMap ?? {};

/** Between its start and its end. */
export function isRunning(activityId: number): boolean {
  const { startTime, endTime } = ActivityHelper.getActivityInfoById(activityId) ?? {};
  const { userData } = Invoke;
  const now = userData.getServerTime();
  return Boolean(
    startTime && endTime && now > userData.getActivityTime(startTime) && now < userData.getActivityTime(endTime),
  );
}

const FOLDER = 'mainScene/prefabs/ActivityPrefab/upStarGift/';
activityRule(ActivityType.upStarGift, { isOpen: upStarGiftHelper.isOpen });
activityPanel(ActivityType.upStarGift, `${FOLDER}upStarGiftPrefab`);
activityPanel(ActivityType.activityUpStarGift, `${FOLDER}upFixStarGiftPrefab`, { i18nTab: '7_activity23' });
countActivity(Red.upStarGiftRed, upStarGiftHelper.upStarGiftRed, ActivityType.upStarGift);
countActivity(Red.UpStarGift, upStarGiftHelper.upStarGiftRed1, ActivityType.activityUpStarGift);
