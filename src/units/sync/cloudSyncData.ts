import '@/core/ConfigManager';
import { Invoke, provide } from '@/core/services';
import { ofPlayer, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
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
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    cloudSyncData: Partial<CloudSyncInfo>;
  }
}

/** What a level gives to all units. Features add the columns that they read, here and to the steps. */
export interface CloudLevelRow {
  lev: number;
  add_hp: number;
  add_atk: number;
  add_def: number;
}

export interface CloudStepRow {
  /** The track, and the step on it. */
  type: number;
  steps_lev: number;
  attr: AttrMap;
}

export interface CloudSyncInfo {
  syncLevel: number;
  /** By track, the step that was reached. */
  syncStepMap: Record<string, number>;
  /** The link level that is being filled, attribute by attribute. */
  linkLevel: number;
  linkActiveMap: Record<string, number | boolean>;
}

const LINKED = ['add_hp', 'add_atk', 'add_def'] as const;

/** The store of cloud sync, which strengthens all units. */
export class CloudSyncData {
  private info: Partial<CloudSyncInfo> = {};

  initData(delta: Partial<CloudSyncInfo>, isChange?: boolean): void {
    takeData(this.info, delta, isChange);
  }

  getSyncLevel(): number {
    return this.info.syncLevel ?? 0;
  }

  /** What the links give: attributes that are active on this level by it, the others by the level before. */
  getCurrSyncLinkInfoAttr(): AttrMap {
    const { linkLevel = 0, linkActiveMap = {} } = this.info;
    const [row, before] = [linkRow(linkLevel), linkRow(linkLevel - 1)];
    const amount = (key: (typeof LINKED)[number]): number =>
      (linkActiveMap[key] && row?.getValFromColName(key)) || before?.getValFromColName(key) || 0;
    return Object.fromEntries(LINKED.map((key) => [key, amount(key)]));
  }

  getSyncStep(type: number | string): number {
    return this.info.syncStepMap?.[type] ?? 0;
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
}

const linkRow = (level: number) =>
  level > 0 ? Invoke.Config.getRow('sync_link', { key: 'lev', value: level, isAllowRowNull: true }) : null;

const cloudSyncData = ofPlayer(new CloudSyncData());
provide('cloudSyncData', () => cloudSyncData);
onUserData('cloudSyncData', (...told) => cloudSyncData.initData(...told));
