import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke, provide } from '@/core/services';
import type { Tables } from '@/core/tables';
import { ofPlayer, onBagData, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { PlayerEvent } from '@/net/PlayerEvent';
import { ReminderManager } from '@/player/ReminderManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { netHeroHelper } from '../data/netHeroHelper';
import { linkRow, sharedLevelCost, syncSetting, toAmounts } from './syncTables';

declare module '@/core/services' {
  interface Services {
    syncData: SyncData;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    heroSyncData: Partial<SyncRecord>;
  }
}

export interface SyncSlotEntry {
  /** The slot's number. */
  pos: number;
  /** The unit in it; empty when free. */
  idAlias: string;
  /** The server time from which the slot takes a unit again. */
  syncNextSetTime: number;
}

/** One of the units whose levels make the shared one until the breach. */
export interface SyncMaxHero {
  idAlias: string;
  level: number;
}

export interface SyncRecord {
  /** The level that all units in slots share. */
  syncMinLevel: number;
  /** Not 0 once the breach is made: from then on the shared level is raised with items. */
  breachLevel: number;
  /** The level of the bonus that links give to all units. */
  syncLevel: number;
  /** How many levels of it were bought past the last ordinary one. */
  bonusMaxLevel: number;
  /** The highest slot that was opened with items. */
  syncHeroMaxNum: number;
  syncHeroAllList: SyncSlotEntry[];
  /** By unit, the highest star whose link reward was taken. */
  linkHeroRewardMaxStarMap: Record<string, number>;
  /** By unit, all stars whose link reward was taken. */
  linkHeroRewardStarsMap: Record<string, number[]>;
  /** The strongest units; places may be empty. */
  syncMaxHeroList: (SyncMaxHero | null)[];
}

/** A unit whose link rewards were taken up to a star, and what the next star brings. */
export interface LinkReward {
  heroId: string;
  maxStar: number;
  nextReward: ItemAmount | null;
}

/** What there is to do on the sync screen. */
export const SYNC_REDS = [
  Red.SyncDataBreachEnable,
  Red.SyncDataBreachUpgrade,
  Red.SyncDataLinkUpgrade,
  Red.SyncDataLinkReward,
  Red.SyncLinkUpMax,
] as const;
const OPENED_WITH_ITEMS = 1;
/** Only the rarest units bring link rewards. */
const REWARDED_STAR = 5;

/** The store of hero sync: units in its slots fight at one shared level. */
export class SyncData {
  private record: Partial<SyncRecord> = {};

  initData(record: Partial<SyncRecord>, isChange?: boolean): void {
    takeData(this.record, record, isChange);
    recount(SYNC_REDS);
  }

  /** Takes what a reply says; pushes tell of themselves. */
  private set(record: Partial<SyncRecord>): void {
    Object.assign(this.record, record);
    recount(SYNC_REDS);
    EventManager.Event.emit(PlayerEvent.changed, { heroSyncData: record });
  }

  // ---- The shared level

  getSyncMinLevel(): number {
    return this.record.syncMinLevel ?? 0;
  }

  setSyncMinLevel(level: number): void {
    this.set({ syncMinLevel: level });
  }

  isBreachLevel(): boolean {
    return Boolean(this.record.breachLevel);
  }

  setBreachLevel(level: number): void {
    this.set({ breachLevel: level });
  }

  getSyncMaxHeroList(): readonly (SyncMaxHero | null)[] {
    return this.record.syncMaxHeroList ?? [];
  }

  /** The shared level that can break through. */
  getBreachLevel(): number | undefined {
    return sharedLevels()[0];
  }

  /** The units have come as far as the levels that are paid with items begin. */
  isBreachEnable(): boolean {
    const first = this.getBreachLevel();
    return !this.isBreachLevel() && first !== undefined && this.getSyncMinLevel() >= first;
  }

  isBreachEnableUpgrade(): boolean {
    return this.isBreachLevel() && Invoke.Bag.isHaveNeed(sharedLevelCost(this.getSyncMinLevel()));
  }

  getSyncUpgradeMax(): number {
    return sharedLevels().at(-1) ?? 0;
  }

  isMaxSyncMinLevel(): boolean {
    return this.getSyncMinLevel() >= this.getSyncUpgradeMax();
  }

  // ---- The slots

  getUnlockMaxId(): number {
    return this.record.syncHeroMaxNum ?? 0;
  }

  setUnlockMaxId(id: number): void {
    this.set({ syncHeroMaxNum: id });
  }

  getSyncSlotRows(): Tables['syncSlot'][] {
    return Invoke.Config.getRowInfos('syncSlot');
  }

  isSlotLocked({ id, slot_type }: Tables['syncSlot']): boolean {
    return slot_type === OPENED_WITH_ITEMS && id > this.getUnlockMaxId();
  }

  /** The next slot that items open, with its price and what can be paid instead. */
  getNextUnlockInfo(): { id: number; slot_type: number; cost_item_1: ItemAmount[]; cost_item_2: ItemAmount[] } | null {
    const next = this.getSyncSlotRows().find((row) => this.isSlotLocked(row));
    if (!next) return null;
    const { id, slot_type, cost_item_1, cost_item_2 } = next;
    return { id, slot_type, cost_item_1: toAmounts(cost_item_1), cost_item_2: toAmounts(cost_item_2) };
  }

  getSyncHeroAllList(): readonly SyncSlotEntry[] {
    return this.record.syncHeroAllList ?? [];
  }

  getSyncHeroInfoByPos(pos: number): SyncSlotEntry | null {
    return this.getSyncHeroAllList().find((slot) => slot.pos === pos) ?? null;
  }

  setSyncHeroAllList(slots: SyncSlotEntry[]): void {
    this.set({ syncHeroAllList: slots });
  }

  /** Each entry takes the place of the one with its number. */
  addOrModifySyncHeroAllList(changed: readonly SyncSlotEntry[]): void {
    const slots = new Map([...this.getSyncHeroAllList(), ...changed].map((slot) => [slot.pos, slot]));
    this.setSyncHeroAllList([...slots.values()]);
  }

  // ---- The link, which strengthens all units

  /** The breach opens it. */
  isUnlockSyncLink(): boolean {
    return this.isBreachLevel();
  }

  getSyncLinkLevel(): number {
    return this.record.syncLevel ?? 0;
  }

  setSyncLinkLevel(level: number): void {
    this.set({ syncLevel: level });
  }

  getSyncBonusMaxExtraLevel(): number {
    return this.record.bonusMaxLevel ?? 0;
  }

  /** With the levels that were bought past the last one. */
  syncLinkMaxLevel(): number {
    return lastLinkLevel() + this.getSyncBonusMaxExtraLevel();
  }

  isMaxSyncLinkLevel(): boolean {
    return this.getSyncLinkLevel() >= lastLinkLevel();
  }

  isLinkUpgrade(): boolean {
    if (!this.isUnlockSyncLink() || this.isMaxSyncLinkLevel()) return false;
    return Invoke.Bag.isHaveNeed(toAmounts(linkRow(this.getSyncLinkLevel())?.cost_item));
  }

  isEnableBonusExtraCost(): boolean {
    return Invoke.Bag.isHaveNeed(syncSetting('bonus_extra_cost'));
  }

  /** Only who has reached the last level can buy more of them. */
  isLinkEnableUpMax(): boolean {
    const isLeft = this.getSyncBonusMaxExtraLevel() < (syncSetting('bonus_max_extra')[0] ?? 0);
    return isLeft && this.isMaxSyncLinkLevel() && this.isEnableBonusExtraCost();
  }

  // ---- The link rewards

  getLinkHeroRewardMaxStar(heroId: number): number {
    return this.record.linkHeroRewardMaxStarMap?.[heroId] ?? 0;
  }

  getSyncLinkRewardRecordStarts(heroId: number): readonly number[] {
    return this.record.linkHeroRewardStarsMap?.[heroId] ?? [];
  }

  isExistSyncLinkReward(): boolean {
    if (!this.isUnlockSyncLink()) return false;
    const steps = syncSetting('star_arr');
    return netHeroHelper.getHeroTopStarList().some(({ heroId, heroStar }) => {
      if (!bringsLinkRewards(heroId)) return false;
      const taken = this.getSyncLinkRewardRecordStarts(heroId);
      return steps.some((star) => star <= heroStar && !taken.includes(star));
    });
  }

  getLinkHeroRewardMaxStarList(): LinkReward[] {
    const [steps, rewards] = [syncSetting('star_arr'), toAmounts(syncSetting('star_arr_reward'))];
    return Object.entries(this.record.linkHeroRewardMaxStarMap ?? {}).map(([heroId, maxStar]) => ({
      heroId,
      maxStar,
      nextReward: rewards[steps.indexOf(maxStar + 1)] ?? null,
    }));
  }

  registerReminder(): void {
    const counters: readonly (() => boolean)[] = [
      () => this.isBreachEnable(),
      () => !this.isMaxSyncMinLevel() && this.isBreachEnableUpgrade(),
      () => this.isLinkUpgrade(),
      () => this.isExistSyncLinkReward(),
      () => this.isUnlockSyncLink() && this.isLinkEnableUpMax(),
    ];
    for (const [i, red] of SYNC_REDS.entries()) ReminderProxy.registerCommand(red, counters[i]);
  }
}

export const bringsLinkRewards = (heroId: number): boolean =>
  Invoke.Config.getRowAttr('hero', 'id', heroId, 'star', true) === REWARDED_STAR;

const sharedLevels = (): number[] => Invoke.Config.getRowInfos('syncLevelCost').map(({ id }) => id);
const lastLinkLevel = (): number => Invoke.Config.getRowInfos('syncBonus').at(-1)?.id ?? 0;

function recount(reds: readonly Red[]): void {
  for (const red of reds) ReminderProxy.changeValue(red);
}

provide('syncData', () => ofPlayer(new SyncData()));
ReminderManager.getInstance().add(() => Invoke.syncData.registerReminder());
onUserData('heroSyncData', (record, isChange) => {
  Invoke.syncData.initData(record, isChange);
  if (isChange && (record.syncLevel || record.syncMinLevel)) {
    EventManager.Event.emit(EventKeyEnum.VARKONUPDATE, 'updateHeroData');
  }
});
onBagData('propMap', () => recount([Red.SyncDataBreachUpgrade, Red.SyncDataLinkUpgrade, Red.SyncLinkUpMax]));
recountWith('heroStarMap', Red.SyncDataLinkReward);
