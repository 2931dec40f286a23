/*
 * Answers what the hook game asks of its field from three config tables: settings by name, ores by
 * id, and stage 1 for the target and the ore counts. Lookups run anew at each call and no row is
 * kept here.
 */
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { type OreCounts, OreField, type OreRow } from './OreField';

declare module '@/core/tables' {
  interface Tables {
    ballMinerConfig: { id: string; value: readonly number[] };
    ballMinerOre: OreRow;
    ballMinerStage: { id: number; target_value: number; initial_ore: OreCounts; join_ore: OreCounts };
  }
}

/**
 * Takes the first number of the row's list. Where there is none the result is 0, which as
 * time_limit means no limit.
 */
const setting = (id: string): number => Invoke.Config.getRowAttr('ballMinerConfig', 'id', id, 'value')?.[0] ?? 0;

/** What the tables say of the ball miner. */
export class MinerMgr extends OreField {
  private static readonly instance = new MinerMgr();
  static getInstance = (): MinerMgr => MinerMgr.instance;

  get timeLimit(): number {
    return setting('time_limit');
  }

  get clawShootSpeed(): number {
    return setting('claw_shoot_speed');
  }

  getCfgByOreId(id: number): OreRow {
    return Invoke.Config.getRowInfo('ballMinerOre', 'id', id)!;
  }

  getTargetValue(): number {
    return Number(Invoke.Config.getRowAttr('ballMinerStage', 'id', 1, 'target_value'));
  }

  protected getOreCounts(): { initial_ore: OreCounts; join_ore: OreCounts } {
    return Invoke.Config.getRowInfo('ballMinerStage', 'id', 1)!;
  }
}
