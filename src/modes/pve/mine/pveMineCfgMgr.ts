import '@/core/ConfigManager';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    fb_mine_lev: MineLevRow;
    fb_mine_config: MineConfigRow;
  }
}

/** A feature adds the columns that it reads. */
export interface MineLevRow {
  lev: number;
  mine_hook: number;
}
export interface MineConfigRow {
  name: string;
  value: readonly number[];
}

/** What the tables of the mine say. */
export class pveMineCfgMgr {
  /** What a point of that floor brings in an hour, to one decimal. */
  static getPointResSpeedByLev(lev: number): number {
    const each = Invoke.Config.getRowAttr('fb_mine_lev', 'lev', lev, 'mine_hook') ?? 0;
    const [minutes = 60] = Invoke.Config.getRowAttr('fb_mine_config', 'name', 'hang_interval_point', 'value') ?? [];
    return Math.floor((10 * each * 60) / minutes) / 10;
  }
  /** The small picture of what the mine brings. */
  static getItemMinPath(): string {
    const [item] = Invoke.Config.getRowAttr('fb_mine_config', 'name', 'hang_item', 'value') ?? [];
    return `$bundleRes/public/itemIconMin/${Invoke.Config.getRowAttr('item', 'id', item, 'img') ?? ''}`;
  }
}
