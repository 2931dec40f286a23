import { MINUTE } from '@/core/TimeTool';
import '@/core/ConfigManager';
import { chunk } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    fb_mine_lev: MineLevRow;
    fb_minepoint_pos: { point_num: number; pos: readonly number[] };
    fb_mine_config: MineConfigRow;
  }
}

interface MineLevRow {
  lev: number;
  /** The teams of the floor's guard, a group of table `npc` for each queue. */
  npc_id: readonly number[];
  /** Those who defend points that no player holds, and their combat. */
  point_npc_id: readonly number[];
  point_score: readonly number[];
  point_npc_head: number;
  floor_reward: readonly ItemAmount[];
  /** The first is the combat that the guard asks for. */
  floor_score: readonly number[];
  /** The points of each area. */
  point_num: number;
  /** 1: nobody can be attacked there. */
  is_safe_area: number;
  /** What an interval brings: on the floor, and on one of its points. */
  floor_hook: number;
  mine_hook: number;
  team_num: number;
}
interface MineConfigRow {
  name: string;
  value: readonly number[];
}

/** What the tables of the mine say. */
export class pveMineCfgMgr {
  static getNpcIdsByLev = (lev: number) => floor(lev, 'npc_id');
  static getPointNpcIdsByLev = (lev: number) => floor(lev, 'point_npc_id');
  static getRewardByLev = (lev: number) => floor(lev, 'floor_reward');
  static getCombatByLev = (lev: number) => floor(lev, 'floor_score');
  static getMinePointCountByLev = (lev: number) => floor(lev, 'point_num');
  static getPointCombatByLev = (lev: number) => floor(lev, 'point_score');
  static getNpcHeadByLev = (lev: number) => floor(lev, 'point_npc_head');
  static isSafeArea = (lev: number): boolean => floor(lev, 'is_safe_area') === 1;
  static getBattleTeamNum = (lev: number): number => floor(lev, 'team_num') || 1;
  static getHangIntervalRes = (lev: number) => floor(lev, 'floor_hook');

  static getNpcHeadPathByLev(lev: number): string {
    const head = Invoke.Config.getRowAttr('headiconConfig', 'id', pveMineCfgMgr.getNpcHeadByLev(lev), 'name');
    return `$bundleRes/public/peopleHead/${head}`;
  }

  /** Where the points of an area lie on its map. */
  static getMinePointPosByLev(lev: number): number[][] {
    const count = pveMineCfgMgr.getMinePointCountByLev(lev);
    return chunk([...(Invoke.Config.getRowAttr('fb_minepoint_pos', 'point_num', count, 'pos') ?? [])], 2);
  }

  /** What the mine brings. */
  static getItemId = (): number => setting('hang_item');
  static getRobTimeMax = (): number => setting('rob_time');
  /** In parts of 10,000. */
  static getRobRewardRate = (): number => setting('rob_reward');
  static getBeRobbedTimes = (): number => setting('be_robbed_times') || 0;
  static getProtectTime = (): number => setting('protect_time') * MINUTE;
  static getHangTimeDayMax = (): number => setting('hang_time_daymax') * MINUTE;
  static getHangMax = (): number => setting('hang_max') * MINUTE;
  static getHangInterval = (): number => setting('hang_interval') * MINUTE;

  /** The small picture of what the mine brings. */
  static getItemMinPath(): string {
    return `$bundleRes/public/itemIconMin/${Invoke.Config.getRowAttr('item', 'id', pveMineCfgMgr.getItemId(), 'img') ?? ''}`;
  }

  /** What a floor brings in an hour, to one decimal. */
  static getResSpeedByLev = (lev: number): number => perHour(floor(lev, 'floor_hook'), 'hang_interval');

  /** The same for a point of that floor. */
  static getPointResSpeedByLev = (lev: number): number => perHour(floor(lev, 'mine_hook'), 'hang_interval_point');

  /** What a plunder takes from that much. */
  static getRobbed = (value: number): number => Math.floor((value * pveMineCfgMgr.getRobRewardRate()) / 10_000);
}

/** Who has won no floor yet stands on none. */
const floor = <K extends keyof MineLevRow>(lev: number, column: K): MineLevRow[K] | null =>
  lev ? Invoke.Config.getRowAttr('fb_mine_lev', 'lev', lev, column) : null;

const setting = (name: string): number => Invoke.Config.getRowAttr('fb_mine_config', 'name', name, 'value')?.[0] ?? 0;

const perHour = (each: number | null, interval: string): number =>
  Math.floor((10 * (each ?? 0) * 60) / (setting(interval) || 60)) / 10;
