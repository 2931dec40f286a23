import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { askOr } from '@/net/ask';
import { onBagData } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { COLLECT_DRAWS } from '@/units/collections/collectTables';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderManager } from '@/player/ReminderManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import type { CollectInfo } from '@/units/collections/collectData';
import { expeditionThemeHelper } from '@/units/collections/expedition/expeditionThemeHelper';

declare module '@/core/tables' {
  interface Tables {
    collect_fixed_raffle: RaffleRow;
    collect_theme_raffle: RaffleRow & { theme: number; pack_group: number };
    /** What can be drawn, from the day on which the server has been open so long. */
    collect_jackpot: { group: number; open_day: number; reward: readonly ItemAmount[]; sort: number };
    collect_raffle_num: CountReward;
    collect_pack: PackRow;
  }
}

export interface RaffleRow {
  id: number;
  name: string;
  /** The pieces in its window. */
  show: readonly number[];
  /** The groups of `collect_jackpot`, and how often each comes in ten thousand draws. */
  group: readonly (readonly [group: number, odds: number])[];
  one_need: readonly ItemAmount[];
  five_need: readonly ItemAmount[];
}

/** What a number of draws brings. */
export interface CountReward {
  num: number;
  reward: readonly ItemAmount[];
}

export interface PackRow {
  id: number;
  pack_type: PackType;
  group: number;
  name: string;
  reward: readonly ItemAmount[];
  num: number;
  type: PriceType;
  /** In diamonds, or a product for money. */
  pay: number;
  sort: number;
}

export enum PackType {
  fixed = 1,
  theme,
}

export enum PriceType {
  free = 1,
  diamonds,
  money,
}

export enum CollectBuildType {
  fixed_raffle,
  theme_raffle,
}

interface Rewards {
  rewardArr?: ItemAmount[];
}
type Callback<T = Rewards> = (reply: RouteResponse<T>) => void;

const HANDLER = 'game.collectHandler.';
const FIXED = 1;

const info = (): Partial<CollectInfo> => Invoke.userData.getUserInfo().collectData ?? {};
const themeRow = () => {
  const theme = expeditionThemeHelper.getCurThemeId();
  return theme === null ? null : Invoke.Config.getRowInfo('collect_theme_raffle', 'theme', theme, true);
};

/** The draws of the collection: a pool that stays, one that goes with the expedition's theme, and their packs. */
export class collectBuildHelper {
  static getRaffle(type: CollectBuildType): RaffleRow | null {
    if (type === CollectBuildType.theme_raffle) return themeRow();
    return Invoke.Config.getRowInfo('collect_fixed_raffle', 'id', FIXED);
  }

  static getThemeRaffleId(): number | null {
    return themeRow()?.id ?? null;
  }

  static getThemeRaffleLeaveTime(): number {
    return expeditionThemeHelper.getCurThemeLeaveTime();
  }

  /** The packs beside the fixed pool come anew every week. */
  static getFixedRaffleLeaveTime(): number {
    return TimeTool.getNextWeekServerRefreshTime() - Invoke.userData.getServerTime();
  }

  static getBuildCostByType(type: CollectBuildType): Pick<RaffleRow, 'one_need' | 'five_need'> {
    return collectBuildHelper.getRaffle(type) ?? { one_need: [], five_need: [] };
  }

  static getFixedFreeCount(): number {
    return info().freeCount ?? 0;
  }

  static lottery(args: { bFix: 0 | 1; num: 1 | 5 }, done: Callback): void {
    askOr(`${HANDLER}lottery`, args, done);
  }

  // ---- Rewards for numbers of draws

  static getBuildTimes(): number {
    return info().buildTimes ?? 0;
  }

  static getBuildNumRows(): CountReward[] {
    return Invoke.Config.getRowInfos('collect_raffle_num');
  }

  static isGetReward(num: number): boolean {
    return info().buildRewardArr?.includes(num) ?? false;
  }

  static receiveNumReward(done: Callback): void {
    askOr(`${HANDLER}receiveNumReward`, {}, done);
  }

  // ---- Packs

  static getThemePackGroup(): number | null {
    return themeRow()?.pack_group ?? null;
  }

  static getPacks(type: PackType): PackRow[] {
    const group = collectBuildHelper.getThemePackGroup();
    return Invoke.Config.getRowInfos('collect_pack', 'pack_type', type).filter(
      (pack) => type === PackType.fixed || pack.group === group,
    );
  }

  static getPacksLeft({ id, pack_type, num }: PackRow): number {
    const { fixPackBuyMap, themePackBuyMap } = info();
    return Math.max(0, num - ((pack_type === PackType.fixed ? fixPackBuyMap : themePackBuyMap)?.[id] ?? 0));
  }

  static buyPack(args: { packId: number; num: number }, done: Callback<{ rewards?: ItemAmount[] }>): void {
    askOr(`${HANDLER}buyPack`, args, done);
  }

  // ---- Red dots

  static registerReminder(): void {
    const { fixed_raffle, theme_raffle } = CollectBuildType;
    const whenOpen = (type: Red, count: () => boolean): void =>
      ReminderProxy.registerCommand(type, () => UnlockManager.getInstance().isUnlockByCfgId(COLLECT_DRAWS) && count());
    const canDraw = (type: CollectBuildType, cost: 'one_need' | 'five_need'): boolean => {
      const need = collectBuildHelper.getBuildCostByType(type)[cost];
      return need.length > 0 && Invoke.Bag.isHaveNeed(need);
    };
    const hasFreePack = (type: PackType): boolean =>
      collectBuildHelper
        .getPacks(type)
        .some((pack) => pack.type === PriceType.free && collectBuildHelper.getPacksLeft(pack) > 0);
    const hasReward = (): boolean =>
      collectBuildHelper
        .getBuildNumRows()
        .some(({ num }) => num <= collectBuildHelper.getBuildTimes() && !collectBuildHelper.isGetReward(num));
    const isFixedReady = (): boolean => collectBuildHelper.getFixedFreeCount() > 0 || canDraw(fixed_raffle, 'one_need');
    whenOpen(Red.collectBuildFixed1, isFixedReady);
    whenOpen(Red.collectBuildFixed5, () => canDraw(fixed_raffle, 'five_need'));
    whenOpen(Red.collectBuildTheme1, () => canDraw(theme_raffle, 'one_need'));
    whenOpen(Red.collectBuildTheme5, () => canDraw(theme_raffle, 'five_need'));
    whenOpen(Red.collectBuildTheme, () => canDraw(theme_raffle, 'one_need'));
    whenOpen(Red.collectBuildGiftFixed, () => hasFreePack(PackType.fixed));
    whenOpen(Red.collectBuildGiftTheme, () => hasFreePack(PackType.theme));
    whenOpen(
      Red.collectBuild,
      () =>
        isFixedReady() ||
        canDraw(theme_raffle, 'one_need') ||
        hasReward() ||
        hasFreePack(PackType.fixed) ||
        hasFreePack(PackType.theme),
    );
  }
}

const DRAWS = [
  Red.collectBuild,
  Red.collectBuildFixed1,
  Red.collectBuildFixed5,
  Red.collectBuildTheme,
  Red.collectBuildTheme1,
  Red.collectBuildTheme5,
];

ReminderManager.getInstance().add(collectBuildHelper.registerReminder);
recountWith('collectData', ...DRAWS, Red.collectBuildGiftFixed, Red.collectBuildGiftTheme);
onBagData('propMap', () => {
  for (const type of DRAWS) ReminderProxy.changeValue(type);
});
