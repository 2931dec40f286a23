import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { type OreCounts, OreField, type OreRow } from './OreField';

declare module '@/core/tables' {
  interface Tables {
    heroPartConfig: { id: string; value: readonly number[] };
    heroPart: PartOreRow;
    heroPartNum: { id: number; initial_ore: OreCounts; join_ore: OreCounts };
  }
}

export interface PartOreRow extends OreRow {
  /** The picture of the part in a box. */
  icon: string;
}

/** What the tables say of the claw game, which takes as long as it takes. */
export class heroAssembleMinerMgr extends OreField<PartOreRow> {
  private static readonly instance = new heroAssembleMinerMgr();
  static getInstance = (): heroAssembleMinerMgr => heroAssembleMinerMgr.instance;

  readonly timeLimit = 0;

  getConfigValue(key: string): number {
    return Invoke.Config.getRowAttr('heroPartConfig', 'id', key, 'value')?.[0] ?? 0;
  }

  get clawShootSpeed(): number {
    return this.getConfigValue('claw_shoot_speed');
  }

  getCfgByOreId(id: number): PartOreRow {
    return Invoke.Config.getRowInfo('heroPart', 'id', id)!;
  }

  protected getOreCounts(): { initial_ore: OreCounts; join_ore: OreCounts } {
    return Invoke.Config.getRowInfo('heroPartNum', 'id', 1)!;
  }
}
