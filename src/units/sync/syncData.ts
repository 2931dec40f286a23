import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke, provide } from '@/core/services';
import { ofPlayer, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { PlayerEvent } from '@/player/PlayerEvent';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { recountWith } from '@/player/ReminderProxy';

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
}

/** The store of hero sync: units in its slots fight at one shared level. */
export class SyncData {
  private record: Partial<SyncRecord> = {};

  initData(record: Partial<SyncRecord>, isChange?: boolean): void {
    takeData(this.record, record, isChange);
  }

  /** Takes what a reply says; pushes tell of themselves. */
  private set(record: Partial<SyncRecord>): void {
    Object.assign(this.record, record);
    EventManager.Event.emit(PlayerEvent.changed, { heroSyncData: record });
  }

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
    this.record.breachLevel = level;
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

  getUnlockMaxId(): number {
    return this.record.syncHeroMaxNum ?? 0;
  }

  setUnlockMaxId(id: number): void {
    this.record.syncHeroMaxNum = id;
  }

  getSyncHeroAllList(): readonly SyncSlotEntry[] {
    return this.record.syncHeroAllList ?? [];
  }

  setSyncHeroAllList(slots: SyncSlotEntry[]): void {
    this.record.syncHeroAllList = slots;
  }

  /** Each entry takes the place of the one with its number. */
  addOrModifySyncHeroAllList(changed: readonly SyncSlotEntry[]): void {
    const slots = new Map([...this.getSyncHeroAllList(), ...changed].map((slot) => [slot.pos, slot]));
    this.setSyncHeroAllList([...slots.values()]);
  }

  getLinkHeroRewardMaxStar(heroId: number): number {
    return this.record.linkHeroRewardMaxStarMap?.[heroId] ?? 0;
  }
}

provide('syncData', () => ofPlayer(new SyncData()));
onUserData('heroSyncData', (record, isChange) => {
  Invoke.syncData.initData(record, isChange);
  if (isChange && (record.syncLevel || record.syncMinLevel)) {
    EventManager.Event.emit(EventKeyEnum.VARKONUPDATE, 'updateHeroData');
  }
});
recountWith('heroStarMap', Red.SyncDataLinkReward);
