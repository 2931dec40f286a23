/*
 * Shows the name, text and icon of a tactic's skill and, if the skill is unlocked and has a
 * successor, also what the next skill does and which tactic level it needs. The panel grows to
 * make room for that second part. A tap on the mask destroys the view.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/DizaView';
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

const HEIGHT = 280;
const HEIGHT_WITH_NEXT = 450;

/** Explains a skill of a tactic, and what follows it. */
@component('carrierTacticsDetailsPrefab')
export class carrierTacticsDetailsPrefab extends DizaView<TacticsSkillDetails> {
  protected show({ tacInfo, tacLev = 0, tacName = '', isLock = false }: TacticsSkillDetails): void {
    const { _txt_skillName, _txt_skilltype, _txt_skilldes, _carrierIconTacticsEffect, _img_tactics_bg, _baseAttr } =
      this.$ui;
    _txt_skillName.$i18nLabel.string = tacInfo.name;
    _txt_skilltype.$i18nLabel.string = '1_carrier_10024';
    _txt_skilldes.$i18nLabel.string = tacInfo.desc;
    _carrierIconTacticsEffect.$carrierIconTacticsEffect.setItemId(tacInfo.id);
    _carrierIconTacticsEffect.$carrierIconTacticsEffect.isActiveTactics(true);
    // Both conditions are needed: a skill that is still closed shows no successor, and neither
    // does the last one of a chain.
    const next = isLock && tacInfo.next_skill ? Invoke.Carrier.getDatasByTacticsSkill(tacInfo.next_skill) : null;
    this.$ui._img_bg_lv.active = this.$ui._txt_skillLv.active = _baseAttr.active = next !== null;
    _img_tactics_bg.height = next ? HEIGHT_WITH_NEXT : HEIGHT;
    if (!next) return;
    const needed = Number(next.unlock_tactics_lev);
    const { _txt_next_skillTips, _txt_next_skilldes } = this.$ui;
    // Red until the level is reached, black from then on: level 3 of 5 gives a red (3/5), level 5
    // a black (5/5).
    const progress = `<color=${tacLev < needed ? '#ff3131' : '#000000'}>(${tacLev}/${needed})</color>`;
    _txt_next_skillTips.$i18nLabel.init('tactics_nextskill_tips', [`<LAN>${tacName}</LAN>`, progress]);
    _txt_next_skilldes.$i18nLabel.string = next.desc;
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
