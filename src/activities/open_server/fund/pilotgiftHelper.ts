import { ActivityType } from '@/activities/framework/ActivityHelper';
import { activityRule } from '@/activities/framework/activityRules';
import { Invoke } from '@/core/services';
import { ofPlayer } from '@/net/loginData';
import { afterLogin } from '@/net/loginSteps';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';

declare module '@/core/tables' {
  interface Tables {
    /** The milestones of the level fund; `type` is their track. */
    activityLevel: { id: number; type: Track; level: number };
    activityLevelConfig: { type: Track; level: number };
  }
}

type Track = 1 | 2;

interface LevelFund {
  /** The milestones that were claimed for free, and those of the bought line. */
  exchangeArr?: number[];
  exchangeArr2?: number[];
  payTypeList?: Track[];
}

/** The level fund: rewards for a player's levels, twice as many for those who buy it. */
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
    Invoke.Net.request<{ levelFundData: LevelFund }>('game.userHandler.getLevelFundData', {}, ({ code, result }) => {
      if (code !== 200 || !result) return;
      pilotgiftHelper.levelFundData = result.levelFundData;
      done?.();
      for (const red of [Red.pilotgiftRed, Red.pilotgift2Red]) ReminderProxy.changeValue(red);
    });
  }

  static isUnlockType2(): boolean {
    const level = Invoke.Config.getRowAttr('activityLevelConfig', 'type', 2, 'level', true) ?? 0;
    return Invoke.userData.getLevel() >= level;
  }

  /** On both lines. */
  static isReceiveAllByType(track: Track): boolean {
    const { exchangeArr = [], exchangeArr2 = [] } = pilotgiftHelper.levelFundData ?? {};
    const milestones = Invoke.Config.get('activityLevel')?.getRowsFromColName('type', track) ?? [];
    return (
      pilotgiftHelper.levelFundData !== null &&
      milestones.every((row) => {
        const id = row.getValFromColName('id');
        return exchangeArr.includes(id) && exchangeArr2.includes(id);
      })
    );
  }
}

activityRule(ActivityType.pilotgift, { isListed: () => !pilotgiftHelper.isReceiveAllByType(1) });
activityRule(ActivityType.pilotgift2, {
  isListed: () => !pilotgiftHelper.isReceiveAllByType(2) && pilotgiftHelper.isUnlockType2(),
});
afterLogin(8, () => pilotgiftHelper.getLevelFundData());
