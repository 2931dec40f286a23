import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/units/sync/cloudSyncData';
import '@/units/sync/syncData';
import { mergeAttr, raise, toUnitAttr } from '../data/attributes';
import { bonusSource } from '../data/bonusSources';
import type { AttrMap } from '../data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    syncBonus: SyncBonusRow;
    syncConfig: { id: string; name: readonly unknown[] };
  }
}

/** A feature adds the columns that it reads. */
export interface SyncBonusRow {
  id: number;
  /** Amounts, and the percentages by which they grow: "atk_per" raises "atk". */
  add_stats: AttrMap;
  add_hpper: AttrMap;
}

/** What the links of synced units give to all. */
export function getSyncAdded(): AttrMap {
  const { Config, syncData } = Invoke;
  const level = syncData.getSyncLinkLevel();
  const row = level > 0 ? Config.getRow('syncBonus', { key: 'id', value: level }) : null;
  if (!row) return {};
  const values = { ...row.getValFromColName('add_stats', true) };
  const percents = { ...row.getValFromColName('add_hpper', true) };
  const extra = syncData.getSyncBonusMaxExtraLevel();
  const ofExtra = (id: string) => Config.getRowAttr('syncConfig', 'id', id, 'name')?.[0] as AttrMap | undefined;
  if (extra > 0) {
    mergeAttr(percents, ofExtra('bonus_extra_attr_per') ?? {}, extra);
    mergeAttr(values, ofExtra('bonus_extra_attr') ?? {}, extra);
  }
  for (const key in values) {
    const percent = Object.keys(percents).find((name) => name.includes(key));
    if (percent) values[key] = raise(values[key]!, percents[percent]! / 10_000);
  }
  return toUnitAttr(values);
}

/** Cloud sync: its level, its links and its steps. */
export function getHeroCloudAdded(): AttrMap {
  const { Config, cloudSyncData } = Invoke;
  const level = cloudSyncData.getSyncLevel();
  const row = level > 0 ? Config.getRow('sync_lev', { key: 'lev', value: level, isAllowRowNull: true }) : null;
  const sum = cloudSyncData.getCurrSyncLinkInfoAttr();
  mergeAttr(sum, row?.getObj(['add_hp', 'add_atk', 'add_def']) ?? {});
  return toUnitAttr(mergeAttr(sum, cloudSyncData.getStepAllAttr()));
}

bonusSource('heroAttr', getSyncAdded, 'all');
bonusSource('cloudAttr', getHeroCloudAdded, 'all');
