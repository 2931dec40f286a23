/*
 * Keeps the player's state of the level fund and answers what is bought, claimed and claimable on
 * its two tracks. The state is null until the request made after login is answered. Later answers,
 * claims and deliveries replace it, and each such change is followed by a recount of both red
 * dots. A new player level recounts them as well, because it can make a milestone claimable while
 * the fund itself stays the same.
 */
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ask } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import { afterLogin } from '@/net/loginSteps';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRule } from '@/timed/activityRules';

declare module '@/core/tables' {
  interface Tables {
    /** The milestones of the level fund; `type` is their track. */
    activityLevel: LevelFundRow;
    activityLevelConfig: {
      type: Track;
      /** From this level on the track is there. */
      level: number;
      /** Its product, and the diamonds that it promises. */
      pay: number;
      zs: number;
    };
  }
}

export type Track = 1 | 2;

export interface LevelFundRow {
  id: number;
  type: Track;
  level: number;
  /** The diamonds of the free line and of the bought one. */
  zs1: number;
  zs2: number;
}

interface LevelFund {
  /** The milestones that were claimed for free, and those of the bought line. */
  exchangeArr?: number[];
  exchangeArr2?: number[];
  payTypeList?: Track[];
}

export enum FundLine {
  free = 1,
  bought,
}

/**
 * Names the list that holds the claims of each line, so that one check serves both.
 */
const LINES = { [FundLine.free]: 'exchangeArr', [FundLine.bought]: 'exchangeArr2' } as const;

/** The level fund: rewards for a player's levels, and more of them for those who buy it. */
@ofPlayer
export class pilotgiftHelper {
  private static levelFundData: LevelFund | null = null;

  static getData(): LevelFund | null {
    return pilotgiftHelper.levelFundData;
  }

  static setlevelFundData(data: LevelFund | null): void {
    pilotgiftHelper.levelFundData = data;
  }

  static getLevelFundData(done?: () => void): void {
    ask<{ levelFundData: LevelFund }>('game.userHandler.getLevelFundData', {}, ({ levelFundData }) => {
      pilotgiftHelper.levelFundData = levelFundData;
      // Runs once the new state is in place, so the caller can redraw from it.
      done?.();
      recount();
    });
  }

  /** The server tells of the fund only when it is asked, but of each delivery by itself. */
  static noteDelivery(payId: number): void {
    const { levelFundData: fund } = pilotgiftHelper;
    const sold = Invoke.Config.getRowInfo('activityLevelConfig', 'pay', payId, true);
    // Products that belong to no track change nothing, and without a known state there is nothing
    // to add the track to.
    if (!fund || !sold) return;
    // Appends the track in a new object: [1] becomes [1, 2] when the product of track 2 is
    // delivered. A track listed twice changes no answer, as isBought only looks for its presence.
    pilotgiftHelper.levelFundData = { ...fund, payTypeList: [...(fund.payTypeList ?? []), sold.type] };
    recount();
  }

  static levelReceive(id: number, mode: FundLine, done: () => void): void {
    type Reply = Pick<LevelFund, 'exchangeArr' | 'exchangeArr2'> & { rewards?: ItemAmount[] };
    ask<Reply>('game.userHandler.levelReceive', { id, mode }, ({ exchangeArr, exchangeArr2, rewards }) => {
      // The reply is read for the two claim lists only, so the spread carries `payTypeList` over
      // from the old state. Without it a bought line would look unbought after a claim.
      pilotgiftHelper.levelFundData = { ...pilotgiftHelper.levelFundData, exchangeArr, exchangeArr2 };
      getItems.show({ getItemList: rewards });
      done();
      recount();
    });
  }

  static getTypeByActivityId(activityId: number): Track {
    // One id stands for track 2; any other falls back to track 1.
    return activityId === ActivityType.pilotgift2 ? 2 : 1;
  }

  static getMilestones(track: Track): LevelFundRow[] {
    return Invoke.Config.getRowInfos('activityLevel', 'type', track);
  }

  static isBought(track: Track): boolean {
    return pilotgiftHelper.levelFundData?.payTypeList?.includes(track) ?? false;
  }

  static isReceived({ id }: LevelFundRow, line: FundLine): boolean {
    return pilotgiftHelper.levelFundData?.[LINES[line]]?.includes(id) ?? false;
  }

  /**
   * The level itself counts: a milestone of level 10 can be claimed at level 10. The free line
   * needs no purchase, the other one needs that of the row's own track. While the state is unknown
   * nothing is claimable, so no button or dot appears too early.
   */
  static isClaimable(row: LevelFundRow, line: FundLine): boolean {
    return (
      pilotgiftHelper.levelFundData !== null &&
      row.level <= Invoke.userData.getLevel() &&
      (line === FundLine.free || pilotgiftHelper.isBought(row.type)) &&
      !pilotgiftHelper.isReceived(row, line)
    );
  }

  /** The place of the first milestone with something to claim, or -1. */
  static getWaiting(track: Track): number {
    // The method can be taken off the class because it refers to pilotgiftHelper by name and not
    // through `this`.
    const { isClaimable } = pilotgiftHelper;
    // One claimable line is enough. The result is an index into getMilestones, the same order in
    // which the panel lists its rows, so the panel can scroll to it.
    return pilotgiftHelper
      .getMilestones(track)
      .findIndex((row) => isClaimable(row, FundLine.free) || isClaimable(row, FundLine.bought));
  }

  static pilotgiftRed(track: Track): boolean {
    return pilotgiftHelper.getWaiting(track) >= 0;
  }

  static isUnlockType2(): boolean {
    // If the table has no row for track 2, the needed level is 0 and the track counts as unlocked.
    const level = Invoke.Config.getRowAttr('activityLevelConfig', 'type', 2, 'level', true) ?? 0;
    return Invoke.userData.getLevel() >= level;
  }

  /** On both lines. */
  static isReceiveAllByType(track: Track): boolean {
    const { isReceived } = pilotgiftHelper;
    // False while the state is unknown, so the activity isn't dropped from the list before the
    // answer comes. Since both lines must be claimed, the fund also stays listed for a player who
    // has taken all the free rewards but never bought the track.
    return (
      pilotgiftHelper.levelFundData !== null &&
      pilotgiftHelper
        .getMilestones(track)
        .every((row) => isReceived(row, FundLine.free) && isReceived(row, FundLine.bought))
    );
  }
}

function recount(): void {
  for (const red of [Red.pilotgiftRed, Red.pilotgift2Red]) ReminderProxy.changeValue(red);
}

const PANEL = 'mainScene/prefabs/ActivityPrefab/pilotgiftPrefab/pilotgiftPrefab';
activityPanel(ActivityType.pilotgift, PANEL);
activityPanel(ActivityType.pilotgift2, PANEL);
activityRule(ActivityType.pilotgift, { isListed: () => !pilotgiftHelper.isReceiveAllByType(1) });
activityRule(ActivityType.pilotgift2, {
  isListed: () => !pilotgiftHelper.isReceiveAllByType(2) && pilotgiftHelper.isUnlockType2(),
});
countActivity(Red.pilotgiftRed, () => pilotgiftHelper.pilotgiftRed(1), ActivityType.pilotgift);
countActivity(Red.pilotgift2Red, () => pilotgiftHelper.pilotgiftRed(2), ActivityType.pilotgift2);
afterLogin(8, () => pilotgiftHelper.getLevelFundData());
Invoke.Event.on(EventKeyEnum.progress_user_level, recount);
Invoke.Event.on(EventKeyEnum.recharge_succ, (payId = 0) => pilotgiftHelper.noteDelivery(payId));
