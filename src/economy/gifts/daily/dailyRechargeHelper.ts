import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import type { RewardsReply } from '@/pay/netPayHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';

declare module '@/core/tables' {
  interface Tables {
    DailyRecharge: RechargeTier;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The amounts that were reached today, and whether their rewards were claimed. */
    dailyRechargeMap: Record<string, boolean | number>;
  }
}

export interface RechargeTier {
  id: number;
  /** What has to be paid on a day, in cents. */
  pay: number;
  drop: number;
}

/** Rewards for what a player pays on a day. */
export class dailyRechargeHelper {
  static receiveDailyRecharge(id: number, done: (reply: RewardsReply) => void): void {
    askOr('game.userHandler.receiveDailyRecharge', { id }, done as never);
  }

  static getTiers(): RechargeTier[] {
    return Invoke.Config.getRowInfos('DailyRecharge');
  }

  /** Undefined before the server has seen that the amount was reached. */
  static getClaim(id: number): boolean | undefined {
    const claim = Invoke.userData.getUserInfo().dailyRechargeMap?.[id];
    return claim === undefined ? undefined : Boolean(claim);
  }

  static getPaid(): number {
    return Invoke.userData.getUserInfo().payEveryDayAmount ?? 0;
  }

  static registerReminder(): void {
    ReminderProxy.registerCommand(Red.DailyRecharge, () =>
      dailyRechargeHelper.getTiers().some(({ id }) => dailyRechargeHelper.getClaim(id) === false),
    );
    ReminderProxy.registerCommand(Red.DailyRecharge1, (tier?: number) =>
      dailyRechargeHelper
        .getTiers()
        .some(
          ({ id, pay }) => id === tier && dailyRechargeHelper.getPaid() >= pay && !dailyRechargeHelper.getClaim(id),
        ),
    );
  }
}

dailyRechargeHelper.registerReminder();
recountWith('dailyRechargeMap', Red.DailyRecharge);
