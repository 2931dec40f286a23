import '@/core/ConfigManager';
import { Invoke, provide } from '@/core/services';
import { ofPlayer, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { mergeAttr } from '@/units/data/attributes';
import type { AttrMap } from '@/units/data/HeroRecord';

declare module '@/core/services' {
  interface Services {
    cloudSyncData: CloudSyncData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    sync_lev: CloudLevelRow;
    sync_link: CloudLevelRow;
    sync_steps: CloudStepRow;
    /** The energy that a unit earns with a star. */
    sync_exp: { star: number; item: readonly ItemAmount[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    cloudSyncData: Partial<CloudSyncInfo>;
  }
}

/** What a level gives to all units. */
export interface CloudLevelRow {
  lev: number;
  add_hp: number;
  add_atk: number;
  add_def: number;
  /** What it costs to reach the level, or to activate an attribute on it. */
  need: readonly ItemAmount[] | '';
}

export interface CloudStepRow {
  /** The track, and the step on it. */
  type: number;
  steps_lev: number;
  /** The cloud level that it takes, and its price. */
  hall_lev: number;
  need: readonly ItemAmount[] | '';
  attr: AttrMap;
}

/** Units of a star that have earned energy for the player. */
interface EarnedEnergy {
  heroId: number;
  star: number;
  num: number;
}

export interface CloudSyncInfo {
  syncLevel: number;
  /** By track, the step that was reached. */
  syncStepMap: Record<string, number>;
  /** The link level that is being filled, attribute by attribute. */
  linkLevel: number;
  linkActiveMap: Record<string, number | boolean>;
  heroStarMap: Record<string, EarnedEnergy>;
}

export const LINKED = ['add_hp', 'add_atk', 'add_def'] as const;

/** The store of cloud sync, which strengthens all units. */
export class CloudSyncData {
  private info: Partial<CloudSyncInfo> = {};

  initData(delta: Partial<CloudSyncInfo>, isChange?: boolean): void {
    takeData(this.info, delta, isChange);
  }

  getSyncLevel(): number {
    return this.info.syncLevel ?? 0;
  }

  // ---- The link, whose attributes are activated one by one on each level

  /** All levels are done. */
  chkCurrSyncLinkInfoLevMax(): boolean {
    return linkRow(this.info.linkLevel ?? 0) === null;
  }

  /** The level that is being filled, or the last one. */
  getLinkLevel(): number {
    const { linkLevel = 0 } = this.info;
    return this.chkCurrSyncLinkInfoLevMax() ? linkLevel - 1 : linkLevel;
  }

  /** The attributes that are active on this level, with their values. */
  getLinkActiveMap(): AttrMap {
    const row = linkRow(this.getLinkLevel());
    const active = LINKED.filter((key) => this.info.linkActiveMap?.[key]);
    return Object.fromEntries(active.map((key) => [key, row?.getValFromColName(key) ?? 0]));
  }

  getCurrSyncInfoAttr(): AttrMap {
    return { add_hp: 0, add_atk: 0, add_def: 0, ...this.getLinkActiveMap() };
  }

  /** What the links give: attributes that are active on this level by it, the others by the level before. */
  getCurrSyncLinkInfoAttr(): AttrMap {
    const before = linkRow((this.info.linkLevel ?? 0) - 1);
    const active = this.getLinkActiveMap();
    return Object.fromEntries(LINKED.map((key) => [key, active[key] || before?.getValFromColName(key) || 0]));
  }

  getLinkCost(): ItemAmount | undefined {
    return (linkRow(this.getLinkLevel())?.getValFromColName('need') || [])[0];
  }

  // ---- The steps of the three tracks

  getSyncStep(type: number | string): number {
    return this.info.syncStepMap?.[type] ?? 0;
  }

  private nextStep(type: number): CloudStepRow | null {
    const query = { key: 'type', value: type, key2: 'steps_lev', value2: this.getSyncStep(type) + 1 } as const;
    return Invoke.Config.getRow('sync_steps', { ...query, isAllowRowNull: true })?.getInfo() ?? null;
  }

  isMaxStep(type: number): boolean {
    return this.nextStep(type) === null;
  }

  /** How many cloud levels the next step still takes. */
  getNextStepSyncLev(type: number): number {
    return Math.max(0, (this.nextStep(type)?.hall_lev ?? 0) - this.getSyncLevel());
  }

  getStepNeed(type: number): readonly ItemAmount[] {
    return this.nextStep(type)?.need || [];
  }

  isEnableStepUpByType(type: number): boolean {
    const isReady = !this.isMaxStep(type) && this.getNextStepSyncLev(type) === 0;
    return isReady && Invoke.Bag.isHaveNeed(this.getStepNeed(type));
  }

  /** The first track stands for all. */
  isEnableStepUp(): boolean {
    return this.isEnableStepUpByType(1);
  }

  getStepAttr(type: number | string, step: number): Readonly<AttrMap> {
    const query = { key: 'type', value: type, key2: 'steps_lev', value2: step } as const;
    return (step && Invoke.Config.getRow('sync_steps', query)?.getValFromColName('attr', true)) || {};
  }

  /** What all tracks give. */
  getStepAllAttr(): AttrMap {
    const sum: AttrMap = {};
    for (const [type, step] of Object.entries(this.info.syncStepMap ?? {}))
      mergeAttr(sum, this.getStepAttr(type, step));
    return sum;
  }

  // ---- The level

  /** What the next level costs; undefined at the top. */
  getLevelCost(): ItemAmount | undefined {
    return (levelRow(this.getSyncLevel() + 1)?.need || [])[0];
  }

  /** What the level gives, and the links with it. */
  getLevelAttr(level = this.getSyncLevel()): AttrMap {
    const { add_hp = 0, add_atk = 0, add_def = 0 } = levelRow(level) ?? {};
    return mergeAttr({ add_hp, add_atk, add_def }, this.getCurrSyncLinkInfoAttr());
  }

  getSyncLevAttrPower(): number {
    const score = (name: string): number =>
      Invoke.Config.getRowAttr('attrConfigBase', 'name', name, 'scoreEquip', true) ?? 0;
    const parts = Object.entries(this.getLevelAttr()).map(([name, value]) => value * score(name));
    return Math.round(parts.reduce((sum, part) => sum + part, 0));
  }

  // ---- Energy

  /** What each unit has earned that the player has yet to collect. */
  getSyncNewEnergy(): { heroId: number; star: number; reward: ItemAmount }[] {
    return Object.values(this.info.heroStarMap ?? {}).flatMap(({ heroId, star, num }) => {
      const [reward] = Invoke.Config.getRowAttr('sync_exp', 'star', star, 'item') ?? [];
      return reward ? Array.from({ length: num }, () => ({ heroId, star, reward })) : [];
    });
  }
}

const levelRow = (level: number): CloudLevelRow | null =>
  level > 0 ? Invoke.Config.getRowInfo('sync_lev', 'lev', level, true) : null;

const linkRow = (level: number) =>
  level > 0 ? Invoke.Config.getRow('sync_link', { key: 'lev', value: level, isAllowRowNull: true }) : null;

const cloudSyncData = ofPlayer(new CloudSyncData());
provide('cloudSyncData', () => cloudSyncData);
onUserData('cloudSyncData', (...told) => cloudSyncData.initData(...told));
