import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';

declare module '@/core/tables' {
  interface Tables {
    rechargeShopConfig: {
      id: number;
      menu_1_text: string;
      /** Of the packs: the tabs for days, weeks, months and the rest, their captions and their tables. */
      menu_2: readonly number[];
      menu_2_text: string;
      config_id: string;
    };
  }
}

/** Rows of `rechargeShopConfig`. */
export enum RechargeTab {
  gifts = 1,
  monthlyCards,
  vip,
  privileges,
  newRole,
  dailyDeals,
  skins,
  royalSupply,
  levelGifts,
  weeklyHeroes,
  weeklyGrowth,
}

const panels = new Map<number, string>();

/**
 * Has the recharge screen show a panel behind one of its tabs, beside the feature that it belongs to. Its look is an
 * `ActivityPage` of the kit.
 *
 *     rechargePanel(RechargeTab.skins, 'mainScene/prefabs/rechargePrefab/skinShop/skinShopPrefab');
 */
export const rechargePanel = (tab: RechargeTab, prefab: string): void => void panels.set(tab, prefab);

export const panelOf = (tab: number): string | undefined => panels.get(tab);

/** Tabs of offers that have ended are not listed. */
export function getTabIds(): number[] {
  const { createRoleGiftData } = Invoke.userData.getUserInfo();
  const isNewRole = (createRoleGiftData?.endTime ?? 0) > Invoke.userData.getServerTime();
  const ids = Invoke.Config.getRowInfos('rechargeShopConfig').map(({ id }) => Number(id));
  return ids.filter((id) => id !== RechargeTab.newRole || isNewRole);
}

interface Kinds {
  menu_2: readonly number[];
  labels: readonly string[];
  tables: readonly string[];
}

/** The packs' own tabs, each by its place. */
export function getGiftKinds(): Kinds {
  const { menu_2, menu_2_text, config_id } = Invoke.Config.getRowInfo('rechargeShopConfig', 'id', RechargeTab.gifts)!;
  return { menu_2, labels: menu_2_text.split(','), tables: config_id.split(',') };
}

/** Of the packs' own tabs; those that are always sold have none. */
export const GIFT_REDS = [Red.rechargeDaily, Red.rechargeWeekly, Red.rechargeMonthly];

const TAB_REDS: Record<number, readonly Red[]> = {
  [RechargeTab.monthlyCards]: [Red.receiveMonthlyCard1, Red.receiveMonthlyCard2],
  [RechargeTab.vip]: [Red.vipReceive],
  [RechargeTab.newRole]: [Red.rechargeOpen],
  [RechargeTab.dailyDeals]: [Red.dailyDealRed],
  [RechargeTab.skins]: [Red.SkinShopFree, Red.SkinShopNew],
  [RechargeTab.royalSupply]: [Red.royalSupplyRed],
  [RechargeTab.levelGifts]: [Red.LevelGift],
  [RechargeTab.weeklyHeroes]: [Red.weeklyHero],
  [RechargeTab.weeklyGrowth]: [Red.weeklyHero],
};
const RED_PARAMS: Record<number, number> = { [RechargeTab.weeklyHeroes]: 1, [RechargeTab.weeklyGrowth]: 2 };

export function redsOf(tab: number): [reds: readonly Red[], params: number | undefined] {
  if (tab !== RechargeTab.gifts) return [TAB_REDS[tab] ?? [], RED_PARAMS[tab]];
  const { menu_2 } = getGiftKinds();
  return [GIFT_REDS.filter((_, i) => menu_2.includes(i + 1)), undefined];
}
