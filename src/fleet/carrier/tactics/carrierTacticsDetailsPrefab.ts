import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { SkillDetails } from '@/units/SkillDetails';
import type { TacticsSkillRow } from '../core/carrierTables';
import './carrierIconTacticsEffect';

export interface TacticsSkillDetails {
  tacInfo: TacticsSkillRow;
  /** The level and the name of the tactic: with them the next skill of the slot is told. */
  tacLev?: number;
  tacName?: string;
  /** The skill is unlocked. */
  isLock?: boolean;
}

/** Explains a skill of a tactic, and what follows it. */
@component('carrierTacticsDetailsPrefab')
export class carrierTacticsDetailsPrefab extends SkillDetails<TacticsSkillDetails> {
  protected show({ tacInfo, tacLev = 0, tacName = '', isLock = false }: TacticsSkillDetails): void {
    const { _carrierIconTacticsEffect, _img_bg_lv, _txt_skillLv } = this.$ui;
    _carrierIconTacticsEffect.$carrierIconTacticsEffect.setItemId(tacInfo.id);
    _carrierIconTacticsEffect.$carrierIconTacticsEffect.isActiveTactics(true);
    const next = isLock && tacInfo.next_skill ? Invoke.Carrier.getDatasByTacticsSkill(tacInfo.next_skill) : null;
    _img_bg_lv.active = _txt_skillLv.active = next !== null;
    const needed = Number(next?.unlock_tactics_lev);
    this.explain(tacInfo, next && { desc: next.desc, of: tacName, level: tacLev, needed });
  }
}
