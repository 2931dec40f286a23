import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { activityPanel } from '@/timed/ActivityUIManager';
import { activityReds } from '@/timed/activityReds';
import { ActivityType } from '@/timed/activityTypes';
import { RechargeTab, rechargePanel } from '../recharge/rechargeTabs';

declare module '@/core/tables' {
  interface Tables {
    /** What the grand privilege gives; `lab_text` marks the best. */
    chargePrivilegeC2: { id: number; name: string; text: string; lab_text: string };
    /** The charge privilege is the first row; its id is its product. */
    chargePrivilege: {
      id: number;
      /** Of the first row: what the workshop produces more, in 1/10000, and how many more laps a trader gets. */
      extra_drop?: number;
      extra_trade_refresh?: number;
      /** More tries against the bosses of annihilation. */
      ma_elimination_extra_chance?: number;
    };
    /** What it gives; `item` may stand beside the amount. */
    chargePrivilegeC: { id: number; name: string; text: string; num: number; isPer: number; item: number | '' };
  }
}

const FOLDER = 'mainScene/prefabs/rechargePrefab/';
const CARDS = `${FOLDER}monthlyCardPrefab/monthlyCardPrefab`;

rechargePanel(RechargeTab.monthlyCards, CARDS);
activityPanel(ActivityType.monthCard, CARDS);
activityReds[ActivityType.monthCard] = Red.receiveMonthlyCard;
rechargePanel(RechargeTab.privileges, `${FOLDER}privilegeMainPrefab`);

/** The refresh days until a privilege ends, with today. */
export const daysLeft = (end: number): number =>
  Math.ceil(TimeTool.getDayDifferenceByRefresh(Invoke.userData.getServerTime(), end));
