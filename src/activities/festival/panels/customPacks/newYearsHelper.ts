import type { ItemAmount } from '@/bag/ItemAmount';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { offerOf } from '@/pay/GiftBuy';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { countActivity } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';

declare module '@/core/tables' {
  interface Tables {
    /** Packs in which the player chooses up to three of the items. */
    event_custom_pack: {
      id: number;
      pack_id: number;
      pay_id: number;
      fix_item: readonly ItemAmount[] | '';
      custom_item_1: readonly ItemAmount[] | '';
      custom_item_2: readonly ItemAmount[] | '';
      custom_item_3: readonly ItemAmount[] | '';
      limit: number;
      /** Set for packs that are sold anew every day. */
      limit_type: number | '';
      /** Set for packs that cost the first of `dia_cost` instead of money. */
      pay_type: number | '';
      dia_cost: readonly ItemAmount[] | '';
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    /** How often each pack was bought. */
    [ActivityType.newyearsSet]: { state: { exchangeMap: Record<string, number> } };
  }
}

export interface CustomPack {
  activityId: number;
  packId: number;
  payId: number;
  fixed: ItemAmount | undefined;
  /** What can be chosen for each place. */
  slots: readonly (readonly ItemAmount[])[];
  limit: number;
  bought: number;
  isDaily: boolean;
  /** What it costs instead of money. */
  cost: ItemAmount | undefined;
}

/** What the player has chosen for each place, by its position among the candidates. */
export type Choices = Record<number, number>;

/** The packs of festivals in which players choose the items. */
export class newYearsHelper {
  /** Those that are still sold come first. */
  static getPacks(activityId: number): CustomPack[] {
    const { exchangeMap } = ActivityHelper.getActivityData(ActivityType.newyearsSet, activityId) ?? {};
    const packs = activityRows(activityId, 'event_custom_pack').map((row) => ({
      activityId,
      packId: row.pack_id,
      payId: row.pay_id,
      fixed: row.fix_item ? row.fix_item[0] : undefined,
      slots: [row.custom_item_1, row.custom_item_2, row.custom_item_3].flatMap((items) => (items ? [items] : [])),
      limit: row.limit,
      bought: Math.min(exchangeMap?.[row.pack_id] ?? 0, row.limit),
      isDaily: Boolean(row.limit_type),
      cost: row.pay_type && row.dia_cost ? row.dia_cost[0] : undefined,
    }));
    const isOut = ({ bought, limit }: CustomPack): number => Number(bought >= limit);
    return packs.sort((a, b) => isOut(a) - isOut(b) || a.packId - b.packId);
  }

  /** A choice lapses when something else stands at its position. */
  static getChoices(pack: CustomPack): Choices {
    const kept = StorageEx.getObject<Record<number, { index: number; id: number }>>(keyOf(pack)) ?? {};
    const valid = Object.entries(kept).filter(([slot, { index, id }]) => pack.slots[Number(slot)]?.[index]?.id === id);
    return Object.fromEntries(valid.map(([slot, { index }]) => [slot, index]));
  }

  static keepChoices(pack: CustomPack, choices: Choices): void {
    const kept = Object.entries(choices).map(([slot, index]) => {
      return [slot, { index, id: pack.slots[Number(slot)][index].id }];
    });
    StorageEx.set(keyOf(pack), Object.fromEntries(kept));
  }

  /** Packs that cost nothing call for the player as long as they can be had. */
  static isDue({ payId, cost, bought, limit }: CustomPack): boolean {
    return !cost && offerOf(payId).price === 0 && bought < limit;
  }

  static springFestivalSet(activityId: number): boolean {
    return newYearsHelper.getPacks(activityId).some(newYearsHelper.isDue);
  }
}

const keyOf = ({ activityId, packId }: CustomPack): string =>
  `${Invoke.userData.getUserInfo().userId}_customPack_${activityId}_${packId}`;

countActivity(Red.SpringFestivalSet, newYearsHelper.springFestivalSet, ActivityType.newyearsSet);
