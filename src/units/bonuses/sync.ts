/*
 * Works out what synced units give to all: one bonus from the link level, one from cloud sync. The
 * link bonus applies its percentages to its own amounts and returns only the raised amounts,
 * whereas the cloud bonus passes its rates on beside the amounts.
 */
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import '@/units/sync/cloud/cloudSyncData';
import '@/units/sync/syncData';
import { syncSetting } from '@/units/sync/syncTables';
import { mergeAttr, raise, toUnitAttr } from '../data/attributes';
import { bonusSource } from '../data/bonusSources';
import type { AttrMap } from '../data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    syncBonus: SyncBonusRow;
  }
}

export interface SyncBonusRow {
  id: number;
  /** What leaving the level costs. */
  cost_item: readonly ItemAmount[] | '';
  /** Amounts, and the percentages by which they grow: "atk_per" raises "atk". */
  add_stats: AttrMap;
  /**
   * In ten-thousandths: 600 is 6 percent.
   */
  add_hpper: AttrMap;
}

/** What the links of synced units give to all. */
export function getSyncAdded(level = Invoke.syncData.getSyncLinkLevel()): AttrMap {
  const { Config, syncData } = Invoke;
  const row = level > 0 ? Config.getRow('syncBonus', { key: 'id', value: level }) : null;
  if (!row) return {};
  // Both are copied because mergeAttr writes into its first argument and the loop below overwrites
  // values; the objects of the row must stay as they are.
  const values = { ...row.getValFromColName('add_stats', true) };
  const percents = { ...row.getValFromColName('add_hpper', true) };
  const extra = syncData.getSyncBonusMaxExtraLevel();
  // This has to come before the loop, so that the extra amounts are raised as well, and by the
  // enlarged percentages.
  if (extra > 0) {
    mergeAttr(percents, syncSetting('bonus_extra_attr_per')[0] ?? {}, extra);
    mergeAttr(values, syncSetting('bonus_extra_attr')[0] ?? {}, extra);
  }
  for (const key in values) {
    // The names are matched by containment, "atk_per" for "atk", and the first match is taken. An
    // amount without a match stays as it is.
    const percent = Object.keys(percents).find((name) => name.includes(key));
    if (percent) values[key] = raise(values[key], percents[percent] / 10_000);
  }
  return toUnitAttr(values);
}

/** Cloud sync: its level, its links and its steps. */
export function getHeroCloudAdded(): AttrMap {
  const { cloudSyncData } = Invoke;
  return toUnitAttr(mergeAttr(cloudSyncData.getLevelAttr(), cloudSyncData.getStepAllAttr()));
}

// Called without an argument, so the link level is read anew each time.
bonusSource('heroAttr', () => getSyncAdded(), 'all');
bonusSource('cloudAttr', getHeroCloudAdded, 'all');
